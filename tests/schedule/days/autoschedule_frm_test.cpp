/*
 * Checks the window that gives a series of matches their times, starting from a chosen time and
 * adding a number of minutes for each. The fixture makes three matches at 08:00 and opens the
 * window for the first and the third, so the second shows whether other matches are left alone.
 * The steps passed to open act on the window while auto_schedule runs, and its result tells
 * whether times were set.
 */
#include "schedule/days/autoschedule_frm.h"

#include "support/hands.h"
#include "support/shell.h"

#include <QLineEdit>

namespace {

struct AutoScheduleTest : testing::Test, TestShell {
    AutoScheduleTest()
    {
        for (int match = 1; match <= 3; ++match)
            db.run("insert into schedule (scheduledate, matchtime) values ('fri05oct07', '08:00')");
    }
    bool open(std::function<void(QWidget *window)> steps)
    {
        when_window_opens(std::move(steps));
        return auto_schedule(shell().main_window(), {1, 3});
    }
};

TEST_F(AutoScheduleTest, MatchesGetConsecutiveTimes)
{
    EXPECT_TRUE(open([](QWidget *window) {
        choose(find<QComboBox>(window, "List2"), "30");
        type(find<QWidget>(window, "Text5"), "45");
        // Return has to do the same as the button, including closing the window.
        QTest::keyClick(find<QWidget>(window, "Text5"), Qt::Key_Return);
        EXPECT_FALSE(window->isVisible());
    }));
    // The first match gets 09:30 and the next selected one 45 minutes later: 30+45 = 75 minutes,
    // which carries into the hour and gives 10:15. The match between them takes no step and keeps
    // 08:00.
    EXPECT_EQ(db.text("select group_concat(nbat || matchtime) from schedule"), "nb 09:30,08:00,nb 10:15");
    // The minute and the interval are remembered from the last time. Looking without confirming
    // changes nothing, so the result is false.
    EXPECT_FALSE(open([](QWidget *window) {
        EXPECT_EQ(find<QComboBox>(window, "List2")->currentText(), "30");
        EXPECT_EQ(find<QLineEdit>(window, "Text5")->text(), "45");
    }));
}

TEST_F(AutoScheduleTest, WhatIsMissingIsSaid)
{
    const std::pair<QString, QString> refused[] = {
        {"", "value required"},
        {" ", "invalid character for integer \" \""},
        {"0", "zero invalid in this context"},
        {"1441", "Max 1440,24 hours"},
    };
    EXPECT_FALSE(open([&](QWidget *window) {
        for (const auto &[minutes, message] : refused) {
            type(find<QWidget>(window, "Text5"), minutes);
            click(window, "Command24");
            EXPECT_EQ(messages.take(), QStringList(message));
        }
        // The interval still holds the refused 1441, yet the message is about the minute, so the
        // start time is checked before the interval.
        choose(find<QComboBox>(window, "List2"), "");
        click(window, "Command24");
        EXPECT_EQ(messages.take(), QStringList("enter minute"));
    }));
}

} // namespace
