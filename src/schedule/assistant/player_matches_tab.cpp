/*
 * Counts the players into a list on the left and shows the matches of the chosen one on the right.
 * compile() reads the counts from the database into counts_; changing the order sorts that copy
 * and writes the list anew, which empties the match list. Who is chosen is kept nowhere but in the
 * player list, so player() cuts the name out of the current line. Loading the matches goes through
 * choice(), which packs the settings into a query; when that query runs, it also puts fresh counts
 * into the player's line.
 */
#include "schedule/assistant/player_matches_tab.h"

#include "core/names.h"
#include "core/program.h"
#include "core/setting_box.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/controls/key_command.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "schedule/assistant/list_shapes.h"
#include "schedule/assistant/match_choice.h"
#include "schedule/assistant/match_line.h"
#include "schedule/assistant/reports.h"
#include "shell/list_menu.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

// Members are initialised in the order of their declaration, and this list depends on it: words_
// comes before the controls that take words from it, and matches_ before moves_, which is given
// the pointer.
PlayerMatchesTab::PlayerMatchesTab(QWidget *parent)
    : Guarded(parent),
      words_(program().config.words()),
      players_menu_(new CommandMenu("Combo18", "select...", this)),
      player_order_(make_setting_choice("Combo14", {"name", "live count", "dead count", "unf count"},
                                        "player_matches_order_by", this)),
      players_descending_(make_setting_box("Check6", "desc", "player_matches_order_by_asc_desc", this)),
      players_(new WideList(player_list_shape(), this)),
      player_count_(make_label("Label56", "0", this)),
      players_of_match_(new LineList("List6", this)),
      match_order_(make_setting_choice("Combo17", match_orders(words_), "k_player_matches_order_by", this)),
      matches_descending_(make_setting_box("Check4", "desc", "k_player_matches_order_by_asc_desc", this)),
      matches_(new MatchList(
          players_matches_shape(words_),
          {[this](const StateFilters &filters) { return choice(filters); },
           [](const std::vector<qint64> &sids) { return lines_anew(program().db, sids, players_match_line); },
           [this](qint64 sid) { return told_details(program().db, words_, sid); }},
          this)),
      moves_(new MoveStrip({"Combo13", "Combo12", "Command45", "Command44", "Command43"}, words_, matches_,
                           this))
{
    fill_menu();
    arrange();

    // A new order of the players only sorts the counts at hand, while a new order of the matches
    // is part of their query and needs the database again.
    on(player_order_, &QComboBox::currentIndexChanged, this, [this] { list_players(); });
    on(players_descending_, &QCheckBox::toggled, this, [this] { list_players(); });
    on(match_order_, &QComboBox::currentIndexChanged, this, [this] { load_matches(); });
    on(matches_descending_, &QCheckBox::toggled, this, [this] { load_matches(); });
    ignore_enter(players_->list());
    ignore_enter(players_of_match_);
    on(players_->list(), &LineList::line_clicked, this, [this] { load_matches(); });
    on(players_of_match_, &LineList::line_clicked, this,
       [this](int line) { choose_player(players_of_match_->text(line)); });

    // The reports are made at the time of the click, because the title of the second one contains
    // the player chosen then.
    show_lines_on_right_click(players_->list(), [this] { return player_counts_report(words_).viewed; });
    show_lines_on_right_click(matches_->list(),
                              [this] { return players_matches_report(words_, player()).viewed; });
}

// --- the page: players on the left, matches on the right --------------------------------------------------

void PlayerMatchesTab::arrange()
{
    // The stretch factors 1 and 2 give the matches about two thirds of the width.
    auto *halves = new QHBoxLayout(this);
    halves->setContentsMargins(4, 4, 4, 4);
    halves->addLayout(make_players(), 1);
    halves->addLayout(make_matches(), 2);
}

QLayout *PlayerMatchesTab::make_players()
{
    players_of_match_->setFixedHeight(5 * players_of_match_->fontMetrics().lineSpacing());
    auto *rows = new QVBoxLayout;
    rows->setSpacing(3);
    rows->addLayout(
        row_of({make_main_button("Command3", "compile", this, [this] { compile(); }), players_menu_}));
    rows->addLayout(row_of({make_label("Label39", "order by", this), player_order_, players_descending_}));
    rows->addWidget(players_, 1);
    rows->addLayout(row_of({player_count_, make_label("Label25", "players", this)}));
    rows->addWidget(make_label("Label54", "select", this));
    rows->addWidget(players_of_match_);
    return rows;
}

QLayout *PlayerMatchesTab::make_matches()
{
    const MatchButtons make(this, [this]() -> MatchList & { return *matches_; });
    // A function instead of a finished report, since both the lines and the player's name in the
    // title change after the page is built.
    const auto report = [this] {
        return ReportedList{matches_->list(), players_matches_report(words_, player())};
    };
    auto *rows = new QVBoxLayout;
    rows->setSpacing(3);
    rows->addLayout(row_of({make_label("Label53", "order by", this), match_order_, matches_descending_,
                            new ListMenu("Combo20", ListMenu::Use::Standing, report, this)}));
    rows->addWidget(matches_, 1);
    rows->addLayout(
        row_of({matches_->states(), matches_->hold(), make.select_all("Command23"),
                make.unselect_all("Command22"), make.result("Command24"), make.show_in_schedule("Command18"),
                make.show_in_draw("Command15"), make.search("Command14"), make.player_details("Command19")}));
    rows->addWidget(moves_);
    return rows;
}

void PlayerMatchesTab::fill_menu()
{
    players_menu_->add_command("compile", [this] { compile(); });
    players_menu_->add_command("search", [this] { search(window(), *players_->list()); });
    players_menu_->add_command("save " + words_.match + " file", [this] {
        save_list(this, "save " + words_.match + " file..", {players_->list(), player_counts_report(words_)});
    });
    players_menu_->add_command("pd", [this] {
        // Without a chosen player the name would be empty, so the command ends with a message
        // here.
        if (player().isEmpty()) {
            show_message("select player");
            return CommandMenu::After::Stay;
        }
        PlayersFsSmall::init1(player());
        return CommandMenu::After::Rest;
    });
}

// --- players ---------------------------------------------------------------------------------------------

void PlayerMatchesTab::compile()
{
    // Lives until the end of the function, so the pointer covers the counting and the listing.
    const BusyPointer busy;
    // The only place that fills counts_. Results entered later don't reach it until the next
    // compile.
    counts_ = count_players(program().db);
    list_players();
}

void PlayerMatchesTab::forget()
{
    // The counts must go first: list_players() then writes an empty list and the number 0.
    counts_.clear();
    list_players();
    matches_->clear();
    players_of_match_->clear();
}

// Sorts counts_ in place and replaces all lines. Counts that show_count() wrote into a single line
// are lost by this, as they were never stored in counts_.
void PlayerMatchesTab::list_players()
{
    // The index is cast to the enum, so the entries of the box must stay in the order of
    // PlayerOrder: name, live, dead, unfinished.
    order_players(counts_, static_cast<PlayerOrder>(player_order_->currentIndex()),
                  players_descending_->isChecked());
    std::vector<Line> lines;
    for (const PlayerCount &player : counts_)
        lines.push_back({player_line(player)});
    players_->list()->set_lines(std::move(lines));
    player_count_->setNum(players_->list()->count());
    // The matches belonged to a choice in the former list and must not stay beside the new one.
    matches_->clear_lines();
}

void PlayerMatchesTab::show_players_of(qint64 sid)
{
    const MatchPlayers players = match_players(program().db, sid);
    // Set before the message, so that the names of an earlier match are gone even if this one
    // wasn't found.
    players_of_match_->set_texts(players.names);
    if (!players.found)
        show_message(words_.match + " not found,stale data");
}

// Before the players were counted there is nobody to choose.
void PlayerMatchesTab::choose_player(const QString &name)
{
    if (const int line = line_of(name); line >= 0)
        players_->list()->choose(line);
}

// Cuts the name out of each line from the top and compares it by same_name(), so the counts in the
// line don't matter. The result is a position in the present order and is void once the players
// are listed again.
int PlayerMatchesTab::line_of(const QString &player) const
{
    for (int line = 0; line < players_->list()->count(); ++line)
        if (same_name(player_of_line(players_->list()->text(line)), player))
            return line;
    return -1;
}

QString PlayerMatchesTab::player() const
{
    const int line = players_->list()->current();
    return line < 0 ? "" : player_of_line(players_->list()->text(line));
}

// --- the matches of the chosen one -----------------------------------------------------------------------

// Results and moves are made elsewhere meanwhile.
void PlayerMatchesTab::showEvent(QShowEvent *event)
{
    Guarded::showEvent(event);
    // A list that was never loaded stays empty when the page is shown.
    if (matches_->is_loaded())
        matches_->load_again();
}

void PlayerMatchesTab::load_matches()
{
    if (!player().isEmpty())
        matches_->load();
}

// Takes the name, the order and the filters now and returns a query that holds copies of them. A
// different choice made before it runs doesn't change what it reads.
ListMatches PlayerMatchesTab::choice(const StateFilters &filters)
{
    const QString name = player();
    // The query for nobody gives an empty result without touching the database or the player list.
    if (name.isEmpty())
        return [] { return ListedMatches(); };
    const Ordering ordering = {static_cast<MatchOrder>(match_order_->currentIndex()),
                               matches_descending_->isChecked()};
    return [this, name, ordering, filters] {
        ListedMatches matches = matches_of_player(program().db, name, ordering, filters);
        // The line is found by the captured name, not by the current choice, so the counts can't
        // land on another player.
        show_count(name, count_states(matches.counted));
        return matches;
    };
}

// In the player's line, until the players are listed again. By now another one may be chosen there, or
// nobody.
void PlayerMatchesTab::show_count(const QString &player, const StateCounts &counts)
{
    const auto count = [&](const char *state) { return counts.of_state[listed_state_index(state)]; };
    // The values follow the fields of PlayerCount: name, live, unfinished, dead. Played matches
    // are the dead ones.
    const PlayerCount now = {player, count(match_live), count(match_unfinished), count(match_played)};
    players_->list()->replace_line(line_of(player), {player_line(now)});
}
