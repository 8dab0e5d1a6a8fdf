// What all modal windows share: name, caption, the director's colours on opening, and Escape that closes.
#pragma once

#include <QDialog>

class Dialog : public QDialog {
    Q_OBJECT

public:
    Dialog(const char *name, const QString &caption, QWidget *parent);
    int exec() override; // modal over its caller; returns when it is closed
};
