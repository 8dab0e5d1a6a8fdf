/*
 * The page that sets the tournament's own events beside those online and runs the commands on the
 * service. What it shows comes from local tables: `prepare` fills it without asking the service,
 * and a command that changes something online loads the affected parts again afterwards. Requests
 * to the service go through `ask`, which shows progress in a label and gives no value if the
 * request did not succeed; the commands then stop. Downloads end in a file path, which is kept,
 * loaded or peeked at.
 */
#include "online/online_tab.h"

#include "core/text.h"
#include "events/event_errors.h"
#include "events/event_filter.h"
#include "interchange/load_entries.h"
#include "online/browser/browse_commands.h"
#include "online/entries_commands.h"
#include "online/entries_files.h"
#include "online/online_events.h"
#include "online/online_state.h"
#include "online/service_page.h"
#include "online/state_label.h"
#include "online/wait_for_service.h"
#include "platform/controls/make.h"
#include "platform/controls/running_count.h"
#include "platform/message_box.h"
#include "shell/clear_tournament.h"
#include "shell/menu_items.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>

OnlineTab::OnlineTab(QWidget *parent)
    : FeatureWindow(parent),
      local_events_(new LineList("List6", this)),
      online_events_(new LineList("List7", this)),
      local_count_(make_label("Label9x", {}, this)),
      online_count_(make_label("Label10", {}, this)),
      events_menu_(new CommandMenu("Combo8", "select...", this)),
      entries_menu_(new CommandMenu("Combo1", "select...", this)),
      events_status_(make_label("Label12", {}, this)),
      entries_status_(make_label("Label2", {}, this)),
      entries_state_(new StateLabel("Label8", this)),
      withdrawals_state_(new StateLabel("Label14", this)),
      files_(new EntriesFiles(this))
{
    // The controls exist by now, made in the initialiser list; the commands and the layout only
    // use them.
    add_entries_commands();
    add_events_commands();
    arrange();

    show_lines_on_right_click(local_events_, [] { return ListTexts{"events", "events.txt", "events"}; });
    show_lines_on_right_click(online_events_, [] {
        return ListTexts{"event online", "events_online.txt", "event online"};
    });
    on(online_events_, &LineList::double_clicked_anywhere, this, [this] {
        const int event = online_events_->current();
        // A double click anywhere in the list is reported, also with no line chosen, and then the
        // index is negative.
        if (event < 0)
            return show_message("Select an event on the top");
        open_service_page("get_event_entries", {{"event", online_events_->text(event)},
                                                {"os", program().os},
                                                {"app_id", program().app_version}});
    });

    // Keeps the local list up to date while the page is open. The online list is left alone, as a
    // local change does not alter what is published.
    on(&program().changes, &Changes::events_changed, this, [this] { load_local_events(); });
}

void OnlineTab::prepare()
{
    files_->refresh();
    load_local_events();
    load_online_events();
    show_online_state();
}

// --- the page ---------------------------------------------------------------------------------------------

static QLayout *column_of(QLabel *title, QLabel *count, LineList *events, CommandMenu *menu)
{
    // The layouts are made without a parent; each is owned by the layout it is added to, the outer
    // one by the columns in `arrange`.
    auto *heading = new QHBoxLayout;
    heading->addWidget(title, 1);
    heading->addWidget(count);
    auto *column = new QVBoxLayout;
    column->addLayout(heading);
    column->addWidget(events, 1);
    column->addWidget(menu, 0, Qt::AlignLeft);
    return column;
}

void OnlineTab::arrange()
{
    auto *state = new QHBoxLayout;
    state->addWidget(make_label("Label7", "online entries", this));
    state->addWidget(entries_state_);
    state->addSpacing(12);
    state->addWidget(make_label("Label13", "online withdrawals", this));
    state->addWidget(withdrawals_state_);
    state->addSpacing(12);
    state->addWidget(make_button("Command5", "refresh", this, [this] { refresh_state(); }));
    state->addStretch();

    constexpr int gap = 12; // else a count belongs to the next heading: "3 events online"
    auto *columns = new QHBoxLayout;
    // The columns share the width 3 to 3 to 4. The progress row below uses 3 and 7, the 7 being
    // the 3 and 4 of the last two columns, so these numbers have to change together.
    columns->addLayout(
        column_of(make_label("Label5", "local events", this), local_count_, local_events_, events_menu_), 3);
    columns->addSpacing(gap);
    columns->addLayout(
        column_of(make_label("Label6", "events online", this), online_count_, online_events_, entries_menu_),
        3);
    columns->addSpacing(gap);
    columns->addWidget(files_, 4);
    auto *progress = new QHBoxLayout; // each below its menu
    progress->addWidget(events_status_, 3);
    progress->addSpacing(gap);
    progress->addWidget(entries_status_, 7);

    auto *rows = new QVBoxLayout(this);
    // The middle row alone has a stretch, so extra height goes to the lists and not to the state
    // or progress rows.
    rows->addLayout(state);
    rows->addLayout(columns, 1);
    rows->addLayout(progress);
}

void OnlineTab::add_entries_commands()
{
    // The command keeps the bare pointer and uses it when it is chosen, long after this function
    // has ended. That works with string literals, which last as long as the program; a temporary
    // text's characters would not.
    const auto add_page = [this](const QString &text, const char *idx) {
        entries_menu_->add_command(text, [idx] { open_service_page(idx); });
    };
    // The same holds for `tp`, which becomes a `QString` only when the command runs. Its wording
    // matters: `set_online_state` finds out from it what to open or close.
    const auto add_state = [this](const QString &text, const char *tp) {
        entries_menu_->add_command(text, [this, tp] { set_state(tp); });
    };
    entries_menu_->add_command("get selected event entries", [this] { show_event_entries(); });
    add_page("players", "players");
    entries_menu_->add_command("clear players and entries", [this] { clear_players_and_entries(); });
    entries_menu_->add_command("peek entries", [] { show_peeked_entries(); });
    entries_menu_->add_command("peek entries refresh data", [this] { download_and_peek(); });
    entries_menu_->add_command("download entries don't load", [this] { download_and_keep(); });
    entries_menu_->add_command("download entries load", [this] { download_and_load(); });
    entries_menu_->add_command("refresh event list", [this] { refresh_events(); });
    entries_menu_->add_command("refresh ew state", [this] { refresh_state(); });
    add_page("view enter page", "enter1_enterpage");
    add_page("view withdraw page", "withdraw1_login_page");
    add_state("open entries", "openentries");
    add_state("close entries", "closeentries");
    add_state("open withdrawals", "openwithdrawals");
    add_state("close withdrawals", "closewithdrawals");
    add_state("open entries/withdrawals", "openentries_withdrawals");
    add_state("close entries/withdrawals", "closeentries_withdrawals");
    add_page("entries", "entries");
    // Opens the dialog through the shell's command, whereas "links online" below opens the
    // service's page of that name.
    add_item(entries_menu_, "links", CommandId::Links);
    add_page("links online", "links");
    // Has to follow the last added command, since it takes the count at this moment; the opened
    // menu then shows all entries without scrolling.
    entries_menu_->setMaxVisibleItems(entries_menu_->count());
}

void OnlineTab::add_events_commands()
{
    events_menu_->add_command("upload events", [this] { upload_events(); });
    events_menu_->add_command("clear online events", [this] { clear_online_events(); });
    add_item(events_menu_, "tournament", CommandId::Details);
    events_menu_->add_command("event error check", [this] { show_event_errors(this); });
}

// --- what it shows ----------------------------------------------------------------------------------------

void OnlineTab::load_local_events()
{
    // The count is read from the list after it is filled, so it matches what is shown.
    // `upload_events` also uses this list to see whether there is anything to send.
    local_events_->reload(filtered_events(program().db, every_event, DrawnMark::Hidden));
    local_count_->setNum(local_events_->count());
}

void OnlineTab::load_online_events()
{
    // Takes the list last stored for the account. After a command it must be called again to show
    // what `refresh_online_events` has written.
    online_events_->reload(online_events(program()));
    online_count_->setNum(online_events_->count());
}

void OnlineTab::show_online_state()
{
    // Reads the stored state, so `refresh_state` and `set_state` call this after the service has
    // answered.
    const OnlineState state = read_online_state(program());
    entries_state_->show_state(state.entries);
    withdrawals_state_->show_state(state.withdrawals);
}

// --- commands ---------------------------------------------------------------------------------------------

std::optional<ServiceAnswer> OnlineTab::ask(QLabel *status, const Request &request)
{
    // Lives through the whole wait, as the status function below refers to it.
    const RunningCount progress(status);
    // Both lambdas capture by reference, which is fine while the request runs inside this call; a
    // request that keeps its status function for later would point to a `progress` that is gone.
    return wait_for_service(
        [&] { return request([&](const QString &text) { progress.show_at_once(text); }); });
}

void OnlineTab::set_state(const QString &tp)
{
    // On failure the labels keep the former state, as nothing was stored. On success they are read
    // from the table and not derived from `tp`, which may name one half only.
    if (!ask(entries_status_, [&](const Status &status) { return set_online_state(program(), tp, status); }))
        return;
    show_online_state();
    show_done();
}

void OnlineTab::refresh_state()
{
    if (!ask(entries_status_, [](const Status &status) { return refresh_online_state(program(), status); }))
        return;
    show_online_state();
    show_done();
}

void OnlineTab::refresh_events()
{
    // Started from the entries menu, so its progress appears in the label below that menu.
    if (!ask(entries_status_, [](const Status &status) { return refresh_online_events(program(), status); }))
        return;
    load_online_events();
    show_done();
}

void OnlineTab::upload_events()
{
    if (!confirm("This will delete ALL online events and their entries.This is irreversible and ALL data "
                 "will be deleted,lost and removed forever. Are you sure you want to do this?"))
        return;
    // Goes by the lines in the local list. Stopping here matters because the upload replaces what
    // is online, and an empty one would have nothing to put in its place.
    if (local_events_->count() == 0)
        return show_message("no events to upload?");
    // The leading colons are needed: the member function of the same name hides the free one, and
    // without them the call would not match.
    const auto uploaded =
        ask(events_status_, [](const Status &status) { return ::upload_events(program(), status); });
    if (!uploaded)
        return;
    // The upload has read back the events and set the state to closed in the local tables, so both
    // parts of the page are loaded again.
    load_online_events();
    show_online_state();
    // The service's remark, such as a reached limit, is shown ahead of the general message, since
    // it can mean that not all events were taken.
    if (!uploaded->data.isEmpty())
        show_message(uploaded->data);
    // The text about characters lost in the names is added straight to the last line of the
    // message.
    show_message("(1) events were uploaded\r\n"
                 "(2) max events settings were cleared,reset from tournament section\r\n"
                 "(3) entries and withdrawals were set to 'CLOSED'" +
                 lost_in_event_names(program().db));
}

// The count and the state above stay as they were.
void OnlineTab::clear_online_events()
{
    if (!confirm(" This will clear the online events and entries.Are you sure you want to do this ?"))
        return;
    if (!ask(events_status_, [](const Status &status) { return ::clear_online_events(program(), status); }))
        return;
    // Emptied only after the service has agreed; until then the list still shows what is online.
    online_events_->clear();
    show_done();
}

void OnlineTab::clear_players_and_entries()
{
    if (!confirm("This will delete all ONLINE tournament data for the current tournament. This is "
                 "irreversible and ALL data will be lost and removed forever. Are you sure you want to do "
                 "this ?"))
        return;
    // Asks the service directly and changes no local table, so nothing on the page has to be
    // loaded again.
    if (ask(entries_status_, [](const Status &status) {
            return ask_for_default_account(program(), "clear_players_entries", {}, status);
        }))
        show_done();
}

void OnlineTab::show_event_entries()
{
    const int event = online_events_->current();
    if (event < 0)
        return show_message("select an event");
    // The list shows "(3)Open", but the page is asked for by name, so the number in parentheses is
    // cut off first.
    const QString name = trim_blanks(text_after_paren(online_events_->text(event)));
    open_service_page("get_event_entries", {{"event", name}});
}

// Gives the path of the archived file, or no value if the download failed. The kind decides
// whether the file's name marks it as a peek.
std::optional<QString> OnlineTab::download(Download kind)
{
    const auto file = ask(entries_status_, [kind](const Status &status) {
        const DownloadedEntries entries = download_entries(program(), kind, status);
        // Lets a download pass through `ask`, which knows only `ServiceAnswer`: the path travels
        // in the place of the data and is taken out again below.
        return ServiceAnswer{entries.refusal, entries.path};
    });
    return file ? std::optional(file->data) : std::nullopt;
}

void OnlineTab::download_and_keep()
{
    if (!download(Download::ToKeep))
        return;
    files_->refresh();
    show_done();
}

void OnlineTab::download_and_load()
{
    // Consent is asked before the download, so declining costs no wait and leaves no file in the
    // archive. `loaddatafile` does not ask again.
    if (!ok_to_clear_db(replaced_by_entries))
        return;
    const auto path = download(Download::ToKeep);
    if (!path)
        return;
    // Done before loading, because a successful load restarts the shell. If the file is refused,
    // the list already shows it.
    files_->refresh();
    loaddatafile(*path);
}

void OnlineTab::download_and_peek()
{
    const auto path = download(Download::ToPeek);
    if (!path)
        return;
    // The new file is in the archive either way; the setting only decides whether the list is read
    // again at once. With 0 the file appears at the next refresh.
    if (program().config.number("store_peek_vm5") != 0)
        files_->refresh();
    peek_entries(*path);
}
