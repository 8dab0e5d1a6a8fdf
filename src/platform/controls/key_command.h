// A key that runs a command in one control: once for each press, however long it is held down.
#pragma once

#include <QList>
#include <QWidget>
#include <functional>

void on_key(QWidget *control, const QList<Qt::Key> &keys, std::function<void()> command);
