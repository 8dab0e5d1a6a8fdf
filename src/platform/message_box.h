// Message boxes. A test queues the answers and reads the texts.
#pragma once

#include "platform/replaceable.h"

#include <QMessageBox>
#include <functional>

class MessageBox {
public:
    virtual ~MessageBox() = default;
    virtual QMessageBox::StandardButton show(QMessageBox::Icon icon, const QString &title,
                                             const QString &text, QMessageBox::StandardButtons buttons,
                                             QMessageBox::StandardButton start);
    virtual void beep();
};

// The mouse answers a box at once, a key only after half a second without any other: it stays until the
// director looks up. What only says that something was done takes every key.

// The text with an OK button, under the program's title unless another one is given.
void show_message(const QString &text, const QString &title = {});
void show_done(const QString &text = "ok");

enum class Question { YesNo, YesNoCancel };
enum class Start { Yes, No }; // what Enter answers. "No" where "Yes" may cost a whole tournament
QMessageBox::StandardButton ask(const QString &text, const QString &title, Question kind = Question::YesNo,
                                QMessageBox::Icon icon = QMessageBox::Question, Start start = Start::Yes);
QMessageBox::StandardButton ask(const QString &text, const QString &title, Start start);

// A question before something is destroyed: stop icon, Yes, No and Cancel; true for Yes alone. It starts on
// Yes only where what goes is easily made again.
bool confirm(const QString &text, const QString &title = "Confirm", Start start = Start::No);

// For a window of another kind that opens while the director may type on: `show` runs it, and a key answers
// it only after the same rest.
void rest_before_keys(const std::function<void()> &show);

void beep();
