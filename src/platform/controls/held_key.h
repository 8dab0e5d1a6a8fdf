// A key that is held down repeats. While the program is busy, Qt takes some repetitions on X11 for presses of
// their own, and a button would be pressed again and again.
#pragma once

#include <QKeyEvent>
#include <QObject>

class HeldKey {
public:
    void note_release(const QKeyEvent &release);
    bool repeats(const QKeyEvent &press) const;

private:
    int key_ = 0;
    quint64 released_at_ = 0;
};

bool is_enter(const QKeyEvent &key);

// Enter and Space, which press buttons, come once for each such press. For the whole program, as long as the
// owner lives.
void press_once_by_held_key(QObject *owner);
