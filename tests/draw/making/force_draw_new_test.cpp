/*
 * Drives the force draw dialog through its widgets and checks the two lists, the messages and the
 * force_draw table. The fixture enters three players, and open() hands each test's steps the
 * window with its entry list and position list. Steps run while the dialog is up, and what they
 * leave in the database is checked after open() returns. The second test opens the dialog twice,
 * so that what the first opening stored is what the second one shows.
 */
#include "draw/making/force_draw_new.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

struct ForceDrawNewTest : testing::Test, TestShell {
    ForceDrawNewTest()
    {
        add_event("mens singles");
        for (const char *name : {"Cole", "Adams", "Baker"})
            add_entry(1, name);
    }

    // The steps are registered before the dialog is shown, because they run when its window opens.
    // They are captured by value, so the callback keeps its own copy.
    void open(std::function<void(QWidget *window, LineList *entries, LineList *positions)> steps)
    {
        when_window_opens([=](QWidget *window) {
            steps(window, find<LineList>(window, "List1"), find<LineList>(window, "List2"));
        });
        show_dialog<ForceDrawNew>(1);
    }
};

TEST_F(ForceDrawNewTest, entries_are_placed_by_mouse_and_keys)
{
    open([&](QWidget *window, LineList *entries, LineList *positions) {
        click(window, "Command1");
        click(window, "Command9"); // no size yet: nothing to reset
        choose(find<QComboBox>(window, "Combo1"), "4");
        // The last button clicks before this need a selection on both sides, so each answers with
        // a message and leaves the four byes as they are.
        EXPECT_EQ(positions->texts(), (QStringList{"(1)[s1]bye", "(2)[]bye", "(3)[]bye", "(4)[s2]bye"}));
        click_line(entries, 1);
        click(window, "Command1");
        click(window, "Command3");
        EXPECT_EQ(messages.take(), (QStringList{"select player on left", "select position on right",
                                                "select position on right"}));

        // The two keys, wherever the focus is.
        for (const char *name : {"List1", "List2", "Command5", "Check1", "Combo1"}) {
            auto *focused = find<QWidget>(window, name);
            click_line(positions, 0);
            click_line(entries, 0);
            // Both selections are made first, because the keys act on the selected lines and not
            // on the focused widget. Check1 is the delicate case: space would normally toggle a
            // focused check box, yet it must place the entry and leave the box unticked.
            focused->setFocus();
            QTest::keyClick(focused, Qt::Key_Space);
            EXPECT_EQ(positions->text(0), "(1)[s1]Adams") << name;
            EXPECT_FALSE(find<QWidget>(window, "Command7")->isVisible());
            // Only the lower case letter takes an entry off its position.
            QTest::keyClick(focused, 'Z');
            EXPECT_EQ(positions->text(0), "(1)[s1]Adams") << name;
            QTest::keyClick(focused, 'z');
            EXPECT_EQ(positions->text(0), "(1)[s1]bye") << name;
            EXPECT_EQ(entries->texts(), (QStringList{"Baker", "Cole", "Adams"}));
            click(window, "Command9");
        }
        auto *ignore_seeding = find<QCheckBox>(window, "Check1");
        EXPECT_FALSE(ignore_seeding->isChecked());
        QTest::keyClick(ignore_seeding, Qt::Key_Return); // in place of the space bar
        EXPECT_TRUE(ignore_seeding->isChecked());

        click_line(positions, 3);
        click_line(entries, 0);
        click(window, "Command1");
        // Position 4 is still selected, so Baker pushes Adams out, and Adams returns to the list
        // ahead of Cole.
        click_line(entries, 0);
        click(window, "Command1");
        EXPECT_EQ(positions->text(3), "(4)[s2]Baker");
        EXPECT_EQ(entries->texts(), (QStringList{"Adams", "Cole"}));
        EXPECT_EQ(find<QLabel>(window, "Label3")->text(), "2");
        click(window, "Command8");
        // Cole before Adams is the order in which the constructor entered them.
        EXPECT_EQ(entries->texts(), (QStringList{"Cole", "Adams"}));
        EXPECT_EQ(messages.take(), QStringList());
        messages.answers = {QMessageBox::No}; // "save changes?"
    });
    EXPECT_FALSE(db.exists("select 1 from force_draw"));
}

TEST_F(ForceDrawNewTest, a_saved_first_round_is_shown_again)
{
    open([&](QWidget *window, LineList *entries, LineList *) {
        choose(find<QComboBox>(window, "Combo1"), "2");
        click(window, "Command8");
        click(window, "Command7");
        EXPECT_EQ(entries->texts(), QStringList("Baker"));
        click(window, "Command4");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        auto *size = find<QComboBox>(window, "Combo1");
        choose(size, "128");
        // No answer is queued for this question or the one before it, so both leave the size at 2.
        click(window, "Command9");
        EXPECT_EQ(size->currentText(), "2");
        messages.answers = {QMessageBox::Yes};
        choose(size, "128"); // only looked at
        const QString question = "This will clear 2 placed entries,continue?";
        EXPECT_EQ(messages.take(), (QStringList{question, question, question}));
        click(window, "Check1");
    });
    open([&](QWidget *window, LineList *entries, LineList *positions) {
        EXPECT_EQ(positions->texts(), (QStringList{"(1)[s1]Cole", "(2)[s2]Adams"}));
        EXPECT_EQ(entries->texts(), QStringList("Baker"));
        EXPECT_EQ(find<QComboBox>(window, "Combo1")->currentText(), "2");
        EXPECT_FALSE(find<QWidget>(window, "Command7")->isVisible());
        EXPECT_TRUE(find<QCheckBox>(window, "Check1")->isChecked());
        click(window, "Command4");
    });
    // Each item is position, seed and player. "1Cole" has nothing between 1 and Cole, so with
    // Check1 ticked the seed is stored as an empty string; a null would have dropped the item from
    // group_concat.
    EXPECT_EQ(db.text("select group_concat(pos || seed || player) from force_draw"), "1Cole,2Adams");
}

} // namespace
