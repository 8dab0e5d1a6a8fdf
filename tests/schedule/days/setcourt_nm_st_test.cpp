/*
 * Drives the window that sets or clears the time at which a court starts. The time comes in as
 * text such as "at 14:15", is split over three boxes, and goes back as text and into the table,
 * for this court or for a wider choice. An empty result means cleared, no value means nothing was
 * set.
 */
#include "schedule/days/setcourt_nm_st.h"

#include "support/hands.h"
#include "support/shell.h"

namespace {

struct SetCourtStartTest : testing::Test, TestShell {
    SetCourtStartTest()
    {
        db.run("insert into scheduledays_courts (sdate, cid, starttime) values ('fri05oct07', 1, 'at 14:15'),"
               " ('sat06oct07', 1, 'at 14:15')");
    }
    auto open(const QString &starttime, std::function<void(QWidget *window)> steps)
    {
        when_window_opens(std::move(steps));
        return set_court_starttime(shell().main_window(), {"fri05oct07", 1}, starttime);
    }
    // Positions in the boxes for nb/at, hour and minute, where 0 is the blank entry. Hour 14 is at
    // 15, since 00 follows the blank.
    static std::vector<int> entries(QWidget *window)
    {
        std::vector<int> all;
        for (const char *box : {"Combo1", "Combo9", "Combo10"})
            all.push_back(find<QComboBox>(window, box)->currentIndex());
        return all;
    }
    QString times() { return db.text("select group_concat(starttime) from scheduledays_courts"); }
};

TEST_F(SetCourtStartTest, ATimeIsShownSetAndCleared)
{
    EXPECT_EQ(open("at 14:15",
                   [](QWidget *window) {
                       EXPECT_EQ(entries(window), (std::vector<int>{2, 15, 2}));
                       choose(find<QComboBox>(window, "Combo1"), "nb ");
                       choose(find<QComboBox>(window, "Combo9"), "09");
                       choose(find<QComboBox>(window, "Combo10"), "30");
                       click(window, "Command1");
                   }),
              "nb 09:30");
    EXPECT_EQ(times(), "nb 09:30,at 14:15");

    EXPECT_EQ(open("nb 9:30",
                   [](QWidget *window) {
                       // The hour entries have two digits, so a stored 9 finds no match and the
                       // box stays blank, while nb and 30 are still shown.
                       EXPECT_EQ(entries(window), (std::vector<int>{1, 0, 3}));
                       choose(find<QComboBox>(window, "Combo2"), "apply to all courts on all days");
                       click(window, "Command3");
                   }),
              "");
    // Both days are cleared, leaving the comma between two empty times.
    EXPECT_EQ(times(), ",");
}

// A time needs all three parts. A lone 59 asks for the hour first. With the hour there it asks for
// nb/at, but once the minute is blank too, the minute is asked for before nb/at.
TEST_F(SetCourtStartTest, ATimeIsWholeOrNone)
{
    EXPECT_EQ(open("",
                   [&](QWidget *window) {
                       EXPECT_EQ(entries(window), (std::vector<int>{0, 0, 0}));
                       choose(find<QComboBox>(window, "Combo10"), "59");
                       click(window, "Command1");
                       choose(find<QComboBox>(window, "Combo9"), "24");
                       click(window, "Command1");
                       choose(find<QComboBox>(window, "Combo10"), "");
                       click(window, "Command1");
                       EXPECT_EQ(messages.take(), (QStringList{"enter hour", "enter nb/at", "enter minute"}));
                       EXPECT_TRUE(window->isVisible());
                   }),
              std::nullopt);
    EXPECT_EQ(times(), "at 14:15,at 14:15");
}

} // namespace
