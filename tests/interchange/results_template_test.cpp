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
                                        "3,P1,P4,2,7-5,,,, ", "5,P1,P2,1,6-3,6-3,3,1.5,"});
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
        refusal("1,P1,P2,2,6-3,,,,"),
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
        {"5,P1,P2,1,6-3,6-3,6-4,2,0", "text behind the last comma,does another value hold a comma?"},
        {"5,P1,P2,1,\"6-3,6-4\",,2,", "text behind the last comma,does another value hold a comma?"},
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

// Match 1 was won and its winner has played on, 2 as well; in the group 5 was drawn, 6 is broken off and 7
// open.
TEST_F(ResultsTemplateTest, tells_the_lines_that_would_overwrite_a_result)
{
    import({"1,P1,P2,1,6-3,,,,", "2,P3,P4,1,,,,,", "3,P1,P3,1,6-0,,,,", "5,P1,P2,0,,,1,1,",
            "6,P1,P3,0,4-2,,1,0,"});
    const struct {
        const char *line;
        int changed, cleared;
        const char *refusal;
    } cases[] = {
        {"1,P1,P2,1,6-3 ,,,,", 0, 0, ""}, // as it is stored
        {"1,P1,P2,2,6-3,,,,", 0, 0, "already played"},
        {"3,P1,P3,1,7-5,,,,", 1, 0, ""},        // the same winner with another score
        {"3,P1,P3,1,6-0,6-0 6-1,,,", 0, 0, ""}, // filled in
        {"3,P1,P3,1,6-0,6-0 6-2,,,", 1, 0, ""},
        {"3,P1,P3,2,6-0,,,,", 1, 0, ""},
        {"3,P1,P3,2,,,,,", 1, 0, ""},
        {"3,P1,P3,0,6-0,,,,", 0, 1, ""},
        {"3,P1,P3,0,,,,,", 0, 1, ""},
        {"3,P1,P4,0,,,,,", 0, 0, "cannot find player P4"},
        {"5,P1,P2,0,,,1,1,", 0, 0, ""},
        {"5,P1,P2,0,,,2,2,", 1, 0, ""},
        {"5,P1,P2,0,3-3,,1,1,", 0, 0, ""},
        {"5,P1,P2,0,4-4,,1,1,", 1, 0, ""},
        {"5,P1,P2,1,,,2,1,", 1, 0, ""},
        {"5,P1,P2,0,,,1,0,", 0, 1, ""}, // a running score in place of a draw
        {"6,P1,P3,0,5-2,,1,0,", 0, 0, ""},
        {"6,P1,P3,1,6-2,,2,0,", 0, 0, ""},
        {"6,P1,P3,0,,,0,0,", 0, 1, ""},
        {"7,P2,P3,2,0/0,,0,0,", 0, 0, ""},
        {"7,P2,P3,2,6-2,,2,0,", 0, 0, ""}, // "0/0" was no score yet
        {"7,P2,P3,2,6-2,,2,1,", 1, 0, ""},
        {"", 0, 0, "expecting 8 commas"},
    };
    for (const auto &[line, changed, cleared, refusal] : cases) {
        SCOPED_TRACE(line);
        const OverwritingLines found = find_overwriting_lines(db, {line}, program.config.words());
        EXPECT_EQ(found.changed, changed);
        EXPECT_EQ(found.cleared, cleared);
        EXPECT_EQ(found.others.size(), changed + cleared == 0);
        const ImportResult result = import(found.others);
        EXPECT_EQ(result.errors, refusal[0] != 0);
        EXPECT_TRUE(result.log.join('|').contains(refusal));
    }
}

} // namespace
