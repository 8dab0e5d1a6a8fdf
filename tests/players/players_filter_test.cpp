/*
 * Opens the filter dialog, clicks in it and compares the text that comes back. filter_after queues
 * the clicks, adds the one on Command14 and then calls ask_player_filter, so the given filter and
 * the result share one format: fields that each end in a caret, the source first and the position
 * in that source's list second.
 */
#include "players/players_filter.h"

#include "players/folders.h"
#include "players/register.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

struct PlayersFilterTest : testing::Test, TestShell {
    PlayersFilterTest() : TestShell(register_players)
    {
        add_event("mens singles");
        add_event("mens doubles", "doubles");
        add_folder(db, "Club");
    }

    // The filter that "ok" hands back after these clicks, and whether the director saw the reserve boxes.
    std::optional<QString> filter_after(const QString &filter, std::function<void(QWidget *dialog)> steps)
    {
        when_window_opens([=](QWidget *dialog) {
            steps(dialog);
            click(dialog, "Command14");
        });
        return ask_player_filter(shell().main_window(), filter);
    }
};

TEST_F(PlayersFilterTest, hands_back_what_it_shows)
{
    for (const char *filter : {"1^0^1^0^1^1^1^1^1^", "2^2^0^1^0^1^1^0^2^", "3^1^1^1^1^1^0^1^0^"})
        EXPECT_EQ(filter_after(filter, [](QWidget *) {}), filter);
    // The fixture has two events, so position 9 does not exist and falls back to 0. The other
    // fields stay as they were.
    EXPECT_EQ(filter_after("2^9^1^1^1^1^1^1^0^", [](QWidget *) {}), "2^0^1^1^1^1^1^1^0^");
}

TEST_F(PlayersFilterTest, needs_a_source_and_has_one_at_most)
{
    // An empty filter names no source, so Command14 is refused and nothing is handed back.
    EXPECT_EQ(filter_after("", [](QWidget *) {}), std::nullopt);
    EXPECT_EQ(messages.take(), QStringList("select at least 1 source"));

    const auto steps = [](QWidget *dialog) {
        choose_tab(dialog, 1);
        EXPECT_TRUE(find<QWidget>(dialog, "Check5")->isVisible());
        click(dialog, "Check3");
        choose_tab(dialog, 2);
        EXPECT_FALSE(find<QWidget>(dialog, "Check5")->isVisible());
        // Ticking the source on this tab must clear Check3 on the other one, as only one source
        // can hold.
        click(dialog, "Check4");
        find<QComboBox>(dialog, "Combo2")->setCurrentIndex(1);
        for (const char *box : {"Check1", "Check7"})
            click(dialog, box);
        EXPECT_FALSE(find<QCheckBox>(dialog, "Check3")->isChecked());
    };
    // The reserve boxes are out of sight for a folder, and exclude nobody.
    EXPECT_EQ(filter_after("", steps), "3^1^1^0^1^1^1^0^0^");
}

TEST_F(PlayersFilterTest, everything_is_the_widest_filter)
{
    // The source goes from 3 to 1, the position to 0 and the switches to 1. The last field keeps
    // the 1 it came with.
    EXPECT_EQ(filter_after("3^1^0^0^0^0^0^0^1^", [](QWidget *dialog) { click(dialog, "Label1"); }),
              "1^0^1^1^1^1^1^1^1^");
}

} // namespace
