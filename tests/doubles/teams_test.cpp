/*
 * Checks how raw doubles requests become teams, in a batch or by hand, and how teams are turned
 * back into requests or requests are deleted. The fixture holds one doubles event in a test
 * tournament; the tests fill the tables through helpers and plain SQL, call the code under test
 * and read the tables back as text, one line for a row with its cells joined by commas. The
 * expected strings therefore pin down spelling, blanks and row order as well as the outcome.
 */
#include "doubles/teams.h"

#include "doubles/raw_rows.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct Teams : ::testing::Test, TestTournament {
    // Initialised after both base classes, so the tournament's database exists by the time the
    // event is added.
    qint64 event = add_event("pairs", "doubles", "neutral", "p");

    void add_request(const QString &entrant, const QString &partner = {})
    {
        add_raw_entry(db, event, entrant, partner);
    }

    // Hands the requests over in the order read_raw_entries gives them, which isn't that of rdidx.
    // Of two requests for the same players, the one resolved first gets the team.
    TeamBatch resolve_all()
    {
        std::vector<qint64> rdidxs;
        for (const RawEntry &entry : read_raw_entries(db, event))
            rdidxs.push_back(entry.rdidx);
        return resolve_raw_entries(db, event, rdidxs);
    }

    TeamAnswer make_by_hand(const RawPlayer &first, const RawPlayer &second)
    {
        return make_team(db, event, first, second);
    }

    QString rows(const QString &sql)
    {
        QStringList found;
        db.each(sql, {}, [&](const Row &row) {
            QStringList cells;
            for (int column = 0; column < row.columns(); ++column)
                cells << row.text(column);
            found << cells.join(',');
        });
        return found.join('\n');
    }
    QString states()
    {
        return rows("select player, p1, partnername, p2 from rawdoublesentries order by rdidx");
    }
};

TEST_F(Teams, AreMadeOfRawEntries)
{
    add_player("Al", "Day", "Male");
    // Upper case and a trailing blank in the stored name must not hide Al Day from the match: of
    // the four people requested, 3 are added.
    db.run("update players set player='AL DAY ', availabilityrestrictions='late'");
    db.run("update events set fee=2.5");
    add_request("f Zoe Ray", "m Al Day");
    add_request("m Bo  Kim", "m Lions"); // a double blank; a name without a second part
    add_request("m Cy Ng");
    add_request("m al day", "f zoe ray");
    const qint64 others = add_event("others", "doubles");
    // The same name in another event must stay free, although Al Day gets taken in this one.
    db.run("insert into rawdoublesentries (rdidx, eid, player) values (99, ?, 'Al Day')", {others});

    const TeamBatch batch = resolve_all();

    EXPECT_EQ(batch.done, 2);
    EXPECT_EQ(batch.players_added, 3);
    // The fourth request was resolved ahead of the first and made the team, so the first finds
    // both of its players taken. Cy Ng, still without a partner, counts neither as done nor as
    // refused.
    EXPECT_EQ(batch.refusals, QStringList("could not resolve Zoe Ray/Al Day-Zoe Ray taken,Al Day taken"));
    EXPECT_EQ(states(), "Zoe Ray,taken,Al Day,taken\n"
                        "Bo  Kim,taken,Lions,taken\n"
                        "Cy Ng,free,preq preq,preq\n"
                        "al day,taken,zoe ray,taken\n"
                        "Al Day,free,,free");
    // A team is spelled as in the request that made it, not as in the players table, and takes its
    // fee from the event. Its ar is "." where a player has restrictions and empty otherwise.
    EXPECT_EQ(rows("select ent_idx, player, p1name, playerfname, playersname, partner, partnerfname,"
                   " partnersname, psex, ar, reserve, en, eventfee, sd from evententries order by ent_idx"),
              "1,al day/zoe ray,al day,al,day,zoe ray,zoe,ray,male.female,.,0,pairs,2.5,doubles\n"
              "2,Bo  Kim/Lions,Bo  Kim,Bo,Kim,Lions,Lions,,male.male,,0,pairs,2.5,doubles");
    // Names are split at the first blank, so the double one leaves " Kim" with a leading blank.
    // Lions has no second part and gets pval 0 instead of 1.
    EXPECT_EQ(rows("select pid, player, fname, sname, sex, pval from players where pid>1 order by pid"),
              "2,zoe ray,zoe,ray,female,1\n"
              "3,Bo  Kim,Bo, Kim,male,1\n"
              "4,Lions,Lions,,male,0");
}

TEST_F(Teams, RefusalsLeaveTheRestResolved)
{
    add_player("Al", "Day", "female");
    // The same person twice, apart from case, so this request is refused as if she were taken by
    // another team.
    add_request("f Ann Lee", "f ann lee");
    add_request("f Eve Gray", "f Ida Fox");
    add_request("f Zoe Ray", "m Al Day");
    add_request("f ", "m Cy Ng");
    db.run("update rawdoublesentries set playerfname=' ' where player=''");

    const TeamBatch batch = resolve_all();

    EXPECT_EQ(batch.done, 1);
    // The request without a first name comes first, though it was added last. The message about
    // the sex puts the man first, while the request began with Zoe Ray.
    EXPECT_EQ(
        batch.refusals,
        (QStringList{"could not resolve /Cy Ng- taken", "could not resolve Ann Lee/ann lee-Ann Lee taken",
                     "Al Day was found in db with sex=female-cannot resolve Al Day/Zoe Ray"}));
    EXPECT_EQ(states(), "Ann Lee,free,ann lee,free\n"
                        "Eve Gray,taken,Ida Fox,taken\n"
                        "Zoe Ray,free,Al Day,free\n"
                        ",free,Cy Ng,free");
}

TEST_F(Teams, ByHandInAMixedEvent)
{
    db.run("update events set sex='mixed'");
    add_player("Eve", "Gray", "male");
    const RawPlayer al{"Al Day", "Al", "Day", "male"}, bo{"Bo Kim", "Bo", "Kim", "male"},
        eve{"Eve Gray", "Eve", "Gray", "female"}, zoe{"Zoe Ray", "Zoe", "Ray", "female"},
        sam{"Sam Fox", "Sam", "Fox", ""};
    // Two men are refused, and so is a player without a known sex. This is settled before anyone
    // is added, so the players table still holds Eve Gray alone.
    for (const RawPlayer &other : {bo, sam})
        EXPECT_EQ(
            make_by_hand(al, other).refusal,
            QStringList("this is a mixed event and requires a male and a female player, to make a team"));
    EXPECT_EQ(rows("select player from players"), "Eve Gray");

    // Al Day is added before the stored sex of Eve Gray stops the team, so there is one new player
    // but no team.
    const TeamAnswer refused = make_by_hand(eve, al);
    EXPECT_EQ(refused.refusal,
              (QStringList{"Eve Gray was found in db with sex=male", "cannot resolve Al Day/Eve Gray"}));
    EXPECT_EQ(refused.players_added, 1); // who stays
    EXPECT_EQ(make_by_hand(zoe, al).team, "Al Day/Zoe Ray");
}

TEST_F(Teams, AreRestoredUnlessTheyPlayInTheDraw)
{
    add_request("m Al Day", "f Zoe Ray");
    add_request("m Bo  Kim", "f Ann Lee");
    add_request("f Zoe Ray");
    resolve_all();
    // These two entries have no request to go back to. Restoring them brings no refusal, leaves
    // the requests alone and removes the entries.
    add_entry(event, "Lions");
    add_entry(event, "");
    EXPECT_EQ(restore_teams(db, event, {"Al Day/Zoe Ray", "Lions", "", "Gone/Away"}).refusals,
              QStringList("error:could not find Gone/Away in the entries"));
    EXPECT_EQ(states(), "Al Day,free,Zoe Ray,free\n"
                        "Bo  Kim,taken,Ann Lee,taken\n"
                        "Zoe Ray,free,preq preq,preq");

    // From here on a new team is no longer part of the draw, so the remade Al Day/Zoe Ray can be
    // restored, while the pair resolved earlier cannot.
    db.run("update events set drawdone=1");
    resolve_all(); // too late for the draw
    const auto texts = [](const std::vector<Line> &lines) {
        QStringList all;
        for (const Line &line : lines)
            all << line.text;
        return all;
    };
    EXPECT_EQ(texts(teams_of_event(db, event)), (QStringList{"Al Day/Zoe Ray", "Bo  Kim/Ann Lee"}));
    EXPECT_EQ(texts(restorable_teams(db, event)), QStringList("Al Day/Zoe Ray"));

    const TeamBatch batch = restore_teams(db, event, {"Al Day/Zoe Ray", "Bo  Kim/Ann Lee"});
    EXPECT_EQ(batch.done, 1);
    EXPECT_EQ(
        batch.refusals,
        QStringList("cannot restore:Bo  Kim/Ann Lee-draw is done and team is in the draw (non-reserve)"));
    EXPECT_EQ(rows("select player from evententries"), "Bo  Kim/Ann Lee");
}

TEST_F(Teams, KeepTheirPlayersAmongTheRequests)
{
    add_request("m Al Day", "m Bo Kim");
    add_request("m Bo Kim", "m Al Day");
    add_request("m Cy Ng", "m Ed Fox");
    add_request("m Fi Ray", "m Bo Kim");
    add_request("m Gus Ash", "m Ed Fox");
    add_request("m Hal Orr", "m Ed Fox");
    add_request("m Jo Lux", "m Kai Orr"); // his own, though another one names him, too
    add_request("m Max Poe", "m Jo Lux");
    make_by_hand({"Al Day", "Al", "Day", "male"}, {"Bo Kim", "Bo", "Kim", "male"});
    make_by_hand({"Ed Fox", "Ed", "Fox", "male"}, {"Ivo Lee", "Ivo", "Lee", "male"});
    make_by_hand({"Jo Lux", "Jo", "Lux", "male"}, {"Sam Eck", "Sam", "Eck", "male"});
    // Ed Fox is in a team, so one row is kept for him although three deleted requests named him.
    // Bo Kim needs no new row, since request 2 is his own. Kept rows sort ahead of Max Poe's,
    // which is number 8.
    EXPECT_EQ(delete_raw_entries(db, event, {1, 3, 4, 5, 6, 7}), 5); // 1 is a team
    EXPECT_EQ(states(), "Al Day,taken,Bo Kim,taken\n"
                        "Bo Kim,taken,Al Day,taken\n"
                        "Ed Fox,taken,preq preq,\n"
                        "Jo Lux,taken,preq preq,\n"
                        "Max Poe,free,Jo Lux,taken");
}

} // namespace
