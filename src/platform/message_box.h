// Message boxes. A test queues the answers and reads the texts.
#pragma once

#include "platform/replaceable.h"

#include <QMessageBox>

class MessageBox {
public:
    virtual ~MessageBox() = default;
    virtual QMessageBox::StandardButton show(QMessageBox::Icon icon, const QString &title,
                                             const QString &text, QMessageBox::StandardButtons buttons);
    virtual void beep();
};

// The text with an OK button, under the program's title unless another one is given.
void show_message(const QString &text, const QString &title = {});

enum class Question { YesNo, YesNoCancel };
QMessageBox::StandardButton ask(const QString &text, const QString &title, Question kind = Question::YesNo,
                                QMessageBox::Icon icon = QMessageBox::Question);

// A question before something is destroyed: stop icon, Yes, No and Cancel; true for Yes alone.
bool confirm(const QString &text, const QString &title = "Confirm");

void beep();
