// Every window of the program is a line in the table below. Each is opened filled, walked through by mouse
// and keyboard, and must fit the screen; with QT_FONT_DPI=144 in the environment, at 1.5 times the font size.
// VELLOMARK_PICTURES=FOLDER keeps a picture of each.
#include "register.h"

#include "doubles/resolve_doubles.h"
#include "doubles/resolve_doubles_search.h"
#include "draw/edits/overide_country.h"
#include "draw/edits/overide_names.h"
#include "draw/edits/override_seeding.h"
#include "draw/edits/replacements.h"
#include "draw/making/seeding_patterns_an.h"
#include "draw/results/addlongscore.h"
#include "draw/results/matchnote.h"
#include "draw/sheet/draw.h"
#include "events/addnew_event.h"
#include "events/admin_events_setfilter.h"
#include "events/players_filter_addtoevent.h"
#include "online/browser/browsed_entries.h"
#include "online/browser/entries_sample.h"
#include "online/browser/forgot_password.h"
#include "online/browser/peek_browse.h"
#include "online/browser/peek_browse_messages.h"
#include "online/panel_pages.h"
#include "online/rename_file.h"
#include "payments/bills.h"
#include "payments/payments_compile.h"
#include "pictures/printing/small_steps.h"
#include "players/add_new_folder.h"
#include "players/players_filter.h"
#include "players/players_fs_addnew.h"
#include "players/select_country.h"
#include "schedule/days/autoschedule_frm.h"
#include "schedule/days/distributeload.h"
#include "schedule/days/set_court_name.h"
#include "schedule/days/setcourt_nm_st.h"
#include "shell/file_dialogs.h"
#include "shell/search.h"
#include "shell/show_file_path.h"
#include "shell/text_viewer.h"
#include "support/check_window.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

// One line of the table. The name does three jobs: it is the object name expected of the dialog,
// the name by which a page is found in the main window, and the last part of the test's name. It
// must therefore be unique and made of letters, digits and underscores only.
struct Window {
    const char *name; // of the dialog, or of the main window's page
    std::function<void()> open;
    std::vector<const char *> typed_in_turn = {}; // two boxes, with a Tab between them
    std::vector<const char *> typed_anew = {};    // boxes whose text the first click selects
};

// GoogleTest finds this function through the namespace of Window, so it has to stay beside the
// type. Without it a failing test would show the bytes of the struct instead of the window's name.
void PrintTo(const Window &window, std::ostream *out)
{
    *out << window.name;
}

// The ids that fill_tournament() gives to the first player, event and match it adds. Whoever
// changes the order there has to keep these three in step.
constexpr qint64 player = 1, event = 1, match = 1;
// The day is also the one that fill_tournament() enters in scheduledays and that show_documents()
// chooses.
const DayCourt court{"fri05oct07", 1};
const SaveRequest text_file{"save", {"txt"}, "players", {}};
const OpenRequest tournament_file{"open", {"vmd"}, {}};
// Long enough to strain every label and column it is shown in. It has exactly one space, because
// fill_tournament() splits it there into first name and surname.
const QString long_name = "Konstantina Papadopoulou-Christodoulou";

// Wraps a command so that it runs later. The table is built before main(), when no test has set up
// a shell, so shell() may be called only inside the lambda. The id and the record are captured by
// value because the parameters are gone by then.
std::function<void()> command(CommandId id, qint64 record = 0)
{
    return [id, record] { shell().run_command(id, record); };
}

QWidget *caller()
{
    return shell().main_window();
}

// The draw of the event is loaded first, then its page is shown, and only then can "do draw" be
// chosen in the page's box.
void show_new_draw()
{
    shell().run_command(CommandId::DrawLoad, event);
    shell().ishow(Feature::Draw);
    choose(find<QComboBox>(shell().window(Feature::Draw), "Combo1"), "do draw");
}

void show_matches()
{
    shell().ishow(Feature::Schedule);
    click(shell().window(Feature::Schedule), "Command3");
}

// Makes the draw and hands out its view for the dialogs that work on one. The cast gives null for
// a view of another kind, so the event used here has to be a knockout.
KnockoutView &new_draw()
{
    show_new_draw();
    return *qobject_cast<KnockoutView *>(draw_window().view());
}

// The search needs a ResolveDoubles to work on, which is built but not shown here. It is a local
// object, so it lives only until search_raw_entries() returns.
void search_in_doubles()
{
    ResolveDoubles searched(caller());
    search_raw_entries(searched);
}

// Goes through the steps of the assistant in order. QPushButton::click() does nothing on a
// disabled button, so a step that has not been made ready would be skipped silently.
void show_assistant()
{
    shell().ishow(Feature::Assistant);
    QWidget *page = shell().window(Feature::Assistant);
    click(page, "Label57");
    find<QPushButton>(page, "Command3")->click();
    find<QPushButton>(page, "Command33")->click();
}

void show_payments()
{
    program().db.run("update events set fee=12.5");
    compile_bills(program().db, 1);
    shell().ishow(Feature::Payments);
    QWidget *page = shell().window(Feature::Payments);
    click(page, "Command4");
    click_line(find<LineList>(page, "List1"), 0);
}

// The day is chosen first, and then each of the four buttons is pressed for it in turn.
void show_documents()
{
    shell().ishow(Feature::Documents);
    QWidget *page = shell().window(Feature::Documents);
    choose(find<QComboBox>(page, "Combo1"), court.day);
    for (const char *make : {"Command1", "Command14", "Command6", "Command2"})
        find<QPushButton>(page, make)->click();
}

// Adds a player with the long name to the sample entries and stores them all in the peek database
// before the dialog opens, so that it has something to list.
void show_downloaded_entries()
{
    const QString entries = entries_sample.join("\r\n") + entries_player(4, long_name, "f", long_name);
    EXPECT_TRUE(store_browsed_entries(peeked_entries(program().peek_db), entries));
    show_dialog<PeekBrowse>(PeekBrowse::Source::NewDownload, QString());
}

// The lines are of two sorts that look alike here: some open a dialog, others only turn the main
// window to a page. The test finds out which it was after calling open. Lambdas that capture
// nothing read the constants above when they run, not while the table is built.
const Window every_window[] = {
    {"mainform", [] { shell().ishow(Feature::Overview); }},
    {"controlpanel", command(CommandId::Panel)},
    {"controlpanel_addaccount", [] { add_new_accounts(caller(), [](qint64) {}); }},
    {"clear_tournament_data", command(CommandId::Clear)},
    {"searchform", [] { search(caller(), *find<LineList>(caller(), "players")); }},
    {"notepad2", [] { view_lines(caller(), QStringList{long_name}, "players", "players.txt"); }},
    {"show_file_path", [] { show_file_path(caller(), program().current_db_path); }},
    {"small_steps", [] { choose_small_step(caller(), 10, [](int) {}); }},
    {"igeneric_save_as", [] { FileDialogs().save_as(caller(), text_file); }},
    {"igeneric_open_file", [] { FileDialogs().open(caller(), tournament_file); }},
    {"rename", [] { rename_entries_file(caller(), "/", "entries", ".vm5", [] {}); }},

    {"players_players", command(CommandId::Players, player)},
    {"players_fs_addnew", [] { show_dialog<PlayersFsAddnew>(); }},
    {"players_fs_small", command(CommandId::PlayersDetails, player)},
    {"players_delete", command(CommandId::PlayersDelete)},
    {"players_folders", command(CommandId::Folders)},
    {"players_folders_assign", command(CommandId::PlayersAssign)},
    {"players_filter", [] { ask_player_filter(caller(), {}); }},
    {"addnew_folder", [] { add_new_folders(caller(), [] {}); }},
    {"select_country", [] { select_country(caller()); }},

    {"admin_events", command(CommandId::Events, event)},
    {"admin_events_manage", command(CommandId::EventsManage)},
    {"addnew_event", [] { add_new_events(caller(), [](const Event &) {}); }, {}, {"text2"}},
    {"admin_events_setfilter", [] { ask_event_filter(caller(), {}); }},
    {"addtoevent", command(CommandId::AddToEvent)},
    {"players_filter_addtoevent", [] { ask_player_traits(caller(), {}); }},
    {"resolve_doubles", command(CommandId::Doubles, event)},
    {"resolve_doubles_search", search_in_doubles},

    {"draw", show_new_draw},
    {"drawconfig", command(CommandId::DrawConfig, event), {"Text1", "Text2"}, {"Text1"}},
    {"force_draw_new", command(CommandId::DrawForceConfig, event)},
    {"seeding_patterns", command(CommandId::Patterns)},
    {"seeding_patterns_an", [] { add_seeding_patterns(caller(), 32, [] {}); }},

    {"draw_search", command(CommandId::DrawSearch)},
    {"replacements", [] { choose_reserve(new_draw(), 1); }},
    {"overide_names", [] { ask_short_names(new_draw(), 1); }},
    {"overidecountry_singles", [] { ask_country(caller(), "ger"); }},
    {"overidecountry_doubles", [] { ask_countries_of_pair(caller(), "ger/fra"); }},
    {"override_seeding", [] { ask_seeding(caller(), "1"); }},

    {"addresult", command(CommandId::AddResults, match), {}, {"Text1"}},
    {"addlongscore",
     [] {
         // Both sides get the long name, so the score dialog is tried at its widest.
         edit_scores(caller(), {long_name, long_name, Half::Top, "6-1", ""}, {});
     },
     {"Text1", "text2"}},
    {"matchnote", [] { show_dialog<MatchNote>(match); }},

    {"print_save_draws", [] { shell().ishow(Feature::Prints); }},
    {"load_draw_gif", command(CommandId::GifLoad)},
    {"print_setup_new", command(CommandId::PrintConfig)},

    {"payments", show_payments, {}, {"Text3"}},
    {"payments_compile", [] { choose_payment_criterion(caller(), 1); }},
    {"vm4_single", command(CommandId::Vm4Single)},
    {"vm4_multiple", command(CommandId::Vm4Multiple)},

    {"schedule", show_matches},
    {"assistant_new", show_assistant},
    {"setdatescourts_new", command(CommandId::Days), {}, {"Text1"}},
    {"setcourt_nm_st", [] { set_court_starttime(caller(), court, "nb 09:30"); }},
    {"set_court_name", [] { set_court_name(caller(), court, "centre court"); }},
    {"autoschedule_frm", [] { auto_schedule(caller(), {1}); }, {}, {"Text5"}},
    {"distributeload", [] { distribute_load(caller(), {.sids = {1}, .day = court.day, .day_idx = 1}); }},

    {"idocuments", show_documents},
    {"config_admin", [] { shell().ishow(Feature::BackOffice); }},

    {"peek_browse", show_downloaded_entries},
    {"peek_browse_messages", [] { show_dialog<PeekBrowseMessages>(peeked_entries(program().peek_db)); }},
    {"forgot_password", [] { show_dialog<ForgotPassword>("name: " + long_name); }},
    {"links", command(CommandId::Links)},
    {"sc_tdetails", command(CommandId::Details), {"dates", "currencycode"}},

    {"import_exports", command(CommandId::ImportExports)},
    {"players_import_export", command(CommandId::PlayersFiles)},
};

// Sets up a whole program with a filled tournament anew for each line of the table, so what one
// window changes is not seen by the next.
struct EveryWindow : testing::TestWithParam<Window>, TestShell {
    EveryWindow() : TestShell(register_all_windows)
    {
        // Fills everything in one transaction. The rows are written by plain SQL, past the parts
        // of the program that would report a change, so the three signals are emitted by hand
        // afterwards, when the data is complete.
        db.transaction([this] { fill_tournament(); });
        emit program().changes.players_changed();
        emit program().changes.events_changed();
        emit program().changes.days_changed();
    }

    // Gives the windows enough to show: 61 players, 20 entries, a match with a following one, and
    // a day with 12 courts. The event and the long-named player come first, so that they get the
    // id 1 used by the constants above.
    void fill_tournament()
    {
        const QStringList names = long_name.split(' ');
        db.run("insert into folders (fid, nm) values (1, ?)", {long_name});
        add_event("ladies singles of the open championships", "singles", "female");
        add_player(names[0], names[1], "female", 1);
        add_entry(event, long_name);
        // Adds 60 players but enters only numbers 1 to 19, which makes 20 entries together with
        // the long name. The other 40 remain free for the windows that choose players to add.
        for (int number = 1; number <= 60; ++number) {
            const QString first_name = QString("Ann%1").arg(number);
            add_player(first_name, names[1], "female");
            if (number < 20)
                add_entry(event, first_name + " " + names[1]);
        }
        // A match whose following one is played, too.
        db.insert("schedule", {{"sid", match},
                               {"drawtype", "ko"},
                               {"mw_ptr", "2.1"},
                               {"p1", long_name},
                               {"mtttt", long_name},
                               {"mbttt", names[1]},
                               {"mwttt", long_name}});
        // Its mt is the "2.1" that the first match names in mw_ptr, which makes it the following
        // match, and its winner makes it a played one.
        db.insert("schedule", {{"sid", 2}, {"mt", "2.1"}, {"mwttt", long_name}});
        db.run("insert into scheduledays (idx, sdate) values (1, ?)", {court.day});
        for (int cid = 1; cid <= 12; ++cid)
            db.run("insert into scheduledays_courts (sdate, idx, cid) values (?, 1, ?)", {court.day, cid});
    }
};

// Checks that Tab leads from the first box to the last one named. An empty list has to return
// early, since front() and back() need an element.
void check_typing_on(QWidget *window, const std::vector<const char *> &boxes)
{
    if (boxes.empty())
        return;
    auto *first = find<TextBox>(window, boxes.front());
    first->setFocus();
    QTest::keyClick(first, Qt::Key_Tab);
    // Asks the window for its focus widget and not the application, because this answer holds even
    // if the window is not the active one.
    EXPECT_EQ(window->focusWidget(), find<TextBox>(window, boxes.back()));
}

// Checks that the first click into a box selects its text. With "12" in the box, typing 5 after
// the click must leave "5"; if nothing were selected, the 5 would be added to the old digits.
void check_typing_anew(QWidget *window, const std::vector<const char *> &boxes)
{
    for (const char *name : boxes) {
        auto *box = find<TextBox>(window, name);
        box->set_value("12");
        click(box);
        QTest::keyClicks(box, "5");
        EXPECT_EQ(box->value(), "5") << name;
    }
}

} // namespace

// Works for dialogs and pages alike. The callback checks a window that opens by itself; if none
// did, the page of that name must be visible in the main window and is checked there.
TEST_P(EveryWindow, FitsTheScreenAndIsWorkedByMouseAndKeyboard)
{
    const QString name = GetParam().name;
    bool opened = false;
    // Must be set up before open is called, because a dialog can hold that call until it is
    // closed. The callback may use the locals by reference, as they live until the test ends.
    when_window_opens([&](QWidget *window) {
        opened = true;
        EXPECT_EQ(window->objectName(), name);
        check_typing_on(window, GetParam().typed_in_turn);
        check_window(window, name);
        // Comes after check_window(), because it overwrites the boxes and the window should be
        // looked at as it was filled.
        check_typing_anew(window, GetParam().typed_anew);
    });
    GetParam().open();
    if (opened)
        return;
    QWidget *main = shell().main_window();
    // Has to be an assertion that ends the test: without a visible page there is nothing for the
    // checks below to work on.
    ASSERT_TRUE(find<QWidget>(main, GetParam().name)->isVisible());
    check_window(main, name);
    check_typing_anew(find<QWidget>(main, GetParam().name), GetParam().typed_anew);
}

// The empty first argument leaves the prefix out of the test names, and the lambda ends each one
// with the window's name instead of a number, so a single window can be picked with a test filter.
INSTANTIATE_TEST_SUITE_P(, EveryWindow, testing::ValuesIn(every_window),
                         [](const auto &line) { return std::string(line.param.name); });
