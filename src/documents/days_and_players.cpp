/*
 * A side panel with a list of days above a list of players, for pages that show results by day or
 * by player. The page places it with lay_out_beside and fills it through refresh_days and
 * load_players. A click on a player is announced as player_chosen, while the chosen days are
 * fetched through the function that days() returns.
 */
#include "documents/days_and_players.h"

#include "core/program.h"
#include "core/text.h"
#include "platform/controls/key_command.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "schedule/day_lines.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>

static void view_on_right_click(LineList *list, const QString &title, const QString &file)
{
    // Title and file name are captured by value, because the function is called after this one has
    // returned.
    show_lines_on_right_click(list, [title, file] { return ListTexts{title, file + ".txt", title}; });
}

DaysAndPlayers::DaysAndPlayers(const DaysAndPlayersShape &shape, QWidget *parent)
    : QWidget(parent),
      offered_days_(shape.offered_days),
      days_(new LineList(shape.days, this, LineList::Selection::Multiple)),
      players_(new LineList(shape.players, this))
{
    setFixedWidth(fontMetrics().averageCharWidth() * 26);
    days_->setMinimumHeight(3 * days_->fontMetrics().lineSpacing());
    auto *title = new QHBoxLayout;
    title->addWidget(make_label("", "days", this));
    title->addWidget(new SelectAll(days_, this, shape.all_days, shape.no_days));
    title->addStretch();
    auto *players_title = new QHBoxLayout;
    players_title->addWidget(make_label("", "players", this));
    players_title->addWidget(
        make_small_button(shape.search, "search", "search", this, [this] { search(window(), *players_); }));
    players_title->addStretch();

    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->setSpacing(3);
    rows->addLayout(title);
    rows->addWidget(days_, 1);
    rows->addLayout(players_title);
    rows->addWidget(players_, 2);

    ignore_enter(players_); // "refresh" would put everybody's in place of his
    // Blank lines are not announced. The signal carries the text of the line, not the pid stored
    // with it.
    on(players_, &LineList::line_clicked, this, [this](int line) {
        if (!is_blank(players_->text(line)))
            emit player_chosen(players_->text(line));
    });
    view_on_right_click(days_, shape.title + "days", shape.file + "days");
    view_on_right_click(players_, shape.title + "players", shape.file + "players");
}

// The new layout becomes that of the page, which must not have one yet, and the page becomes the
// parent of this panel. The panel's width is fixed, so the rows take up the rest.
void DaysAndPlayers::lay_out_beside(QLayout *rows, QWidget *page)
{
    auto *columns = new QHBoxLayout(page);
    columns->setContentsMargins(4, 4, 4, 4);
    columns->addWidget(this);
    columns->addLayout(rows, 1);
}

void DaysAndPlayers::refresh_days()
{
    refill_selected(*days_, offered_days_(program().db), [](const Line &line) { return day_of_line(line); });
}

// Remembers the days left out rather than those chosen, and reads the offered days anew at each
// call. If Tuesday was left out of Monday to Wednesday and Thursday is added later, the result is
// Monday, Wednesday and Thursday. The function holds copies and not the panel, so it may outlive
// it.
std::function<QStringList()> DaysAndPlayers::days() const
{
    QStringList left_out;
    for (int line = 0; line < days_->count(); ++line)
        if (!days_->is_selected(line))
            left_out << day_of_line(days_->lines()[line]);
    // An empty list of days does not count as none chosen; the function then returns whatever days
    // are offered when it is called.
    const bool none_is_chosen = !left_out.isEmpty() && left_out.size() == days_->count();
    return [offered_days = offered_days_, left_out, none_is_chosen] {
        QStringList days;
        if (none_is_chosen) // results are those of all days then
            return days;
        for (const Line &line : offered_days(program().db))
            if (const QString day = day_of_line(line); !left_out.contains(day))
                days << day;
        return days;
    };
}

void DaysAndPlayers::load_players()
{
    // Sorting by pid as well gives players of the same name a fixed order from one load to the
    // next.
    players_->reload(
        program().db.rows("select pid, player from players order by player, pid", {}, [](const Row &row) {
            return Line{row.text("player"), row.number("pid")};
        }));
}
