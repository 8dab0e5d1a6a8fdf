// What all modal windows share: name, caption, the director's colours on opening, Escape that closes, and
// Enter that presses the button with the focus, else the window's main button.
#pragma once

#include "platform/controls/guarded.h"

#include <QDialog>
#include <QLayout>

class Dialog : public Guarded<QDialog> {
    Q_OBJECT

public:
    Dialog(const char *name, const QString &caption, QWidget *parent);
    int exec() override; // modal over its caller; returns when it is closed

    // For small windows: the content, and beneath it the buttons on the right.
    void lay_out(QLayout *content, const QList<QWidget *> &buttons);

protected:
    void keyPressEvent(QKeyEvent *event) override;
};

// The one with the focus, else the main button on show. False: the key was meant for something else.
bool press_button_by_enter(QWidget *window, const QKeyEvent *event);
