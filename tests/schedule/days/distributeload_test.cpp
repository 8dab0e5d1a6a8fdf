/*
 * Drives the window that asks for courts, a first time and the minutes between rounds, then deals
 * the given matches. The steps of a test run inside the open window, and distribute_load hands
 * back what was dealt, or nothing if the window was not completed. What was entered is kept in the
 * dl. settings and offered the next time.
 */
#include "schedule/days/distributeload.h"

#include "support/hands.h"
#include "support/shell.h"

#include <QCheckBox>

namespace {

const QString day = "fri05oct07";

struct DistributeLoadTest : testing::Test, TestShell {
    DistributeLoadTest()
    {
        // Court -1 is there to be left out: the window lists just the numbered courts.
        for (const int cid : {1, 2, 3, -1})
            db.run("insert into scheduledays_courts (sdate, idx, cid) values (?, 2, ?)", {day, cid});
        for (int match = 1; match <= 3; ++match)
            db.run("insert into schedule (nbat, matchtime, matchtime_int) values ('at ', '08:00', 480)");
    }

    std::vector<DealtMatch> open(std::function<void(QWidget *window)> steps)
    {
        // The steps must be in place before the call, which comes back only with the result.
        when_window_opens(std::move(steps));
        return distribute_load(shell().main_window(), {.sids = {1, 2, 3}, .day = day, .day_idx = 2});
    }
};

TEST_F(DistributeLoadTest, MatchesAreDealtOverTheChosenCourts)
{
    program().init_db.run("pragma query_only=1"); // as on a full disk of the program
    const auto dealt = open([](QWidget *window) {
        EXPECT_EQ(window->windowTitle(), "distribute load across - fri05oct07");
        auto *courts = find<LineList>(window, "List4");
        EXPECT_EQ(courts->texts(), (QStringList{"court 1", "court 2", "court 3"}));
        EXPECT_EQ(courts->selected().size(), 3);
        // The three courts start out selected, so this click takes court 2 away and the third
        // match returns to court 1, at 14:59 plus 30 minutes.
        click_line(courts, 1, Qt::ControlModifier);
        choose(find<QComboBox>(window, "List3"), "at ");
        choose(find<QComboBox>(window, "List1"), "14");
        choose(find<QComboBox>(window, "List2"), "59");
        type(find<QWidget>(window, "Text1"), "30");
        click(window, "Command1");
        EXPECT_FALSE(window->isVisible());
    });
    EXPECT_EQ(dealt, (std::vector<DealtMatch>{
                         {1, 1, {"at ", "14:59"}}, {2, 3, {"at ", "14:59"}}, {3, 1, {"at ", "15:29"}}}));
    EXPECT_EQ(db.number("select count(*) from schedule where scheduledate=? and day_idx=2", {day}), 3);
    // The minute setting is not the minute itself: 59 is kept as 64, and the blank entry as 4 in
    // the last test.
    for (const auto &[key, value] :
         {std::pair("dl.nbat", 1), {"dl.hrs", 14}, {"dl.mins", 64}, {"dl.minsadd", 30}})
        EXPECT_EQ(program().config.number(key), value) << key;
    program().init_db.run("pragma query_only=0");
}

TEST_F(DistributeLoadTest, WhatIsMissingIsSaid)
{
    // The minutes are checked before the courts: 1440 is still allowed, so its message is about
    // the courts, which nostar has deselected. Thirty nines must count as too many and not
    // overflow.
    const std::pair<QString, QString> refused[] = {
        {"6o", "invalid character for integer \"o\""},
        {"", "zero invalid in this context"},
        {"1441", "Max 1440,24 hours"},
        {QString(30, '9'), "Max 1440,24 hours"},
        {"1440", "select courts"},
    };
    const auto dealt = open([&](QWidget *window) {
        click(window, "nostar");
        for (const auto &[minutes, message] : refused) {
            type(find<QWidget>(window, "Text1"), minutes);
            click(window, "Command1");
            EXPECT_EQ(messages.take(), QStringList(message));
        }
        click(window, "star");
        choose(find<QComboBox>(window, "List2"), "");
        click(window, "Command1");
        EXPECT_EQ(messages.take(), QStringList("Need minute"));
        EXPECT_TRUE(window->isVisible());
    });
    EXPECT_TRUE(dealt.empty());
    EXPECT_FALSE(db.exists("select 1 from schedule where scheduledate<>''"));
}

TEST_F(DistributeLoadTest, WithoutTimesTheMatchesLoseTheirs)
{
    const auto dealt = open([](QWidget *window) {
        choose(find<QComboBox>(window, "List2"), "");
        // With Check1 ticked neither the blank minute nor this text is an error. The text is not
        // stored either, so dl.minsadd stays 60.
        type(find<QWidget>(window, "Text1"), "soon");
        click(window, "Check1");
        click(window, "Command1");
    });
    EXPECT_EQ(dealt, (std::vector<DealtMatch>{{1, 1, {}}, {2, 2, {}}, {3, 3, {}}}));
    EXPECT_EQ(db.number("select count(*) from schedule where nbat='' and matchtime='' and matchtime_int=-1"),
              3);
    EXPECT_EQ(program().config.number("dl.minsadd"), 60);
    EXPECT_EQ(program().config.number("dl.mins"), 4);
    open([](QWidget *window) { EXPECT_TRUE(find<QCheckBox>(window, "Check1")->isChecked()); });
}

} // namespace
