/*
 * Shows one results file at a time. init() has read_file() store the file in the tables behind
 * file_, then refills the header, players, events and draws; choose_file() leads to the same
 * place. The menu commands query those tables and not the file on disk, mostly for the current
 * line of players_ or events_, and put their answer in results_ or, for a draw, through view()
 * into draw_. A file that fails to load leaves the widgets as they were.
 */
#include "archive/vm4_single.h"

#include "archive/file_results.h"
#include "archive/player_index.h"
#include "archive/stored_results.h"
#include "core/names.h"
#include "core/program.h"
#include "draw/texts/alias_list.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "platform/printer.h"
#include "shell/notices.h"
#include "shell/print_lines.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>

Vm4Single::Vm4Single(QWidget *caller)
    : Dialog("vm4_single", "vm4 file", caller),
      file_(opened_file(program().peek_db)),
      tabs_(new QTabWidget(this)),
      file_name_(make_label("Label7", {}, this)),
      header_(new TextArea("text2", 60000, this)),
      players_(new LineList("List1", this)),
      events_(new LineList("List2", this)),
      players_filter_(make_label("Label6", {}, this)),
      player_count_(make_label("Label10", {}, this)),
      events_caption_(make_label("Label4", "events", this)),
      event_count_(make_label("Label11", {}, this)),
      players_menu_(new CommandMenu("Combo2", "select...", this)),
      events_menu_(new CommandMenu("Combo3", "select...", this)),
      results_(new ResultsPanel("List4", this)),
      draws_(new DrawsPanel({.list = "List3", .count = "Label3", .menu = "Combo1"}, "select draw", this)),
      draw_(new DrawOnShow({.print_button = "Command5", .nothing_to_save = "no image so save"}, draws_, this))
{
    // Rows stored by an earlier dialog would otherwise turn up in commands that need no selection,
    // such as "all results", before a file is opened.
    clear_results(file_);
    fill_players_menu();
    fill_events_menu();
    show_lines_on_right_click(players_, [] { return ListTexts{"players", "players.txt", "players"}; });
    show_lines_on_right_click(events_, [] { return ListTexts{"events", "events.txt", "events"}; });
    // Here the draws panel decides whether countries are shown; "view draw" in the events menu
    // passes true instead.
    on(draws_, &DrawsPanel::view_wanted, this,
       [this](const ListedDraw &draw) { view(draw, draws_->with_countries()); });

    // The order must match the enum Tab, since view() switches to the page by its value there.
    tabs_->setObjectName("SSTab1");
    tabs_->addTab(make_tournament_page(), "tournament");
    tabs_->addTab(make_analysis_page(), "analysis");
    tabs_->addTab(make_draws_page(), "draws");
    tabs_->addTab(draw_, "draw");
    auto *content = new QVBoxLayout;
    content->addWidget(tabs_);
    lay_out(content, {make_button("Command2", "close", this, [this] { close(); })});
    resize(720, 600);
}

QWidget *Vm4Single::make_tournament_page()
{
    header_->setReadOnly(true);
    auto *commands = new QHBoxLayout;
    commands->addWidget(make_main_button("Command1", "open...", this, [this] { choose_file(); }));
    commands->addWidget(
        make_button("Command3", "print(p)", this, [this] { print_header(QPageLayout::Portrait); }));
    commands->addWidget(
        make_button("Command4", "print(l)", this, [this] { print_header(QPageLayout::Landscape); }));
    commands->addStretch();

    auto *page = new QWidget;
    auto *content = new QVBoxLayout(page);
    content->addWidget(file_name_);
    content->addWidget(header_, 1);
    content->addLayout(commands);
    return page;
}

QWidget *Vm4Single::make_analysis_page()
{
    // Lays out one list with its heading above and its menu below, for players and events alike.
    // The filter label may be null, as it is for events, and is then left out of the heading.
    const auto column_of = [this](QLabel *caption, QLabel *filter, QLabel *count, LineList *list,
                                  CommandMenu *menu) {
        auto *heading = new QHBoxLayout;
        heading->addWidget(caption, 1);
        if (filter)
            heading->addWidget(filter);
        heading->addWidget(count);
        auto *column = new QVBoxLayout;
        column->addLayout(heading);
        column->addWidget(list, 1);
        column->addWidget(menu);
        // The lists share the page with the results below them; the minimum keeps some lines in
        // sight when the window is small.
        list->setMinimumHeight(80);
        // The events caption can hold a player's name, as in "events for ...", so it may need more
        // than one line.
        caption->setWordWrap(true);
        return column;
    };
    auto *lists = new QHBoxLayout;
    lists->addLayout(column_of(make_label("Label9", "players", this), players_filter_, player_count_,
                               players_, players_menu_),
                     1);
    lists->addLayout(column_of(events_caption_, nullptr, event_count_, events_, events_menu_), 1);

    auto *page = new QWidget;
    auto *content = new QVBoxLayout(page);
    content->addLayout(lists, 1);
    content->addWidget(results_, 1);
    return page;
}

QWidget *Vm4Single::make_draws_page()
{
    auto *page = new QWidget;
    (new QVBoxLayout(page))->addWidget(draws_);
    return page;
}

void Vm4Single::fill_players_menu()
{
    // Wraps a command that needs a player: without a current line it shows a message and stops,
    // else it passes on the player's text. Commands for the whole list are added to the menu
    // directly, without this check.
    const auto add = [this](const QString &text, std::function<void(const QString &player)> command) {
        // The command is captured by value because it runs long after add() has returned.
        players_menu_->add_command(text, [this, command] {
            if (players_->current() < 0)
                return show_message("select player");
            const BusyPointer busy;
            command(players_->text(players_->current()));
        });
    };
    add("players events", [this](const QString &player) {
        // Only the caption is put in lower case; the query gets the name as it stands in the list.
        load_events("events for " + lower_case(player), events_of_player(file_, player));
    });
    add("players results", [this](const QString &player) {
        results_->show_results("results for " + player, results_of_player(file_, player));
    });
    players_menu_->add_command("players male", [this] { load_players("male"); });
    players_menu_->add_command("players female", [this] { load_players("female"); });
    players_menu_->add_command("players all", [this] { load_players({}); });
    players_menu_->add_command("search", [this] { search(this, *players_); });
}

void Vm4Single::fill_events_menu()
{
    // The same guard for events. The commands get no argument and read the current event
    // themselves, so those that depend on a selection must be added through here.
    const auto add = [this](const QString &text, std::function<void()> command) {
        events_menu_->add_command(
            text, [this, command] { events_->current() < 0 ? show_message("select event") : command(); });
    };
    events_menu_->add_command("all events", [this] { load_all_events(); });
    add("event entries", [this] { show_event_entries(); });
    add("event results", [this] {
        results_->show_results("results for " + events_->text(events_->current()),
                               results_of_events(file_, events_->current_id()));
    });
    // Without an event id the query covers the whole file, so no selection is needed.
    events_menu_->add_command("all results",
                              [this] { results_->show_results("all results", results_of_events(file_)); });
    add("view draw", [this] {
        view({file_, events_->current_id(), events_->text(events_->current())}, true);
    });
    // Added without the guard, because show_aliases() also has a caption for the case that no
    // event is selected.
    events_menu_->add_command("alias", [this] { show_aliases(); });
    events_menu_->add_command("save formatted results", [this] { save_formatted_results(); });
    events_menu_->add_command("search", [this] { search(this, *events_); });
}

// Turns a database error into a Fault, so that init() has a single way to handle failure, whether
// the file or the storage is the cause. The busy pointer ends on return, before init() shows its
// message.
OrFault<ResultsHeader> Vm4Single::read_file(const QString &path, const QString &name)
{
    const BusyPointer busy;
    try {
        return open_results_file(file_.db, path, name);
    } catch (const DatabaseError &) { // such as a full disk
        return Fault{"the program cannot store its data"};
    }
}

// Answers true after a failure as well, so the result does not tell whether the file was loaded.
// On failure it returns before any widget is touched.
bool Vm4Single::init(const QString &path, const QString &name)
{
    const OrFault<ResultsHeader> header = read_file(path, name);
    if (!header) { // the earlier file stays
        show_message(" error importing " + name + "\n" + header.fault());
        return true;
    }
    QStringList lines = header->lines();
    // Asks the tables, so it can only come after read_file() has stored the new file. The warning
    // and an empty line go above the header's own lines.
    if (has_incomplete_draw(file_))
        lines = QStringList{"tournament contains 1 or more incomplete draws", ""} + lines;
    // Each line ends with a break, the last one too: "a" and "b" become "a\r\nb\r\n".
    header_->set_value(lines.join("\r\n") + "\r\n");
    file_name_->setText(name);
    file_name_->setToolTip(path);
    load_players({});
    load_all_events();
    // The picture still shows a draw of the file before this one.
    draw_->clear();
    return true;
}

void Vm4Single::choose_file()
{
    // Without a chosen file nothing happens, and what was open stays.
    if (const auto file = file_dialogs().open(this, {"open vm4 file", {"vm4"}, "open vm4 file"}))
        init(file->path, file->name);
}

void Vm4Single::print_header(QPageLayout::Orientation orientation)
{
    // The header goes to the printer as one string with its line breaks inside, including a
    // warning about incomplete draws if there is one.
    print_or_say_so([&] { print_lines({}, QStringList{header_->value()}, orientation); });
}

// Takes "male", "female" or an empty string for both. With "female" the label reads "f" and its
// tooltip "female players"; with an empty string they read "mf" and "male/female players".
void Vm4Single::load_players(const QString &sex)
{
    players_->set_texts(indexed_players(file_, sex));
    player_count_->setNum(players_->count());
    players_filter_->setText(sex.isEmpty() ? "mf" : sex.left(1));
    players_filter_->setToolTip((sex.isEmpty() ? "male/female" : sex) + " players");
}

// The count is taken from the list after it is filled, so caption, lines and number change
// together. Selecting a player's events comes through here too, and leaves the draws alone.
void Vm4Single::load_events(const QString &caption, const std::vector<Line> &events)
{
    events_caption_->setText(caption);
    events_->set_lines(events);
    event_count_->setNum(events_->count());
}

// Also reloads the draws panel with the draws of the whole file, so init() needs no separate step
// for it.
void Vm4Single::load_all_events()
{
    load_events("all events", events_of_file(file_));
    draws_->show_draws(file_);
}

// Relies on a current event; the menu checks that before calling.
void Vm4Single::show_event_entries()
{
    results_->show_results("event entries for " + events_->text(events_->current()),
                           entrants_of_event(file_, events_->current_id()));
}

// Works without a selected event: current() is then negative, and the caption says "all events"
// instead of the event's text.
void Vm4Single::show_aliases()
{
    const int event = events_->current();
    results_->show_results("alias for " + (event < 0 ? "all events" : events_->text(event)),
                           alias_list(file_, events_->current_id()));
}

void Vm4Single::save_formatted_results()
{
    const auto write = [this](const QString &path) { return write_formatted_results(file_, path); };
    // The confirmation appears only if save_file() answers true.
    if (save_file(this, {"save as...", {"txt"}, "results.txt", "make_result_txt"}, write))
        show_done();
}

// Both ways to a draw, the draws panel and the events menu, end here. The page changes only if the
// draw could be shown.
void Vm4Single::view(const ListedDraw &draw, bool with_countries)
{
    if (draw_->view(draw, with_countries))
        tabs_->setCurrentIndex(Draw);
}
