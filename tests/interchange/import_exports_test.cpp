/*
 * Drives the import and export window, and the event manager's own import and export, through a
 * whole shell with scripted file dialogs and message boxes. Each test queues paths and answers,
 * clicks a line, then reads the messages shown, the files written or the database. Steps are
 * registered before the command that opens their window, because they run once it appears. Paths
 * and answers are used up in order, so a test must queue them in the order the code asks.
 */
#include "interchange/import_exports.h"

#include "draw/register.h"
#include "draw/saved_draws.h"
#include "draw/sheet/draw.h"
#include "draw/sheet/knockout_view.h"
#include "events/register.h"
#include "interchange/register.h"
#include "platform/text_files.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QPlainTextEdit>
#include <QSignalSpy>

namespace {

struct ImportExportsTest : testing::Test, TestShell {
    ScriptedFileDialogs files;

    ImportExportsTest()
        : TestShell([](Shell &shell) {
              register_draw(shell);
              register_events(shell);
              register_interchange(shell);
          })
    {
        program().config.set("on_file_save", "1");
    }

    void open(std::function<void(LineList *operations)> steps)
    {
        when_window_opens([=](QWidget *window) { steps(find<LineList>(window, "Combo1")); });
        shell().run_command(CommandId::ImportExports);
    }
    QString file(const char *name) { return folder.filePath(name); }
    // ASSERT_TRUE needs a function that returns void, and its failure leaves only put, not the
    // test that called it.
    void put(const char *name, const QStringList &lines) { ASSERT_TRUE(listbox_to_file(lines, file(name))); }
};

TEST_F(ImportExportsTest, writes_what_is_clicked_or_entered)
{
    open([&](LineList *operations) {
        ASSERT_EQ(operations->count(), 13);
        // With no entries yet, the export still creates the file, empty, and shows no message.
        files.paths = {file("brief.txt")};
        click_line(operations, 0);
        EXPECT_EQ(read_text(file("brief.txt")), "");
        EXPECT_TRUE(messages.take().isEmpty());

        add_event("Open");
        // No player is called Nobody, which is what the vm5 export reports further down.
        add_entry(1, "Nobody");
        for (int line = 0; line < 12; ++line) {
            if (line == 9) // the archive's
                continue;
            files.paths = {file("written")};
            click_line(operations, line);
            EXPECT_EQ(messages.take().last(), "ok") << line;
        }
        EXPECT_EQ(
            files.offered_names.mid(1),
            (QStringList{"entries_brief", "entries_expanded", "formatted_entries_with_resolved_doubles.txt",
                         "export_formatted_entries_with_raw_doubles).txt", "events.vm3", "players.vm1",
                         "players.vm2", "vm5_with_resolved_doubles.vm5", "vm5_with_raw_doubles.vm5",
                         "dump_schedule.txt", "results template"}));

        files.paths = {file("a.vm5"), "/nowhere/a.vm5"};
        operations->select_quietly(6);
        operations->setFocus();
        QTest::keyClick(operations, Qt::Key_Down);
        EXPECT_EQ(files.paths.size(), 2);
        QTest::keyClick(operations, Qt::Key_Return);
        EXPECT_EQ(messages.take(), (QStringList{"1 entries left out,player not found", "ok"}));
        click_line(operations, 7);
        EXPECT_EQ(messages.take(), QStringList("cannot write /nowhere/a.vm5"));
    });
}

TEST_F(ImportExportsTest, asks_before_results_are_overwritten)
{
    for (int sid = 1; sid <= 2; ++sid)
        db.insert("schedule",
                  {{"sid", sid}, {"eid", 1}, {"drawtype", "rr"}, {"mtttt", "Ann"}, {"mbttt", "Bea"}});
    // Only match 1 has a result, so only the file's first line can clear one.
    db.run("update schedule set mwttt='Ann' where sid=1");
    // The fourth field gives the winner by side: 2 makes Bea the winner, 0 means there is none.
    // The x is a line that cannot be read and counts as the one error.
    put("a.vm6", {"1,Ann,Bea,0,,,,,", "2,Ann,Bea,2,,,,,", "x"});
    const auto import = [&](LineList *operations, std::deque<QMessageBox::StandardButton> answers) {
        files.paths = {file("a.vm6")};
        messages.answers = answers;
        click_line(operations, 12);
        return messages.take();
    };
    const QString question =
        "This file clears 1 result,continue?\n\n\"No\" keeps them and imports the other lines.";
    open([&](LineList *operations) {
        // No protects the stored result of match 1 but does not stop the import: match 2 still
        // gets its winner, hence 1 record and 1 error.
        EXPECT_EQ(import(operations, {QMessageBox::No}),
                  (QStringList{question, "1 records imported,1 errors,view the errors?"}));
        EXPECT_EQ(db.text("select group_concat(mwttt) from schedule"), "Ann,Bea");
        EXPECT_TRUE(program().draw_refresh_pending);

        // The viewer opens only after the second Yes, so the check of its title has to be waiting
        // before the click.
        when_window_opens([](QWidget *viewer) { EXPECT_EQ(viewer->windowTitle(), "import results"); });
        EXPECT_EQ(import(operations, {QMessageBox::Yes, QMessageBox::Yes}),
                  (QStringList{question, "2 records imported,1 without a winner,1 errors,view the errors?"}));
        // The cleared winner is an empty text and not null, since group_concat would skip a null
        // and give "Bea" without the comma.
        EXPECT_EQ(db.text("select group_concat(mwttt) from schedule"), ",Bea");

        // The only line in the file would clear a result. After No nothing is left to import, so
        // no summary follows the question.
        put("a.vm6", {"2,Ann,Bea,0,,,,,"});
        EXPECT_EQ(import(operations, {QMessageBox::No}), QStringList(question));
        put("a.vm6", {});
        EXPECT_EQ(import(operations, {}), QStringList("no records to import?"));
        files.paths = {file("none.vm6")};
        click_line(operations, 12);
        EXPECT_EQ(messages.take(), QStringList("cannot read " + file("none.vm6")));
    });
}

TEST_F(ImportExportsTest, settles_clicks_in_the_draw_before_results_come)
{
    const Event event = *read_event(db, add_event("Open"));
    add_entry(event.eid, "Ann");
    add_entry(event.eid, "Bea");
    save_draw(db, event, *draw_type("ko")->make(db, event).draw);
    auto *window = dynamic_cast<Draw *>(shell().window(Feature::Draw));
    shell().ishow(Feature::Draw);
    window->choose_event(event.eid);
    // The view is looked up on every call, so the winner is read from whatever view the window
    // holds after an import.
    const auto view = [window] { return dynamic_cast<KnockoutView *>(window->view()); };
    const auto winner = [&] { return view()->sheet().side(2, 1).name; };
    const QStringList names = view()->sheet().names();
    // Clicking the first name puts it into round 2 without saving, which is why the import has to
    // ask first.
    QTest::mouseClick(view(), Qt::LeftButton, {}, view()->name_place(1).center());

    // The file names the second side as winner, the opposite of the click, so the checks below can
    // tell which of the two took effect.
    put("a.vm6", {db.text("select sid from schedule where mt='1.1'") + "," + names.join(',') + ",2,,,,,"});
    open([&](LineList *operations) {
        files.paths = {file("a.vm6"), file("a.vm6")};
        // Cancel gives up the import and leaves the clicked winner standing. No drops the click,
        // and the draw then shows the winner from the file.
        messages.answers = {QMessageBox::Cancel, QMessageBox::No};
        click_line(operations, 12);
        EXPECT_EQ(messages.take(), QStringList("save changes?"));
        EXPECT_EQ(winner(), names[0]);
        click_line(operations, 12);
        EXPECT_EQ(messages.take(), (QStringList{"save changes?", "1 records imported"}));
        EXPECT_EQ(winner(), names[1]);
    });
}

TEST_F(ImportExportsTest, brings_events_to_and_from_the_event_manager)
{
    QSignalSpy announced(&program().changes, &Changes::events_changed);
    // The third line repeats an event that the first has just added, so it is the one error.
    put("a.vm3", {"Open^singles^male^p^^", "Club^singles^male^p^^", "Open^singles^male^p^^"});
    when_window_opens([&](QWidget *manager) {
        auto *menu = find<CommandMenu>(manager, "Combo1");
        auto *list = find<LineList>(manager, "List2");
        choose(menu, "export events");
        EXPECT_EQ(messages.take(), QStringList("no events to export"));
        // After a refusal the menu stays on the chosen command; only the successful export at the
        // end is seen to return it to "select...".
        EXPECT_EQ(menu->currentText(), "export events");

        // The first path is for the import, the second for the last export. The export refused in
        // between, with no event selected, takes none.
        files.paths = {file("a.vm3"), file("b.vm3")};
        choose(menu, "import events");
        EXPECT_EQ(messages.take(), QStringList("2 records imported,1 errors,view the errors?"));
        EXPECT_EQ(list->texts(), (QStringList{"(1)open", "(2)club"}));
        // Two events came in, but listeners hear of the change once for the file.
        EXPECT_EQ(announced.count(), 1);

        choose(menu, "export events");
        EXPECT_EQ(messages.take(), QStringList("select at least 1 event to export"));
        click_line(list, 1);
        choose(menu, "export events");
        EXPECT_EQ(read_text(file("b.vm3")), "club^singles^male^p^0^\r\n");
        EXPECT_EQ(menu->currentText(), "select...");
    });
    shell().run_command(CommandId::EventsManage);
}

} // namespace
