/*
 * Picks matches out of the schedule by place, event, draw type, name or player, and checks both
 * which ones come back and in what order. Each test fills an empty tournament, runs a query and
 * compares the ids of its lines. Filters hide lines without changing the counts, which are taken
 * from the matches found before filtering. The later tests cover the text of the lines, the
 * details told for one match and the choice of courts.
 */
#include "schedule/assistant/match_choice.h"

#include "core/courts.h"
#include "placed_matches.h"
#include "schedule/assistant/match_line.h"

TEST_F(PlacedMatches, AreChosenByWhereTheyStandAndByTheirEvent)
{
    add_match(1, "Ann", "Bo", {"sat", 1}, match_live, {{"eid", 1}, {"drawtype", "ko"}});
    add_match(2, "Ann", "Cy", {"sat", 2}, match_live, {{"eid", 2}, {"drawtype", "rr"}});
    add_match(3, "Ann", "Di", {"sun", 1}, match_live, {{"eid", 1}, {"drawtype", "ko"}});
    add_match(4, "Ann", "Ed", {}, match_live, {{"eid", 1}, {"drawtype", "ko"}});
    add_match(5, "Ann", "Flo", {"", cid_clipboard}, match_live, {{"eid", 2}, {"drawtype", "rr"}});
    add_match(6, "Ann", "bye", {"sat", 1}, match_bye);
    add_match(7, "Ann", "", {"sat", 1}, match_open, {{"rname", "winner"}});

    // The three place flags add up, and with none set nothing is chosen; day, cid, eid and
    // drawtype then narrow the result. The lines go by event and within it by day, those without a
    // day first: 4, 1, 3 for event 1, then 5, 2. Bye 6 and the winner's row 7 are in none of the
    // results.
    const std::pair<MatchChoice, Sids> cases[] = {
        {{}, {}},
        {{.placed = true}, {1, 3, 2}},
        {{.placed = true, .cid = 1}, {1, 3}},
        {{.placed = true, .day = "sat12dec26"}, {1, 2}},
        {{.placed = true, .day = "sat12dec26", .cid = 2}, {2}},
        {{.unscheduled = true}, {4}},
        {{.clipboard = true}, {5}},
        {{.placed = true, .unscheduled = true, .clipboard = true}, {4, 1, 3, 5, 2}},
        {{.eid = 2, .placed = true, .unscheduled = true, .clipboard = true}, {5, 2}},
        {{.drawtype = "ko", .placed = true, .clipboard = true}, {1, 3}},
    };
    for (const auto &[choice, expected] : cases)
        EXPECT_EQ(ids(chosen_matches(db, choice, every_state).lines), expected);
}

TEST_F(PlacedMatches, StandInTheChosenOrder)
{
    const auto add = [this](qint64 sid, qint64 eid, const char *day, qint64 cid, const char *time) {
        // The top name falls as the sid rises, Top8 for match 1 down to Top5 for match 4, so
        // ordering by it can't be mistaken for ordering by sid. Ann is on the other side of each
        // match, so matches_of_player finds the same four.
        add_match(sid, QString("Top%1").arg(9 - sid), "Ann", {day, cid, time}, match_live,
                  {{"eid", eid}, {"rid", sid % 2}});
    };
    add(1, 1, "sun", 1, "09:00");
    add(2, 1, "sat", 2, "10:00");
    add(3, 2, "sat", 1, "11:00");
    add(4, 2, "sat", 1, "10:00");

    struct Case {
        Ordering ordering;
        Sids listed, of_player;
    };
    // Descending turns the chosen key around but not the ties: by event it gives 3, 4 before 2, 1,
    // and each pair keeps its ascending order. The two lists differ where day and court are both
    // equal. Matches 3 and 4 share Saturday on court 1 at 11:00 and 10:00, and by day or court a
    // player's list puts the earlier 4 first, while the chosen list keeps 3 before 4.
    const Case cases[] = {
        {{MatchOrder::Event, false}, {2, 1, 3, 4}, {2, 1, 3, 4}},
        {{MatchOrder::Event, true}, {3, 4, 2, 1}, {3, 4, 2, 1}},
        {{MatchOrder::Day, true}, {1, 3, 4, 2}, {1, 4, 3, 2}},
        {{MatchOrder::Court, true}, {2, 3, 4, 1}, {2, 4, 3, 1}},
        {{MatchOrder::Match, true}, {4, 3, 2, 1}, {4, 3, 2, 1}},
        {{MatchOrder::Round, true}, {1, 3, 2, 4}, {1, 3, 2, 4}},
        {{MatchOrder::Top, false}, {4, 3, 2, 1}, {4, 3, 2, 1}},
        {{MatchOrder::Bottom, false}, {1, 2, 3, 4}, {1, 2, 3, 4}},
        {{MatchOrder::DayAndTime, true}, {1, 3, 2, 4}, {1, 3, 2, 4}},
        {{MatchOrder::Time, false}, {1, 2, 4, 3}, {1, 2, 4, 3}},
    };
    for (const auto &[ordering, listed, of_player] : cases) {
        SCOPED_TRACE(static_cast<int>(ordering.by));
        EXPECT_EQ(ids(chosen_matches(db, {.placed = true, .ordering = ordering}, every_state).lines), listed);
        EXPECT_EQ(ids(matches_of_player(db, "Ann", ordering, every_state).lines), of_player);
    }
}

TEST_F(PlacedMatches, AreFoundByAName)
{
    add_match(1, "John Smith", "Zir Zavezad");
    add_match(2, "Bo Ray/Élodie Lee", "Cy Kim/john SMITHSON");
    add_match(3, "Ann 100% Lee", "bye", {}, match_bye);
    add_match(4, "John Smith", "", {}, match_open, {{"rname", "winner"}});

    const auto contains = [this](const QString &name) {
        return ids(matches_with_name(db, name, NameSearch::Contains, every_state).lines);
    };
    const auto equals = [this](const QString &name) {
        return ids(matches_with_name(db, name, NameSearch::Equals, every_state).lines);
    };
    // Part of a name is enough, on either side and for either partner. Unlike a choice by place,
    // the search also finds the winner's row 4.
    EXPECT_EQ(contains("sm"), (Sids{1, 2, 4}));
    // Blanks around the name are dropped and case is ignored beyond ASCII too.
    EXPECT_EQ(contains(" éLODIE "), (Sids{2}));
    EXPECT_EQ(contains("%"), Sids()); // only a bye has it
    // As an SQL pattern this would fit any name with a character in it, so % and _ have to be
    // searched for literally.
    EXPECT_EQ(contains("_"), Sids());
    // Equality is with a player's whole name, so SMITHSON in match 2 doesn't count.
    EXPECT_EQ(equals(" JOHN SMITH "), (Sids{1, 4}));
    EXPECT_EQ(equals("smith"), Sids());
}

TEST_F(PlacedMatches, OfAPlayerLeaveOutWhatHasNoOpponentYet)
{
    add_match(1, "Ann Lee", "Bo", {}, match_live);
    add_match(2, "Bo/ ann lee ", "Cy/Di", {}, match_unfinished);
    add_match(3, "Cy/Di", "Bo/Ann Lee", {}, match_played);
    add_match(4, "Ann Lee", "", {}, match_open);
    add_match(5, "Ann Lee", "bye", {}, match_bye);
    add_match(6, "Mary Ann Lee", "Bo", {}, match_live);

    // Partners are compared one by one, trimmed and without regard to case, which finds 2 and 3
    // but not Mary Ann Lee. Match 2 is hidden by the filter yet counted. Match 4 is absent even
    // from the count, although the filter shows empty matches.
    const ListedMatches found = matches_of_player(db, "Ann Lee", {}, {.shown = {true, true, false, true}});
    EXPECT_EQ(ids(found.lines), (Sids{1, 3}));
    EXPECT_EQ(count_states(found.counted), (StateCounts{{0, 1, 1, 1}, 3}));
}

TEST_F(PlacedMatches, AreLinesOfTheirRecords)
{
    const Fields fields = {
        {"eid", 3},           {"rsname", "1.3"},     {"eventname", "Open"},   {"mtseeding", "1"},
        {"mwttt", "Ann Lee"}, {"matchscore", "6-4"}, {"singdobs", "singles"}, {"matchlongscore", "6-4 6-4"},
        {"mbseeding", " "}};
    add_match(112, "Ann Lee", "Bo Ray", {"sat", 2, "10:30"}, match_played, fields);
    add_match(113, "", "", {}, match_open, {{"rsname", "2.3"}});

    const QString start =
        "sat12dec26\t2\t112\t3\t1.3\tAnn Lee(1)*\tBo Ray\tat  10:30\t\t6-4\tOpen,Ann Lee,Bo Ray,";
    // Sid 99 has no record and is skipped. A blank seeding gets no brackets, and a match without a
    // time still has a space in its time column.
    EXPECT_EQ(texts(lines_anew(db, {113, 99, 112}, match_line)),
              (QStringList{"\t0\t113\t0\t2.3\t\t\t \t\t\t,,,", start + "singles,6-4 6-4"}));
    EXPECT_EQ(texts(lines_anew(db, {112}, players_match_line)), (QStringList{start + "singles "}));

    const Words words = program.config.words();
    db.run("update schedule set matchnumber=3 where sid=112");
    EXPECT_EQ(told_details(db, words, 112),
              "(r1,round of 8,ds=8,quaters),mid=112,position=-3,Ann Lee vs Bo Ray");
    // The rsname gives both sizes: for 2.3, ds is 2^3 = 8 and the round is of 2^(3-2+1) = 4. For
    // 1.3 both are 8.
    EXPECT_EQ(told_details(db, words, 113), "(r2,round of 4,ds=8,semis),mid=113,position=0, vs ");
    EXPECT_EQ(told_details(db, words, 99), std::nullopt);
}

TEST_F(PlacedMatches, AreChosenAmongTheCourtsOfADayOrOfAll)
{
    for (const auto &[day, cids] : {std::pair("sat12dec26", Sids{-4, -1, 2, 1}), {"sun13dec26", {-3, 10, 1}}})
        for (const qint64 cid : cids)
            db.insert("scheduledays_courts", {{"sdate", day}, {"cid", cid}, {"ind", "?"}});
    const Words words = program.config.words();
    // A day's courts carry their ind; over all days a court comes once and without it. Positive
    // cids go first by number, so court10 follows court2, then the negative ones from -1
    // downwards.
    EXPECT_EQ(texts(court_choices(db, words, "sat12dec26")),
              (QStringList{"all courts", "court1?", "court2?", "fa?", "dcb?"}));
    EXPECT_EQ(texts(court_choices(db, words, "")),
              (QStringList{"all courts", "court1", "court2", "court10", "fa", "tbc", "dcb"}));
}
