/*
 * Shows the days and, for the chosen one, its courts, and tells others by signals when the choice
 * changes. A click on a day loads the courts and then emits `day_chosen`; a click on a court only
 * emits `court_chosen`. The choice isn't stored apart: `day` and `court` read it from the current
 * lines, so a reload of the lists changes their answers.
 */
#include "schedule/board/day_court_lists.h"

#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "schedule/board/board_lists.h"
#include "schedule/day_lines.h"
#include "shell/text_viewer.h"

#include <QAbstractItemView>
#include <QGridLayout>

namespace {

// As narrow as its list; it opens as wide as its entries.
void narrow_menu(QComboBox *menu)
{
    // Closed, the menu takes its width from seven characters and not from its longest entry.
    menu->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon);
    menu->setMinimumContentsLength(7);
    menu->view()->setMinimumWidth(menu->view()->sizeHintForColumn(0) + 10);
}

QString with_count(const QString &text, int count)
{
    // "days" and 4 give "days(4)".
    return QString("%1(%2)").arg(text).arg(count);
}

} // namespace

// `words_` is declared before the labels in the class and has to stay there, since the label of
// the courts already uses it while the members are initialised. The menus belong to the caller at
// first; adding them to the grid makes them children of this widget.
DayCourtLists::DayCourtLists(QComboBox *day_menu, QComboBox *court_menu, QWidget *parent)
    : QWidget(parent),
      words_(program().config.words()),
      days_(new LineList("List2", this)),
      courts_(new LineList("List3", this)),
      day_count_(make_label("Label6", "days", this)),
      court_count_(make_label("Label7", words_.courts, this))
{
    auto *grid = new QGridLayout(this);
    grid->setContentsMargins({});
    grid->setVerticalSpacing(2);
    grid->addWidget(day_count_, 0, 0);
    grid->addWidget(court_count_, 0, 1);
    grid->addWidget(days_, 1, 0);
    grid->addWidget(courts_, 1, 1);
    grid->addWidget(day_menu, 2, 0);
    grid->addWidget(court_menu, 2, 1);
    for (QComboBox *menu : {day_menu, court_menu})
        narrow_menu(menu);
    // Four lines high, and as wide as a sample text with some marks, plus 24 pixels for the frame
    // and scroll bar.
    for (LineList *list : {days_, courts_})
        list->setFixedSize(list->fontMetrics().horizontalAdvance("mon30may09+?^¿") + 24,
                           4 * list->fontMetrics().lineSpacing());

    // The courts are loaded before the signal, so whoever hears it finds the courts of the new
    // day.
    on(days_, &LineList::line_clicked, this, [this] {
        load_courts();
        emit day_chosen();
    });
    on(courts_, &LineList::line_clicked, this, [this] { emit court_chosen(); });
    show_lines_on_right_click(days_, [] {
        return ListTexts{"days (activity)", "days_activity.txt", "days(activity)"};
    });
    show_lines_on_right_click(courts_, [word = words_.courts] {
        return ListTexts{word + " (activity)", word + "_activity.txt", word + "(activity)"};
    });
}

// The courts belong to a day, so they go when the days are filled anew. The signal is sent here as
// well, though nothing was clicked, so that listeners drop what they show of the former court.
void DayCourtLists::load_days()
{
    days_->set_lines(day_lines(program().db));
    day_count_->setText(with_count("days", days_->count()));
    courts_->clear();
    emit day_chosen();
}

void DayCourtLists::load_courts()
{
    courts_->set_lines(court_lines(program().db, words_, day()));
    court_count_->setText(with_count(words_.courts, count_courts(courts_->lines())));
}

void DayCourtLists::choose(const DayCourt &court)
{
    // Days are compared by the day within the line's text, as a line also has marks; courts are
    // found by their id. The day has to be chosen first, because that is what fills the list of
    // courts.
    const auto is_day = [&](const Line &line) { return day_of_line(line.text) == court.day; };
    const std::vector<Line> &days = days_->lines();
    if (const auto found = std::ranges::find_if(days, is_day); found != days.end())
        days_->choose(static_cast<int>(found - days.begin()));
    courts_->choose(courts_->line_of(court.cid));
}

QString DayCourtLists::day() const
{
    return days_->current() < 0 ? QString() : day_of_line(days_->text(days_->current()));
}

std::optional<DayCourt> DayCourtLists::court() const
{
    // A court counts only together with a day.
    if (day().isEmpty() || courts_->current() < 0)
        return {};
    return DayCourt{day(), courts_->current_id()};
}

std::optional<DayCourt> DayCourtLists::demand_court(const QString &without_day) const
{
    // Asks for one thing at a time, the day first. The result is empty after a message, so callers
    // can use it as their condition.
    if (day().isEmpty())
        show_message(without_day);
    else if (!court())
        show_message("select " + words_.court);
    return court();
}
