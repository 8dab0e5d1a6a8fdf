/*
 * Loads entries files through the menu bar while a new draw is on show. A cancelled question and a
 * broken file have to leave the tournament and the draw alone; a good file replaces the tournament
 * and sets the program back to its start. load() writes the lines to a file whose path the
 * scripted dialog then hands over.
 */
#include "draw/register.h"
#include "online/register.h"
#include "platform/text_files.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

struct EntriesCommandsTest : testing::Test, TestShell {
    ScriptedFileDialogs files;

    EntriesCommandsTest()
        : TestShell([](Shell &shell) {
              register_draw(shell);
              register_online(shell);
          })
    {
        const qint64 eid = add_event("Open");
        for (const char *player : {"Ann Lee", "Bo Ek", "Al Day"})
            add_entry(eid, player);
        // The rows went straight into the database, so the windows learn of the event through this
        // signal.
        emit program().changes.events_changed();
    }

    void load(const QStringList &lines)
    {
        const QString entries = folder.filePath("entries.vm5");
        ASSERT_TRUE(listbox_to_file(lines, entries));
        files.paths = {entries};
        choose_from_menu_bar(running.main_window(), "tournament", "load entries (vm5) file");
    }
};

TEST_F(EntriesCommandsTest, StartIntoLoadedEntriesAndLeaveAnUnsavedDrawAloneOtherwise)
{
    QWidget *draw = shell().window(Feature::Draw);
    choose(find<QComboBox>(draw, "Combo2"), "(1)Open");
    choose(find<QComboBox>(draw, "Combo1"), "do draw");
    messages.take();

    // An amount of 0 is no payment, so these three players make 2 payments.
    db.run("insert into players (pid, player, amount_player_has_paid)"
           " values (1, 'Ann Lee', 20), (2, 'Bo Ek', 0), (3, 'Al Day', 20)");
    load({"Spring Open^%^"}); // the question is answered by Cancel
    EXPECT_EQ(messages.take(),
              QStringList("This will clear the current tournament file with 3 players, 1 event, 3 entries, "
                          "2 payments.Are you sure you want to do this ?"));
    // The question comes before the file dialog, which therefore was not opened.
    EXPECT_TRUE(files.titles.isEmpty());
    messages.answers = {QMessageBox::Yes, QMessageBox::Yes};
    load({"Spring Open^%^", "x^Open^m^e^12^singles^'^"});
    EXPECT_EQ(messages.take().last(), "invalid vm5 file,no data loaded\n"
                                      "record 2, event \"Open\": the event's id cannot be \"x\"");
    program().request_counter = 5; // a new start sets it back
    // Lets queued work run, since a new start could be waiting in it. The counter is still 5
    // afterwards, so there was none.
    QTest::qWait(0);
    EXPECT_TRUE(program().shown_draw.is_shown);
    EXPECT_EQ(program().request_counter, 5);

    // Both players are called Ben Ek, so the second becomes Ben Ek 2. The entry belongs to neither
    // of them and is left out.
    load({"Spring Open^%^", "3^1^^^^\\^", "t^z^1^Ben^Ek^/^t^z^2^Ben^Ek^/^"});
    EXPECT_TRUE(QTest::qWaitFor([] { return program().request_counter == 0; }));
    EXPECT_EQ(program().tournament_name, "Spring Open");
    EXPECT_EQ(messages.take().mid(1),
              (QStringList{"the tournament is now called Spring Open",
                           "1 entries left out,player not found", // after the question
                           "1 players or teams had the name of another one and are now called:\nBen Ek 2"}));
}

} // namespace
