// Message boxes for tests: answers are queued, texts are read.
#pragma once

#include "platform/message_box.h"

#include <QStringList>
#include <deque>

class ScriptedMessages : public MessageBox {
public:
    QMessageBox::StandardButton show(QMessageBox::Icon icon, const QString &title, const QString &text,
                                     QMessageBox::StandardButtons buttons,
                                     QMessageBox::StandardButton start) override
    {
        texts.append(text);
        last_title = title;
        last_icon = icon;
        last_start = start;
        if (buttons == QMessageBox::Ok)
            return QMessageBox::Ok;
        if (answers.empty()) // an unexpected question is answered as cautiously as it can be
            return buttons & QMessageBox::Cancel ? QMessageBox::Cancel : QMessageBox::No;
        const auto answer = answers.front();
        answers.pop_front();
        return answer;
    }
    void beep() override { ++beeps; }

    // The texts shown since the last call.
    QStringList take() { return std::exchange(texts, {}); }

    std::deque<QMessageBox::StandardButton> answers;
    QStringList texts;
    QString last_title;
    QMessageBox::Icon last_icon = QMessageBox::NoIcon;
    QMessageBox::StandardButton last_start = QMessageBox::NoButton; // what Enter answers
    int beeps = 0;

private:
    Replaceable<MessageBox>::StandIn stand_in_{*this};
};
