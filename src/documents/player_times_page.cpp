/*
 * Shows when and where players play, either all of them on the chosen days or one who is picked in
 * the left column. Both ways give the document view a function and not lines, so the database is
 * asked again when the page comes back into sight. The switches and choices are read once in
 * refresh(), and later renewals keep to them until it runs again.
 */
#include "documents/player_times_page.h"

#include "core/program.h"
#include "core/setting_box.h"
#include "core/text.h"
#include "documents/document_buttons.h"
#include "documents/offered_days.h"
#include "documents/player_times.h"
#include "platform/controls/choices.h"
#include "shell/list_menu.h"
#include "shell/text_viewer.h"

static const std::vector<StateFilterSetting> states = {{1, "live_top", "idocs_live_top", "live matches"},
                                                       {2, "unf_top", "idocs_unf_top", "unfinished  matches"},
                                                       {3, "dead_top", "idocs_dead_top", "dead matches"}};

PlayerTimesPage::PlayerTimesPage(QWidget *parent)
    : QWidget(parent),
      words_(program().config.words()),
      choices_(new DaysAndPlayers({"List1", "star", "nostar", "List7", "Command3", "playertimes",
                                   "playerstimes", days_with_player_times},
                                  this)),
      times_(make_setting_choice("Combo4", time_filters(), "idocs_xtime", this)),
      context_(make_setting_box("Check11", "include " + words_.match + " context", "idocs.check11", this)),
      states_(new StateSwitches(states, nullptr, nullptr, this)),
      document_(new DocumentView("List8", "Text6", this))
{
    arrange();
    on(choices_, &DaysAndPlayers::player_chosen, this,
       [this](const QString &player) { show_times_of(player); });
    show_lines_on_right_click(document_->list(), [] {
        return ListTexts{"playertimes", "playertimes.txt", "player times"};
    });
}

void PlayerTimesPage::arrange()
{
    const auto report = [this] { return ReportedList{document_->list(), {.saved_name = "playertimes.txt"}}; };
    // Made without a parent, since it is not the layout of the page itself: lay_out_beside() sets
    // it next to the days and players.
    auto *rows = new QVBoxLayout;
    rows->setSpacing(3);
    rows->addLayout(row_of({make_main_button("Command14", "refresh", this, [this] { refresh(); }), times_,
                            context_, new ListMenu("Combo7", ListMenu::Use::Standing, report, this)}));
    rows->addWidget(document_, 1);
    rows->addLayout(make_match_row());

    choices_->lay_out_beside(rows, this);
}

QLayout *PlayerTimesPage::make_match_row()
{
    // Needed only while the row is built; the buttons get the page as their parent and outlive it.
    const DocumentButtons make(this, document_);
    return row_of({states_, make.show_in_draw("Command9"), make.show_in_schedule("Command10"),
                   make.player_details("Command11"), make.search("Command8"), make.toggle_text("Command12")});
}

void PlayerTimesPage::refresh()
{
    const PlayerTimesOptions options = {.filters = states_->filters(),
                                        .time = static_cast<TimeFilter>(times_->currentIndex()),
                                        .match_context = context_->isChecked()};
    // choices_->days() runs once, here, and what it returns runs at each making. So days left out
    // now stay out, while one that is first offered later is taken in. The options are copied, as
    // the controls may have changed by then.
    document_->show_made([this, days = choices_->days(), options] {
        PlayerTimes times = player_times(program().db, words_, days(), options);
        // Done inside the function, so that the numbers at the switches are renewed together with
        // the lines.
        states_->show_counts(times.counts, 0);
        return std::move(times.lines);
    });
}

void PlayerTimesPage::show_times_of(const QString &player)
{
    // The function keeps its own trimmed copy of the name, since it is called again after the
    // signal's argument may be gone. It replaces the one from refresh(), so a renewal shows this
    // player until refresh() is called.
    document_->show_made(
        [this, name = trim_blanks(player)] { return times_of_player(program().db, words_, name); });
}
