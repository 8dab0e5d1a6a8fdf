/*
 * Shows three linked lists of a stored entries file: players, events and entries. init picks the
 * tables and fills the first two lists; after that a click on a player loads his events, and a
 * click on an event loads its entries. Nothing is cached but the lines: commands read the chosen
 * player anew from the tables by the id of his line. Withdrawing is the one command here that
 * changes the tables, and it takes the lists along by hand.
 */
#include "online/browser/peek_browse.h"

#include "core/entered.h"
#include "core/names.h"
#include "core/program.h"
#include "interchange/entries_texts.h"
#include "interchange/events_file.h"
#include "interchange/namesakes.h"
#include "interchange/player_extracts.h"
#include "interchange/player_files.h"
#include "online/browser/browsed_entries.h"
#include "online/browser/forgot_password.h"
#include "online/browser/peek_browse_messages.h"
#include "online/browser/withdrawal.h"
#include "online/wait_for_service.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/geometry.h"
#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "shell/notices.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

#include <QBoxLayout>
#include <QFileInfo>

// The service withdraws him online only; who still stands in the tournament's entries would be drawn.
static QString left_in_open_tournament(const Player &player)
{
    // An empty text means there is nothing to warn of, so the caller can append the answer
    // unchecked.
    if (!program().tournament_open())
        return {};
    // The open tournament may hold him under another name than the entries file; that name is what
    // its events are searched for.
    const QString name = name_in_tournament(program().db, player);
    if (!is_in_event(program().db, name))
        return {};
    // Starts with a line break because it follows another message. The "as" part appears when the
    // two names differ, so the director knows whom to look for.
    return "\r\n" +
           single_blanks("but is still entered in the open tournament " + program().tournament_name) +
           (same_name(name, player.player) ? QString() : " as " + name) + ": remove the entries there too";
}

PeekBrowse::PeekBrowse(QWidget *caller)
    : Dialog("peek_browse", "Peek/Browse", caller),
      tournament_(make_label("Label12", {}, this)),
      data_(make_label("Label11", {}, this)),
      menu_(new CommandMenu("Combo1", "select...", this)),
      male_(make_filter("Label8", "m", "male players", true)),
      female_(make_filter("Label9", "f", "female players", true)),
      by_time_(make_filter("Label10", "ot", "order by time entered", false)),
      players_(new BrowsedList({"List1", "Label1", "Label4", "Command5"}, "players", this)),
      events_(new BrowsedList({"List2", "Label2", "Label5", "Command3"}, "events", this)),
      entrants_(new BrowsedList({"List3", "Label3", "Label6", "Command4"}, "entries for", this))
{
    // A double click opens the details of the current player; a single click changes the events
    // list and leaves the entries list as it is.
    on(players_->list(), &LineList::line_clicked, this, [this] { show_events_of_player(); });
    on(players_->list(), &LineList::line_double_clicked, this, [this] { player_details(); });
    on(events_->list(), &LineList::line_clicked, this, [this] { show_entries_of_event(); });
    show_lists_on_right_click();

    auto *all_events =
        make_small_button("Command1", "all events", "load all events", this, [this] { load_all_events(); });
    auto *content = new QVBoxLayout;
    for (QLabel *head : {tournament_, data_}) {
        // Keeps a long tournament or file name from forcing the window wider.
        head->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Preferred); // the tip has a long one whole
        content->addWidget(head);
    }
    content->addWidget(make_label("Label7", "operations", this));
    content->addLayout(make_commands_row());
    content->addWidget(players_, 1);
    content->addWidget(events_, 1);
    content->addWidget(all_events, 0, Qt::AlignLeft);
    content->addWidget(entrants_, 1);
    lay_out(content, {make_button("Command2", "close", this, [this] { close(); })});
    resize(pixels(6210), pixels(8400));
}

Switch *PeekBrowse::make_filter(const char *name, const QString &caption, const QString &tip, bool is_on)
{
    auto *filter = new Switch(name, caption, Switch::Look::Filter, this);
    filter->setToolTip(tip);
    filter->setMinimumWidth(24);
    // Set before the signal is connected: a load must not start from here, as neither the lists
    // nor entries_ exist yet.
    filter->set_on(is_on);
    on(filter, &Switch::switched, this, [this] { load_players(); });
    return filter;
}

QLayout *PeekBrowse::make_commands_row()
{
    auto *row = new QHBoxLayout;
    row->addWidget(menu_);
    for (Switch *filter : {male_, female_, by_time_})
        row->addWidget(filter);
    row->addStretch();
    return row;
}

void PeekBrowse::show_lists_on_right_click()
{
    const auto selected_text = [](const LineList *list) {
        // A current line below 0 means that none is chosen.
        return list->current() < 0 ? QString() : list->text(list->current());
    };
    show_lines_on_right_click(players_->list(), [] {
        return ListTexts{"players", "peekplayers.txt", "players"};
    });
    show_lines_on_right_click(events_->list(), [this, selected_text] {
        // The events list has two contents. With no player chosen it holds all events, else those
        // of the player, and caption and file name follow that. This relies on load_all_events
        // taking the choice away.
        if (players_->list()->current() < 0)
            return ListTexts{"events", "events.txt", "events"};
        const QString caption = "events for " + selected_text(players_->list());
        return ListTexts{caption, "playerevents.txt", caption};
    });
    show_lines_on_right_click(entrants_->list(), [this, selected_text] {
        const QString caption = "entries for " + selected_text(events_->list());
        return ListTexts{caption, "entries.txt", caption};
    });
}

bool PeekBrowse::init(Source source, const QString &path)
{
    const bool is_file = source == Source::File;
    setWindowTitle(is_file ? "browse" : "peek");
    // Comes before the steps below, which all read from entries_ or add commands that will.
    entries_.emplace(is_file ? opened_entries(program().peek_db) : peeked_entries(program().peek_db));
    show_origin(source, path);
    add_commands(source);
    load_players();
    // Must follow load_players, which empties the events list.
    load_all_events();
    return true;
}

void PeekBrowse::show_origin(Source source, const QString &path)
{
    const auto file = read_browsed_file(*entries_);
    // For the last download, and when the tables have no info row, both labels stay empty.
    if (source == Source::LastDownload || !file)
        return;
    tournament_->setText(file->tname);
    tournament_->setToolTip(plain_tip(file->tname));
    if (source == Source::File) {
        // The label has the name without its folders: for "lists/may/club.txt" it shows
        // "club.txt", and the tip has the path.
        data_->setText(QFileInfo(path).fileName());
        data_->setToolTip(plain_tip(path));
    } else {
        data_->setText("data downloaded @ " + file->timestamp);
    }
}

void PeekBrowse::add_commands(Source source)
{
    if (source == Source::NewDownload) // later the service may know other entries
        menu_->add_command("withdraw player", [this] { withdraw(); });
    menu_->add_command("forgot password", [this] { iforgot_password(); });
    menu_->add_command("player details", [this] { player_details(); });
    add_exports();
    menu_->add_command("browse messages", [this] { show_dialog<PeekBrowseMessages>(*entries_); });
}

void PeekBrowse::add_exports()
{
    const auto add = [this](const QString &text, const SaveRequest &request, auto lines) {
        // Text, request and function are captured by value because the command runs long after
        // add_exports has returned. The lines are made from the tables at that moment, not when
        // the menu is built.
        menu_->add_command(text, [=, this] { save_lines(this, request, [&] { return lines(*entries_); }); });
    };
    // One command for each format; the name of the format serves as menu text, file type and
    // extension alike.
    for (const PlayerFormat &format : {whole_players, player_names})
        add("export players " + format.name + " format",
            {"export player data (" + format.name + ")", {format.name}, "players." + format.name, {}},
            [format](const Records &entries) { return player_file(entries, format); });
    for (const PlayerExtract &list : player_extracts)
        add(list.name, {"export player data", {"txt"}, list.name + ".txt", {}},
            [list](const Records &entries) { return player_extract(entries, list); });
    add("export entries (expanded)", {"export entries", {"txt"}, "entries_breakdown_expanded.txt", {}},
        expanded_entries);
    menu_->add_command("export entries (brief)", [this] { export_brief_entries(); });
    add("export events", {"export events", {"vm3"}, "events", {}},
        [](const Records &entries) { return events_file(entries); });
}

void PeekBrowse::export_brief_entries()
{
    // Made before save_lines, unlike the other exports, because the result decides whether the
    // director is asked for a file at all.
    const QStringList lines =
        brief_entries(*entries_, "players (event id's they are entered into,r=raw doubles)");
    if (!lines.isEmpty()) // without events there is no file
        save_lines(this, {"export entries", {"txt"}, "entries_breakdown_brief.txt", {}},
                   [&] { return lines; });
}

// Also runs at each switch of a filter. The new list may lack the player whose events were shown,
// so both lower lists are emptied with it.
void PeekBrowse::load_players()
{
    const BusyPointer busy;
    players_->show_lines(browsed_players(*entries_, {male_->is_on(), female_->is_on(), by_time_->is_on()}));
    events_->show_lines({});
    entrants_->show_lines({});
}

void PeekBrowse::load_all_events()
{
    const BusyPointer busy;
    events_->show_lines(browsed_events(*entries_), "all events");
    // Without a chosen player the events list counts as "all events" for the right click, and
    // commands for a player do nothing until one is clicked.
    players_->list()->select_quietly(-1);
}

void PeekBrowse::show_events_of_player()
{
    const BusyPointer busy;
    const LineList *players = players_->list();
    // These lines carry the eid, as those of all events do, so a click on either kind leads to the
    // entries in the same way.
    events_->show_lines(events_of_browsed_player(*entries_, players->current_id()),
                        "events for " + players->text(players->current()));
}

void PeekBrowse::show_entries_of_event()
{
    const BusyPointer busy;
    // If the tables have no such event, the entries list keeps what it showed.
    if (const auto event = read_browsed_event(*entries_, events_->list()->current_id()))
        entrants_->show_lines(event->entries, "entries for: " + event->eventname);
}

// Empty when no line is chosen or the tables no longer have his pid; the callers then do nothing.
std::optional<Player> PeekBrowse::chosen_player() const
{
    const LineList *players = players_->list();
    return players->current() < 0 ? std::nullopt : read_player(*entries_, players->current_id());
}

void PeekBrowse::player_details()
{
    if (const auto player = chosen_player())
        show_dialog<PlayersFsSmall>(std::vector<Line>{{player->player, player->pid}}, *entries_, 0);
}

void PeekBrowse::iforgot_password()
{
    if (const auto player = chosen_player())
        show_dialog<ForgotPassword>(login_details(program().config, *player));
}

void PeekBrowse::withdraw()
{
    // A copy taken before the withdrawal, which deletes his row: the messages below still need his
    // name.
    const auto player = chosen_player();
    if (!player)
        return;
    // Any value of sex but "male" gives "she".
    const QString pronoun = same_name(player->sex, "male") ? "he" : "she";
    if (!confirm("This will withdraw " + player->player + " from ALL events " + pronoun +
                 " is entered into in this tournament.Continue?"))
        return;
    const auto withdrawal = wait_for_service([&] { return withdraw_online(program(), *player); });
    // Without an answer the lists stay as they are.
    if (!withdrawal)
        return;

    // The tables have already lost him, so the line goes without a reload, and the filters and the
    // order of the others stay untouched.
    players_->remove_line(players_->list()->current());
    events_->show_lines({});
    entrants_->show_lines({});
    // Choosing needs a line to be left; the withdrawn player may have been the last one.
    if (players_->list()->count() > 0)
        players_->list()->choose(0);
    // Both outcomes reach this point, as the local rows are gone either way. The warning about the
    // open tournament is added to both.
    show_message((withdrawal->was_entered
                      ? player->player + " has been withdrawn from the tournament"
                      : "no entry was found for " + player->player +
                            " was found online,player may have withdrawn themselves already") +
                 left_in_open_tournament(*player));
}
