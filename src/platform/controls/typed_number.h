// Lists of hours, minutes, days, months and years: typed digits choose the entry with that number.
#pragma once

#include <QComboBox>
#include <functional>

// "9" is "09", and "6" is June. Of a year with four digits the last two count. A number without an entry
// leaves the one chosen before. `typed` hears of each number typed into the closed list.
void choose_by_typed_number(QComboBox *box, const std::function<void(int number)> &typed = {});
