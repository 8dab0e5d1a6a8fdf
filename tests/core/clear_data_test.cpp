/*
 * Clears a filled tournament in chosen parts and counts beforehand what would be lost. The fixture
 * puts one row of each kind into the database, so a count of 1 or 0 tells whether a part survived.
 * Draws, folders and the schedule go whatever is chosen, while players, events, entries, payments,
 * days and details follow the ClearTournament flags. Each clearing runs in a transaction that is
 * rolled back, which lets one fixture serve the whole table.
 */
#include "core/clear_data.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct ClearData : TestTournament, ::testing::Test {
    ClearData()
    {
        db.run("insert into folders (fid, nm) values (4, 'juniors')");
        add_player("Ann", "Lee", "female", 4);
        db.run("update players set numevents=1, player_bill=9, amount_player_has_paid=8,"
               " amount_player_must_pay=1, paid_state='ob'");
        // Wildcards and qualifiers add up to 5, the number that the sum over events is later
        // compared with.
        db.run("insert into events (eid, eventname, drawdone, drawsize, timestamp_text, wildcards, "
               "qualifiers) values (1, 'open', 1, 8, 'Friday', 2, 3)");
        add_entry(1, "Ann Lee");
        db.run("update evententries set drawdone=1");
        db.run("insert into rawdoublesentries (eid) values (1)");
        db.run("insert into schedule (eid) values (1)");
        db.run("insert into force_draw (eid) values (1)");
        db.run("insert into scheduledays (sdate, live_cnt, live_cnt_ind, ind) values ('fri05oct07', 3, '?', "
               "'?')");
        db.run("insert into scheduledays_courts (sdate, idx, cid, dead_cnt) values ('fri05oct07', 1, 1, 2)");
        db.run("update tournament set tournament='Open', venue='Hall', dates='fri05oct07-fri05oct07', "
               "maxevents=3");
    }
    qint64 count(const char *table) { return db.number(QString("select count(*) from ") + table); }
};

} // namespace

TEST_F(ClearData, ClearsWhatWasChosenAndAlwaysTheDraws)
{
    struct Case {
        ClearTournament what;
        int players, events, entries, days;
        const char *name;
    };
    // Entries go with the players or the events they belong to, so either flag brings their count
    // to 0. Two days are the added one and the blank day with idx 0, which stays even when days
    // are cleared.
    const Case cases[] = {
        {{}, 1, 1, 1, 2, "Open"},
        {{.players = true}, 0, 1, 0, 2, "Open"},
        {{.events = true}, 1, 0, 0, 2, "Open"},
        {{.entries = true}, 1, 1, 0, 2, "Open"},
        {{.payments = true}, 1, 1, 1, 2, "Open"},
        {{.days = true}, 1, 1, 1, 1, "Open"},
        {{.details = true}, 1, 1, 1, 2, ""},
    };
    int number = 0;
    for (const Case &c : cases) {
        SCOPED_TRACE(number++);
        // An empty local type cannot be mistaken for an error thrown by the clearing itself, which
        // EXPECT_THROW would then report.
        struct Undo {};
        const auto clear = [&] {
            clear_tournament_data(db, c.what);
            EXPECT_EQ(count("players"), c.players);
            EXPECT_EQ(count("events"), c.events);
            EXPECT_EQ(count("evententries"), c.entries);
            EXPECT_EQ(count("rawdoublesentries"), c.entries);
            // Clearing the entries also resets these two columns in an event that stays: 5 * 1 * 0
            // = 0. Without events the sum runs over no rows and reads as 0.
            EXPECT_EQ(db.number("select sum(wildcards + qualifiers) from events"), 5 * c.events * c.entries);
            // Without players there is no row and the text is empty. Cleared payments leave zeros
            // and an empty paid_state, so "ob" disappears from the end.
            EXPECT_EQ(
                db.text("select numevents || ' ' || player_bill || ' ' || amount_player_has_paid || ' ' ||"
                        " amount_player_must_pay || paid_state from players"),
                c.players == 0    ? ""
                : c.what.payments ? "0 0.0 0.0 0.0"
                                  : "1 9.0 8.0 1.0ob");
            EXPECT_EQ(count("scheduledays"), c.days);
            // The blank day has no court row, hence one fewer than the days.
            EXPECT_EQ(count("scheduledays_courts"), c.days - 1);
            EXPECT_TRUE(db.exists("select 1 from scheduledays where idx=0 and sdate=''"));
            // The dates belong to the days and not to the details: clearing the details empties
            // the name but leaves the dates.
            EXPECT_EQ(db.text("select dates from tournament").isEmpty(), c.what.days);
            EXPECT_EQ(db.text("select tournament from tournament"), c.name);
            EXPECT_EQ(db.number("select maxevents from tournament"), 3);

            // Counts cannot be negative, so a sum of 0 means that each of the three tables is
            // empty.
            EXPECT_EQ(count("schedule") + count("folders") + count("force_draw"), 0);
            EXPECT_FALSE(db.exists("select 1 from players where fid<>0"));
            EXPECT_FALSE(
                db.exists("select 1 from events where drawdone<>0 or drawsize<>0 or timestamp_text<>''"));
            EXPECT_FALSE(db.exists("select 1 from evententries where drawdone<>0"));
            EXPECT_FALSE(
                db.exists("select 1 from scheduledays where live_cnt<>0 or live_cnt_ind<>'' or ind<>''"));
            EXPECT_FALSE(db.exists("select 1 from scheduledays_courts where dead_cnt<>0"));
        };
        // Whoever refuses what should have come in its place gets everything back.
        EXPECT_THROW(db.transaction([&] {
            clear();
            throw Undo();
        }),
                     Undo);
        // The rollback has to bring the rows back, or the next case would start from an emptied
        // tournament.
        EXPECT_EQ(count("schedule"), 1);
        EXPECT_EQ(count("players"), 1);
    }
}

TEST_F(ClearData, CountsWhatWouldGo)
{
    // Draws and folders are named even when nothing is chosen. Clearing players also counts their
    // entries, doubles requests and payments. A part with nothing to lose is left out of the text.
    const std::pair<ClearTournament, const char *> cases[] = {
        {{}, "1 draw, 1 folder"},
        {{.events = true}, "1 draw, 1 event, 1 entry, 1 doubles request, 1 folder"},
        {{.players = true}, "1 draw, 1 player, 1 entry, 1 doubles request, 1 payment, 1 folder"},
        {{.payments = true, .days = true}, "1 draw, 1 payment, 1 day, 1 folder"},
    };
    for (const auto &[what, text] : cases)
        EXPECT_EQ(tournament_losses(db, what).text(), text);
}
