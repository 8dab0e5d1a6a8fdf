#include "draw/making/seeding_patterns.h"
#include "draw/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QLineEdit>

namespace {

struct SeedingPatternsWindowTest : testing::Test, TestShell {
    Database &init_db = program().init_db;

    SeedingPatternsWindowTest() : TestShell(register_draw) {}

    static void set_seed(QWidget *window, int line, const QString &seed)
    {
        click_line(find<LineList>(window, "List2"), line);
        type(find<QWidget>(window, "Text1"), seed);
        click(window, "set");
    }

    // Runs the steps with size 8 chosen, and a pattern of the director's own beside the shipped one.
    void open(std::function<void(QWidget *window, LineList *patterns, LineList *positions)> steps)
    {
        // Stored before the window opens, so that it is in the list from the start.
        add_seeding_pattern(init_db, "own", {1, 0, 0, 0, 0, 0, 0, 2});
        when_window_opens([=](QWidget *window) {
            choose(find<QComboBox>(window, "Combo1"), "8");
            steps(window, find<LineList>(window, "List1"), find<LineList>(window, "List2"));
        });
        shell().run_command(CommandId::Patterns);
    }
};

TEST_F(SeedingPatternsWindowTest, seeds_are_changed_and_saved)
{
    open([&](QWidget *window, LineList *patterns, LineList *positions) {
        EXPECT_EQ(find<QLabel>(window, "Label5")->text(), "seeding patterns for drawsize=8");
        // Nothing can be saved until a pattern is chosen.
        EXPECT_FALSE(find<QWidget>(window, "save")->isEnabled());
        click_line(patterns, 1);
        EXPECT_EQ(find<QLabel>(window, "Label1")->text(), "drawsize=8(position,seeding)");
        click(window, "set");
        EXPECT_EQ(messages.take(), QStringList("select position"));

        const QString too_large = "drawsize is =8 you cannot define a seed > number of players in the draw";
        // All of these are tried on position 8, which holds seed 2. The twenty digits do not fit a
        // 64-bit integer and must still be refused as too large. "02" is read as 2, and that seed
        // counts as taken even on the position that holds it.
        const struct {
            const char *seed;
            QString refusal;
        } refused[] = {
            {"", "value required"},
            {"x", "invalid character for integer \"x\""},
            {"9", too_large},
            {"99999999999999999999", too_large},
            {"02", "seeding 2 already defined"},
        };
        for (const auto &[seed, refusal] : refused) {
            set_seed(window, 7, seed);
            EXPECT_EQ(messages.take(), QStringList(refusal));
        }
        // Seed 2 has to be taken off position 8 before position 3 can have it.
        set_seed(window, 7, "0");
        set_seed(window, 2, "02");
        EXPECT_EQ(find<QLineEdit>(window, "Text1")->text(), "2");
        EXPECT_EQ(positions->texts(), (QStringList{"1,1", "2,0", "3,2", "4,0", "5,0", "6,0", "7,0", "8,0"}));
        EXPECT_EQ(messages.take(), QStringList());

        click(window, "save");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        click(window, "clear");
        EXPECT_EQ(positions->text(0), "1,0");
    });
    // The clearing came after the save and was not stored.
    EXPECT_EQ(seeds_of_pattern(init_db, seeding_patterns(init_db, 8)[1]), (Seeds{1, 0, 2, 0, 0, 0, 0, 0}));
}

TEST_F(SeedingPatternsWindowTest, system_patterns_can_only_become_the_default)
{
    open([&](QWidget *window, LineList *patterns, LineList *positions) {
        EXPECT_EQ(patterns->texts(), (QStringList{"default\tsystem 8", "\town"}));
        // No pattern is selected yet, so both buttons only answer with a message.
        click(window, "set_default");
        click(window, "delete");
        EXPECT_EQ(messages.take(),
                  (QStringList{"select seeding pattern", "select seeding pattern to delete"}));

        click_line(patterns, 1);
        click(window, "set_default");
        EXPECT_EQ(patterns->texts(), (QStringList{"\tsystem 8", "default\town"}));
        // The list is filled anew to move the mark, but the selection and the seeds on the right
        // must survive that.
        EXPECT_EQ(patterns->current(), 1);
        EXPECT_EQ(positions->text(7), "8,2");

        click_line(patterns, 0);
        for (const char *name : {"Text2", "rename", "delete", "set", "clear", "save"})
            EXPECT_FALSE(find<QWidget>(window, name)->isEnabled()) << name;
        click_line(patterns, 1);
        click(window, "delete");
        // With the default gone the system pattern takes over the mark, and no positions are shown
        // as nothing is selected.
        EXPECT_EQ(patterns->texts(), QStringList("default\tsystem 8"));
        EXPECT_EQ(positions->count(), 0);
        EXPECT_EQ(messages.take(), QStringList());
    });
}

TEST_F(SeedingPatternsWindowTest, another_pattern_is_chosen_after_a_question)
{
    open([&](QWidget *window, LineList *patterns, LineList *positions) {
        auto *size = find<QComboBox>(window, "Combo1");
        click_line(patterns, 1);
        set_seed(window, 2, "3");
        // This click and the next three actions would each drop the unsaved seed, so each asks
        // first. With no answer queued the pattern, the size and the 3 on position 3 all stay.
        click_line(patterns, 0);
        choose(size, "4");
        click(window, "add_new");
        click(window, "set_default");
        EXPECT_EQ(messages.take(), QStringList(4, "save changes?"));
        EXPECT_EQ(patterns->current(), 1);
        EXPECT_EQ(size->currentText(), "8");
        EXPECT_EQ(positions->text(2), "3,3");

        type(find<QWidget>(window, "Text2"), "mine");
        messages.answers = {QMessageBox::Yes};
        // Yes stores the typed name together with the seed and then goes on to the pattern that
        // was clicked.
        click_line(patterns, 0);
        EXPECT_EQ(patterns->texts(), (QStringList{"default\tsystem 8", "\tmine"}));
        EXPECT_EQ(patterns->current(), 0);

        click_line(patterns, 1); // "clear" alone is no work
        click(window, "clear");
        click_line(patterns, 0);
        EXPECT_EQ(messages.take(), QStringList("save changes?"));
    });
    // Shows the seed 3 saved by the answer Yes, and that the later clearing left the stored
    // pattern alone.
    EXPECT_EQ(seeds_of_pattern(init_db, seeding_patterns(init_db, 8)[1]), (Seeds{1, 0, 3, 0, 0, 0, 0, 2}));
}

TEST_F(SeedingPatternsWindowTest, a_pattern_is_renamed)
{
    open([&](QWidget *window, LineList *patterns, LineList *) {
        auto *name = find<QLineEdit>(window, "Text2");
        click_line(patterns, 1);
        EXPECT_EQ(name->text(), "own");
        // The first three are refused with a message each; the last one is accepted and answered
        // with "ok".
        for (const char *refused : {"  ", "a/b", "System", "OWN two"}) {
            type(name, refused);
            QTest::keyClick(name, Qt::Key_Return);
        }
        EXPECT_EQ(messages.take(), (QStringList{"name required", "illegal character \"/\"",
                                                "pattern name cannot contain the word 'default'", "ok"}));
        EXPECT_EQ(patterns->text(1), "\tOWN two");
    });
}

TEST_F(SeedingPatternsWindowTest, a_pattern_is_added)
{
    open([&](QWidget *window, LineList *patterns, LineList *) {
        // Registered before "add_new" is clicked, because the steps have to be waiting when the
        // second window opens.
        when_window_opens([&](QWidget *dialog) {
            EXPECT_EQ(find<QComboBox>(dialog, "Combo1")->currentText(), "8");
            click(dialog, "save");
            // The blanks are cut off before the name is compared, so the message says "own"
            // without them.
            type(find<QWidget>(dialog, "name"), " own ");
            click(dialog, "save");
            QTest::keyClicks(dialog->focusWidget(), " new "); // at once, in place of the refused one
            set_seed(dialog, 3, "1");
            // Refused because position 4 already has seed 1. The cursor is left in the seed field,
            // where the 2 typed next replaces the refused text and is taken over by "save".
            set_seed(dialog, 4, "1");
            QTest::keyClicks(dialog->focusWidget(), "2"); // not even set
            click(dialog, "save");
            EXPECT_EQ(messages.take(),
                      (QStringList{"name required", " already have a seeding pattern named own",
                                   "seeding of 1 already defined"}));
            // Saving leaves the dialog open for a further pattern, and another size then starts
            // with zeros.
            EXPECT_TRUE(dialog->isVisible());
            choose(find<QComboBox>(dialog, "Combo1"), "4");
            EXPECT_EQ(find<LineList>(dialog, "List2")->texts(), (QStringList{"1,0", "2,0", "3,0", "4,0"}));
        });
        click(window, "add_new");
        EXPECT_EQ(patterns->texts().last(), "\tnew");
    });
    // Index 2 follows the system pattern and "own". Seed 2 on position 5 is the value that was
    // typed but not set.
    EXPECT_EQ(seeds_of_pattern(init_db, seeding_patterns(init_db, 8)[2]), (Seeds{0, 0, 0, 1, 2, 0, 0, 0}));
}

} // namespace
