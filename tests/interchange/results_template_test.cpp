#include "interchange/results_template.h"

#include "core/match_states.h"
#include "support/drawn_events.h"

#include <gtest/gtest.h>

namespace {

// A knock-out draw of 4 with the matches 1 to 3 and the winner's record 4, and a group of 3 with 5 to 7.
struct ResultsTemplateTest : testing::Test, DrawnEvents {
    const qint64 open = knockout(4), players = group(3);

    ResultsTemplateTest() { update_all_match_states(db); }

    ImportResult import(const QStringList &lines)
    {
        return import_results(db, {"a.vm6", lines}, program.config.words());
    }
    QString refusal(const QString &line)
    {
        const ImportResult result = import({line});
        EXPECT_EQ(result.errors, 1) << line.toStdString();
        return result.log.mid(5).join("|").remove("error at field: ").remove("error description: ");
    }
    QString match(qint64 sid)
    {
        return db.text("select mwttt||','||matchscore||','||matchlongscore||','||points1||','||points2||','"
                       "||match_state from schedule where sid=?",
                       {sid});
    }
};

TEST_F(ResultsTemplateTest, lists_the_matches_that_wait_for_a_result)
{
    db.run("update schedule set match_state='2.1', matchscore='6-3 ', points1=1.5 where sid=2");
    db.run("update schedule set mbttt='wildcard' where sid=1");
    EXPECT_EQ(results_template(db, false).mid(0, 2),
              (QStringList{"2,P3,P4,0,6-3,,1.5,0,", "5,P1,P2,0,,,0,0,"}));
    EXPECT_EQ(results_template(db, true).mid(0, 2),
              (QStringList{"2,P3,P4,winner value(0-no winner 1-player1 2-player2),6-3,longscore,1.5,0,",
                           "5,P1,P2,winner value(0-no winner 1-player1 2-player2),score,longscore,0,0,"}));
}

TEST_F(ResultsTemplateTest, brings_results_back)
{
    const ImportResult result = import({"1,p1,P2 ,1,6-3,longscore,,,", "2,P3,P4,2,score,6-3 6-4,0,0,", "",
                                        "3,P1,P4,2,7-5,,,,more", "5,P1,P2,1,6-3,6-3,3,1.5,"});
    EXPECT_EQ(result.imported, 4);
    EXPECT_EQ(result.log, (QStringList{"vm6 file import errors", "file: a.vm6", "", "",
                                       "line: ", "expecting 8 commas got 0 commas"}));
    EXPECT_EQ(match(1), "P1,6-3,,0.0,0.0,3");
    EXPECT_EQ(match(2), "P4,,6-3 6-4,0.0,0.0,3");
    EXPECT_EQ(match(3), "P4,7-5,,0.0,0.0,3");
    EXPECT_EQ(db.text("select mtttt from schedule where sid=4"), "P4");
    EXPECT_EQ(match(5), "P1,6-3,6-3,3.0,1.5,3");

    // A match whose winner has gone on and won, or lost, is settled.
    EXPECT_EQ(
        refusal("1,P1,P2,0,,,,,"),
        "9|following match for match 1 already played, rollback the following match before changing the "
        "result");
    EXPECT_EQ(import({"3,P1,P4,0,,,,,", "1,P1,P2,0,,,,,"}).imported, 2);
    EXPECT_EQ(match(1), ",,,0.0,0.0,2");
    EXPECT_EQ(match(3), ",,,0.0,0.0,1");
}

TEST_F(ResultsTemplateTest, brings_back_whatever_names_the_tournament_has)
{
    db.run("update schedule set mtttt='Max O''Neil' where sid=1");
    const QString exported = results_template(db, false).first();
    EXPECT_EQ(import({QString(exported).replace(",0,,", ",1,6-3,")}).imported, 1);
    EXPECT_EQ(match(1), "Max O'Neil,6-3,,0.0,0.0,3");
}

TEST_F(ResultsTemplateTest, scores_a_round_robin_by_its_mode)
{
    db.run("update events set pts=1"); // of both: that of a knock-out draw counts for nothing
    import({"5,P1,P2,1,6-3,6-3,3,1,", "6,P1,P3,0,,,,,", "1,P1,P2,1,6-3,6-3,3,1,"});
    EXPECT_EQ(match(5), "P1,3/1,,3.0,1.0,3");
    EXPECT_EQ(match(6), ",0/0,,0.0,0.0,2");
    EXPECT_EQ(match(1), "P1,6-3,6-3,3.0,1.0,3");
    const QString refused = "9|points required,the score follows from them in this event";
    EXPECT_EQ(refusal("7,P2,P3,1,6-3,,,,"), refused);
    EXPECT_EQ(refusal("7,P2,P3,1,0/0,6-3 6-4,0,0,"), refused);
    EXPECT_EQ(import({"7,P2,P3,0,0/0,,0,0,"}).imported, 1); // as exported
    db.run("update events set pts=2");
    import({"5,P1,P2,2,6-3,6-3,3,1,"});
    EXPECT_EQ(match(5), "P2,6-3,6-3,0.0,1.0,3");
}

TEST_F(ResultsTemplateTest, says_why_a_line_is_refused)
{
    const std::pair<const char *, const char *> cases[] = {
        {"Fox, Ann,b,c,1,,,,,", "expecting 8 commas got 9 commas"},
        {"1,P1,P2,1,6-3,,,", "expecting 8 commas got 7 commas"},
        {"1,P1,P2,1,6-3,,", "expecting 8 commas got 6 commas"},
        {"1,P\uFFFD,P2,1,,,,,", "another program has lost letters of this line,they read \uFFFD"},
        {",P1,P2,1,,,,,", "1|no match id defined"},
        {"12345678901,P1,P2,1,,,,,", "1|match id  > 10 characters"},
        {"12a,P1,P2,1,,,,,", "1|invalid character for integer at position 3"},
        {"1,O'x,P2,1,,,,,", "9|cannot find player O'x in match=1"},
        {"1,P1,bye,1,,,,,", "3|p2 name cannot equal 'bye'"},
        {"1,P1,P2,winner value(0-no winner 1-player1 2-player2),score,longscore,0,0,",
         "4|invalid result flag, must be 0,1 or 2:"},
        {"1,P1,P2,1,123456789012345,,,,", "5|short score cannot be > 14 characters in length"},
        {"1,P1,P2,1,,6~3,,,", "6|long score cannot contain character ~"},
        {"1,P1,P2,1,,,12345678901,,", "7|points cannot be > 10 characters in length"},
        {"1,P1,P2,1,,,,-1,", "8|invalid character for double/integer at position 1"},
        {"57,P1,P2,1,,,,,", "9|match id not found:57"},
        {"4,P1,P2,1,,,,,", "9|invalid match id4"},
        {"1,P1/P3,P2,1,,,,,", "9|player1 name contains a '/'"},
        {"1,P2,P1,1,,,,,", "9|cannot find player P2 in match=1"},
    };
    for (const auto &[line, reason] : cases)
        EXPECT_EQ(refusal(line), reason);
    EXPECT_FALSE(db.exists("select 1 from schedule where mwttt<>''"));
}

TEST_F(ResultsTemplateTest, tells_the_lines_that_would_clear_a_result)
{
    const QStringList untouched = results_template(db, false);
    EXPECT_EQ(find_clearing_lines(db, untouched).matches, 0);
    import({"1,P1,P2,1,,,,,"});
    const ClearingLines found = find_clearing_lines(db, untouched + QStringList{"", "1,P1,P2,2,,,,,"});
    EXPECT_EQ(found.matches, 1);
    EXPECT_EQ(found.others, untouched.mid(1) + QStringList({"", "1,P1,P2,2,,,,,"}));
    EXPECT_EQ(find_clearing_lines(db, {"1,P1,P2,0,,,0,0"}).matches, 1);

    import({"5,P1,P2,0,,,1,1,"}); // a drawn match
    EXPECT_EQ(match(5), ",,,1.0,1.0,3");
    EXPECT_EQ(find_clearing_lines(db, {"5,P1,P2,0,,,1,1,"}).matches, 0);
    for (const char *line : {"5,P1,P2,0,,,1,0,", "5,P1,P2,0,,,2,2,"}) // it may have been a running score
        EXPECT_EQ(find_clearing_lines(db, {line}).matches, 1);
}

} // namespace
