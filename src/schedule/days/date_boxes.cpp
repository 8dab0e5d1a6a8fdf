/*
 * Builds a date from three lists whose positions stand for the numbers: the year's position is its
 * two digits, month and day are one less than their number. Whenever month, year or century
 * changes, offer_days fills the day list anew. The day last wished for is remembered apart from
 * the day shown, so a short month doesn't lose it.
 */
#include "schedule/days/date_boxes.h"

#include "platform/clock.h"
#include "platform/controls/make.h"
#include "platform/controls/typed_number.h"

#include <QHBoxLayout>

static QStringList years()
{
    QStringList all;
    for (int year = 0; year < 100; ++year)
        all.append(QString("%1").arg(year, 2, 10, QChar('0')));
    return all;
}

DateBoxes::DateBoxes(const std::array<const char *, 3> &names, QWidget *parent)
    : QWidget(parent),
      day_(make_choice(names[0], {}, this)),
      month_(
          make_choice(names[1], QString("jan feb mar apr may jun jul aug sep oct nov dec").split(' '), this)),
      year_(make_choice(names[2], years(), this))
{
    // Comes before offer_days, which needs the year to know the length of a February.
    year_->setCurrentIndex(now().date().year() % 100);
    offer_days();
    for (QComboBox *box : {month_, year_})
        on(box, &QComboBox::currentIndexChanged, this, [this] { offer_days(); });
    // Choosing the entry that is already shown changes no index. With 31 wished for and 28 shown
    // in February, a click on 28 is noticed only through activated.
    for (const auto chosen : {&QComboBox::currentIndexChanged, &QComboBox::activated})
        on(day_, chosen, this, [this] { wanted_day_ = day_->currentIndex() + 1; });

    auto *row = new QHBoxLayout(this);
    row->setContentsMargins(0, 0, 0, 0);
    for (const auto &[caption, box] : {std::pair("day", day_), {"month", month_}, {"year", year_}}) {
        row->addWidget(make_label("", caption, this));
        row->addWidget(box);
    }
    for (QComboBox *box : {month_, year_})
        choose_by_typed_number(box);
    choose_by_typed_number(day_, [this](int day) {
        if (day >= 1 && day <= 31)
            wanted_day_ = day;
    });
}

QDate DateBoxes::date() const
{
    return {century_ * 100 + year_->currentIndex(), month_->currentIndex() + 1, day_->currentIndex() + 1};
}

// The year comes before the day, or a 29 February wouldn't be there.
void DateBoxes::show_day(const QString &key)
{
    const auto choose = [](QComboBox *box, const QString &text) {
        if (const int entry = box->findText(text); entry >= 0)
            box->setCurrentIndex(entry);
    };
    choose(month_, key.mid(5, 3));
    choose(year_, key.mid(8, 2));
    // The list has "5", not "05", hence the way through a number. Text that a list lacks leaves
    // its box as it is.
    choose(day_, QString::number(key.mid(3, 2).toInt()));
}

void DateBoxes::set_century(int century)
{
    century_ = century;
    // The century can decide on a leap day: February has 29 days in 2000, but 28 in 1900.
    offer_days();
}

void DateBoxes::offer_days()
{
    // Clearing and filling would otherwise signal index changes, and these would overwrite
    // wanted_day_. With 31 wished for, February 2007 shows 28, and March shows 31 again.
    const QSignalBlocker not_chosen(day_);
    const int year = century_ * 100 + year_->currentIndex();
    const int days = QDate(year, month_->currentIndex() + 1, 1).daysInMonth();
    day_->clear();
    for (int day = 1; day <= days; ++day)
        day_->addItem(QString::number(day));
    day_->setCurrentIndex(std::min(wanted_day_, days) - 1);
}
