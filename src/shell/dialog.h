// What all modal windows share: name, caption, the director's colours on opening, Escape that closes, and
// Enter that presses the button with the focus, else the default button where a window has one.
#pragma once

#include <QDialog>

class Dialog : public QDialog {
    Q_OBJECT

public:
    Dialog(const char *name, const QString &caption, QWidget *parent);
    int exec() override; // modal over its caller; returns when it is closed

protected:
    void keyPressEvent(QKeyEvent *event) override;
};
