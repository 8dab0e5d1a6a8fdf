/*
 * Refills a drop-down with days and chooses the former one again by its date alone.
 */
#include "schedule/day_choice.h"

#include "platform/controls/choices.h"
#include "schedule/day_lines.h"

void refill_days(QComboBox *box, const std::vector<Line> &days)
{
    const QString chosen = day_of_line(box->currentText());
    fill(box, days);
    box->setCurrentIndex(chosen.isEmpty() ? -1 : box->findText(chosen, Qt::MatchStartsWith));
}
