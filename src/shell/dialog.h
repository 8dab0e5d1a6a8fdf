// What all modal windows share: name, caption, the director's colours on opening, Escape that closes, and
// Enter that presses the button with the focus, else the window's main button.
// The page behind a dialog may change while it is open. Nothing hides it for that: it would count as closed.
#pragma once

#include "platform/controls/guarded.h"

#include <QDialog>
#include <QLayout>

class LineList;
class ScrollPane;

class Dialog : public Guarded<QDialog> {
    Q_OBJECT

public:
    Dialog(const char *name, const QString &caption, QWidget *parent);
    // What `show_dialog` prepares a window with. Windows that need something for it have an `init` of their
    // own; false: the window isn't shown, and the director knows why.
    bool init() { return true; }
    // The director's, once: colours that the window gives its controls afterwards stay.
    void take_colours();
    int exec() override; // modal over its caller; returns when it is closed

    // The content, which scrolls where the screen is too small for it, and beneath it the buttons on the
    // right. Tab will pass the controls in this order.
    void lay_out(QLayout *content, const QList<QWidget *> &buttons);

    void reject() override; // however the director closes it

protected:
    void keyPressEvent(QKeyEvent *event) override;

    // Typed or arranged since it was loaded or saved. Closing asks whether to save it.
    virtual bool has_unsaved_work() const { return false; }
    virtual bool save_work() { return true; } // without an "ok"; false: refused, and the director knows why
    // For other ways to lose it. False: it stays. True: it is saved, or may be dropped.
    bool may_leave_work();
    // Where a click in a list shows its line's record for editing: `shown` is the one that is there now.
    // False: that one stays, and its line is the chosen one again.
    bool may_show_chosen(LineList &lines, qint64 shown);

private:
    bool has_colours_ = false;
    ScrollPane *pane_ = nullptr;
};

// The one with the focus, else the main button on show. False: the key was meant for something else.
bool press_button_by_enter(QWidget *window, const QKeyEvent *event);
