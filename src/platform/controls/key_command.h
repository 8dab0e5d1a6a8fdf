// Keys that run a command in one control.
#pragma once

#include <QList>
#include <QWidget>
#include <functional>

// Once for each press, however long it is held down.
void on_key(QWidget *control, const QList<Qt::Key> &keys, std::function<void()> command);

// For a list that its page's main button fills: pressed by Enter, the button would take the selection away.
void ignore_enter(QWidget *list);

// One of these characters typed in a control that takes no text itself, such as a list.
void on_typed(QWidget *control, const QString &characters, std::function<void(const QString &typed)> command);
