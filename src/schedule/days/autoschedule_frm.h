// Asks when matches start, one after the other, and gives them these times.
#pragma once

#include <QWidget>
#include <vector>

bool auto_schedule(QWidget *caller, const std::vector<qint64> &sids); // false: closed, and nothing changed
