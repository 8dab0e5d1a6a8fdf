/*
 * Tests the window that adds, renames and deletes player folders, along with the stored player
 * filter that refers to a folder by its position. The steps given to open run while the window is
 * up, and the checks after it read the database or the settings. Renaming goes by the line clicked
 * last, whereas deleting goes by the whole selection, and several tests depend on that difference.
 */
#include "players/folders.h"
#include "players/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLineEdit>

namespace {

struct PlayersFoldersTest : testing::Test, TestShell {
    PlayersFoldersTest() : TestShell(register_players)
    {
        for (const char *name : {"Club", "Juniors", "Guests"})
            add_folder(db, name);
    }

    void open(std::function<void(QWidget *window, LineList *list)> steps)
    {
        when_window_opens([=](QWidget *window) { steps(window, find<LineList>(window, "List4")); });
        shell().run_command(CommandId::Folders);
    }
};

TEST_F(PlayersFoldersTest, renames_the_folder_clicked_last)
{
    open([&](QWidget *window, LineList *list) {
        auto *name = find<QLineEdit>(window, "Text1");
        EXPECT_FALSE(find<QWidget>(window, "Command7")->isEnabled());

        click(window, "star"); // the list's current line is nobody's choice yet
        click(window, "Command7");
        EXPECT_EQ(messages.take(), QStringList("select folder"));

        // Two lines are selected, but the name box and the renaming follow the second, which was
        // clicked last.
        click_line(list, 0);
        click_line(list, 1, Qt::ControlModifier);
        EXPECT_EQ(name->text(), "Juniors");
        const struct {
            const char *typed, *answer;
        } refused[] = {
            {"  ", "value required"},
            {"A/B", "illegal character \"/\""},
            {"club ", "already have a folder with the name club"},
        };
        type(name, "");
        for (const auto &[typed, answer] : refused) {
            // The keys go to whatever has the focus, without a click. After a refusal that must be
            // the name box with its text selected, or the next name would be added to the refused
            // one.
            QTest::keyClicks(window->focusWidget(), typed); // at once, in place of the refused one
            click(window, "Command7");
            EXPECT_EQ(messages.take(), QStringList(answer));
        }
        EXPECT_EQ(list->texts(), (QStringList{"Club", "Juniors", "Guests"}));

        type(name, "Youth");
        click(window, "Command7");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        EXPECT_EQ(list->texts(), (QStringList{"Club", "Youth", "Guests"}));
        // The list is refilled after renaming, yet both lines must still be selected.
        EXPECT_EQ(list->selected(), (std::vector<int>{0, 1}));

        // With Check3 ticked a beep replaces the "ok". The name is still Youth, so saving a folder
        // under its own name must not count as a duplicate.
        click(window, "Check3");
        click(window, "Command7");
        EXPECT_EQ(messages.take(), QStringList());
        EXPECT_EQ(messages.beeps, 1);
    });
    EXPECT_EQ(folder_lines(db)[1].text, "Youth");
}

TEST_F(PlayersFoldersTest, deletes_empty_folders_without_a_question)
{
    // The second field is the folder's position counted from 0, so 2 means Guests. Once the two
    // folders before it are gone, Guests is at 0 and the filter must say so.
    program().config.set("players_delete_filter", "3^2^1^0^1^1^1^1^0^");
    open([&](QWidget *window, LineList *list) {
        // The second click undoes the first. A line was clicked last, but none is selected, so
        // there is nothing to delete.
        click_line(list, 1);
        click_line(list, 1, Qt::ControlModifier);
        click(window, "Command4");
        EXPECT_EQ(messages.take(), QStringList("select folder(s) to delete"));

        click_line(list, 0);
        click_line(list, 1, Qt::ControlModifier);
        click(window, "Command4");
        EXPECT_EQ(messages.take(), QStringList());
        EXPECT_EQ(list->texts(), QStringList("Guests"));
        EXPECT_FALSE(find<QWidget>(window, "Text1")->isEnabled());
    });
    EXPECT_EQ(program().config.text("players_delete_filter"), "3^0^1^0^1^1^1^1^0^");
}

TEST_F(PlayersFoldersTest, asks_before_players_leave_their_folders)
{
    add_player("Ann", "Lee", "female", 1);
    add_player("Bob", "Ray", "male", 2);
    open([&](QWidget *window, LineList *list) {
        click_line(list, 0);
        click_line(list, 1, Qt::ControlModifier);
        click(window, "Command4");
        EXPECT_EQ(messages.take(), QStringList("This will take 2 players out of their folders,continue?"));
        // No is the preset button. No answer is queued here, and the three folders must remain.
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        EXPECT_EQ(list->count(), 3);
        click_line(list, 0); // one alone is soon put back
        click(window, "Command4");
        EXPECT_EQ(messages.take(), QStringList());
        EXPECT_EQ(list->count(), 2);
    });
}

TEST_F(PlayersFoldersTest, deletes_on_a_full_disk_of_the_program)
{
    // The filter points at Juniors, position 1, which moves to 0 when Club is deleted. The
    // settings cannot be written meanwhile, but that must not stop the deletion.
    program().config.set("players_delete_filter", "3^1^1^0^1^1^1^1^0^");
    program().init_db.run("pragma query_only=1");
    open([&](QWidget *window, LineList *list) {
        click_line(list, 0);
        click(window, "Command4");
        EXPECT_EQ(messages.take(), QStringList());
        EXPECT_EQ(list->texts(), (QStringList{"Juniors", "Guests"}));
    });
    // Read while writing is still refused, so the corrected position has to come from memory.
    EXPECT_EQ(program().config.text("players_delete_filter"), "3^0^1^0^1^1^1^1^0^");
    program().init_db.run("pragma query_only=0");
}

TEST_F(PlayersFoldersTest, shows_an_added_folder)
{
    open([&](QWidget *window, LineList *list) {
        // The dialog opens inside the click on Command6, so its steps must be queued before that.
        when_window_opens([](QWidget *dialog) {
            type(find<QWidget>(dialog, "folder_name"), "Seniors");
            click(dialog, "save");
        });
        click(window, "Command6");
        EXPECT_EQ(list->texts().last(), "Seniors");
    });
}

} // namespace
