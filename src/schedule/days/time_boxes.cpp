/*
 * Puts a time of play together from three drop-down lists, and splits one up to show it. The
 * values of Part index the names, captions, boxes and split texts alike, so all of these keep the
 * order nb/at, hour, minute. Whether "no time" may be chosen is fixed at construction and decides
 * both the extra blank entries and what missing_part() demands.
 */
#include "schedule/days/time_boxes.h"

#include "core/text.h"
#include "platform/controls/key_command.h"
#include "platform/controls/make.h"
#include "platform/controls/typed_number.h"

#include <QAbstractItemView>
#include <QHBoxLayout>

namespace {

enum Part { Nbat, Hour, Minute };

QStringList two_digits(int up_to)
{
    QStringList numbers;
    // The upper end is included: 24 gives the 25 entries "00" to "24".
    for (int number = 0; number <= up_to; ++number)
        numbers.append(QString("%1").arg(number, 2, 10, QChar('0')));
    return numbers;
}

QStringList entries(Part part)
{
    switch (part) {
    case Nbat:
        return {"nb ", "at "};
    case Hour:
        return two_digits(24);
    default:
        // The quarter hours stand above the full list, so "30" occurs twice and findText() in
        // show_time() lands on the upper one.
        return QStringList{"00", "15", "30", "45", ""} + two_digits(59);
    }
}

} // namespace

TimeBoxes::TimeBoxes(const Texts &names, Without without, QWidget *parent, const Texts &captions)
    : QWidget(parent), without_(without)
{
    auto *row = new QHBoxLayout(this);
    row->setContentsMargins(0, 0, 0, 0);
    for (const Part part : {Nbat, Hour, Minute}) {
        if (captions[part])
            row->addWidget(make_label("", captions[part], this));
        boxes_[part] = make_choice(names[part], entries(part), this);
        if (without == Without::Offered)
            boxes_[part]->insertItem(0, "");
        // Inserting an entry above the current one moves the index along with it, so it is set
        // back to the first entry, which is the blank where that is offered.
        boxes_[part]->setCurrentIndex(0);
        if (part != Nbat)
            choose_by_typed_number(boxes_[part]);
        row->addWidget(boxes_[part]);
    }
    row->addStretch();

    // "14:30", or "14.30" on a keypad, goes on to the minute.
    QComboBox *hour = boxes_[Hour];
    on_typed(hour, ":.", [this](const QString &) { boxes_[Minute]->setFocus(); });
    // While the list is open it receives the keys itself and needs its own handler. Hiding it
    // doesn't take over the highlighted row, so that row is made current first.
    on_typed(hour->view(), ":.", [this, hour](const QString &) {
        hour->setCurrentIndex(hour->view()->currentIndex().row());
        hour->hidePopup();
        boxes_[Minute]->setFocus();
    });
}

MatchTime TimeBoxes::time() const
{
    const QString hour = boxes_[Hour]->currentText(), minute = boxes_[Minute]->currentText();
    // An hour without a minute gives "09:", so missing_part() should be asked before the result is
    // used.
    return {boxes_[Nbat]->currentText(), hour.isEmpty() && minute.isEmpty() ? "" : hour + ":" + minute};
}

void TimeBoxes::show_time(const MatchTime &time)
{
    // A text without a colon counts as no time. The minute box has a blank entry even under
    // Without::Excluded and goes to it, while the hour box there has none and stays put.
    const bool has_time = time.matchtime.contains(':');
    const std::array<QString, 3> parts = {
        time.nbat,
        has_time ? trim_blanks(time.matchtime.section(':', 0, 0)) : "",
        has_time ? trim_blanks(time.matchtime.section(':', 1)) : "",
    };
    for (const Part part : {Nbat, Hour, Minute})
        if (const int entry = boxes_[part]->findText(parts[part], Qt::MatchExactly); entry >= 0)
            boxes_[part]->setCurrentIndex(entry);
}

bool TimeBoxes::has_minute() const
{
    return !boxes_[Minute]->currentText().isEmpty();
}

QString TimeBoxes::missing_part() const
{
    if (without_ == Without::Offered && time() == MatchTime())
        return {};
    // Where a time is required, nb/at is asked for first, otherwise last. With blanks offered and
    // just "09" chosen, the answer is "enter minute".
    const bool nbat_first = without_ == Without::Excluded;
    if (nbat_first && boxes_[Nbat]->currentText().isEmpty())
        return "enter nb/at";
    if (boxes_[Hour]->currentText().isEmpty())
        return "enter hour";
    if (!has_minute())
        return "enter minute";
    return boxes_[Nbat]->currentText().isEmpty() ? "enter nb/at" : "";
}
