/*
 * Checks the way of a knockout sheet between memory and the tables events, evententries and
 * schedule. The tests build a draw of eight, save it, change places in memory, store these edits
 * and read the columns back as text. An edit goes into the columns that begin with i and marks its
 * rows as changed; save_draw carries it over into the columns without the i, and rollback_draw
 * drops it. With save_as_you_go set, storing an edit saves it too.
 */
#include "core/numbers.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct FixedClock : Clock {
    QDateTime time{QDate(2007, 10, 5), QTime(9, 4, 3)};
    QDateTime now() const override { return time; }
};

// The three forms of the name differ, as in Ann, Ann 1 and Ann 2, so that a form stored in the
// wrong column is noticed.
Side player(const QString &name, const QString &seeding = "")
{
    return {name, name + " 1", name + " 2", "ger", seeding, ".", "m"};
}

struct SheetRecords : ::testing::Test, TestTournament {
    FixedClock clock;
    Replaceable<Clock>::StandIn stand_in{clock};
    const Event event = *read_event(db, add_event("mens singles"));

    // A draw of 8 in which the second place is a bye and all others are entries.
    KnockoutSheet new_sheet()
    {
        std::vector<Side> sides;
        for (const char *name : {"Ann", "bye", "Cid", "Dan", "Eva", "Fay", "Gus", "Hal"}) {
            sides.push_back(player(name));
            if (sides.size() != 2)
                add_entry(event.eid, name);
        }
        sides[0].seeding = "1";
        sides[1] = {"bye", "bye", "bye", "", "", "", ""};
        KnockoutSheet sheet(sides);
        // Makes the next save a first one, which replaces the rows of the event; until then edits
        // of this sheet are not stored.
        sheet.never_saved = true;
        return sheet;
    }
    std::unique_ptr<KnockoutSheet> saved_sheet()
    {
        save_draw(db, event, new_sheet());
        return load_knockout(db, event.eid);
    }
    void edit(const KnockoutSheet &sheet, std::vector<SheetPlace> places, bool save_as_you_go = false)
    {
        store_sheet_edits(db, event.eid, sheet, places, save_as_you_go);
    }
    // Finds the match by either of its places, written as round.place: 1.3 and 1.4 both give the
    // second match of round 1. The column becomes part of the SQL text, so it may be an expression
    // that joins several columns.
    QString value(const char *column, const char *place)
    {
        return db.text(QString("select %1 from schedule where eid=? and (mt=? or mb=?)").arg(column),
                       {event.eid, place, place});
    }
    QString drawn_state()
    {
        return db.text("select drawdone||' '||drawsize||' '||drawtype||' '||timestamp_text from events "
                       "where eid=?",
                       {event.eid});
    }
};

TEST_F(SheetRecords, ADrawIsLoadedAsItWasSaved)
{
    KnockoutSheet sheet = new_sheet();
    sheet.side(2, 1) = sheet.side(1, 1);
    sheet.side(2, 2) = sheet.side(1, 4);
    sheet.side(3, 1) = sheet.side(4, 1) = player("Zoe/Amy", "2");
    sheet.match(1, 2) = {"6-1", "6-1 6-0", {}};
    sheet.match(3, 1) = {"7-5", "", {}};

    save_draw(db, event, sheet);
    const auto loaded = load_knockout(db, event.eid);

    ASSERT_TRUE(loaded);
    EXPECT_FALSE(loaded->never_saved);
    EXPECT_EQ(loaded->timestamp_text, "Friday, October 05, 2007 09:04:03");
    for (int round = 1; round <= 4; ++round)
        for (int place = 1; place <= sheet.places(round); ++place)
            EXPECT_EQ(loaded->side(round, place), sheet.side(round, place)) << round << "." << place;
    EXPECT_EQ(loaded->match(1, 2).long_score, "6-1 6-0");
    EXPECT_EQ(loaded->match(3, 1).score, "7-5");
    QStringList states;
    for (const MatchPlay &play : loaded->match_plays())
        states += play.match_state;
    // In the order of the matches: 0 for Ann against the bye, 3 where two players have a winner, 2
    // where two players have none yet, and 1 where a player is lacking. The final is 1 although
    // its winner's place is filled, because nobody stands in 3.2.
    EXPECT_EQ(states.join(' '), "0 3 2 2 3 1 1");

    EXPECT_EQ(drawn_state(), "1 8 ko Friday, October 05, 2007 09:04:03");
    EXPECT_EQ(db.number("select min(drawdone) from evententries"), 1);
    EXPECT_EQ(value("mwttt||mwfrn||mwtag||imwttt", "1.4"), "DanDan 1Dan 2Dan");
    // The winner's place has a row of its own, the eighth, and a pair is split at the slash into
    // p1 and p2.
    EXPECT_EQ(value("p1||','||p2||','||ip2||mwttt", "4.1"), "Zoe,Amy,Amy");
    EXPECT_FALSE(has_unsaved_edits(db, event.eid));
}

TEST_F(SheetRecords, NothingIsLoadedWithoutRecords)
{
    db.run("update events set drawsize=8");
    EXPECT_FALSE(load_knockout(db, event.eid));
}

TEST_F(SheetRecords, AFirstSaveReplacesWhatIsLeftOfAnEarlierDraw)
{
    saved_sheet();
    db.run("update schedule set mtttt='old'");
    // The sheet is built anew and marked as never saved, so 8 rows remain and not 16.
    saved_sheet();
    EXPECT_EQ(db.number("select count(*) from schedule"), 8);
    EXPECT_FALSE(db.exists("select 1 from schedule where mtttt='old'"));
}

TEST_F(SheetRecords, EntriesThatWereNotDrawnBecomeReserves)
{
    KnockoutSheet sheet = new_sheet();
    add_entry(event.eid, "Late");
    db.run("update evententries set seeding=3 where player='Late'");
    db.run("update evententries set reserve=1 where player='Cid'");
    const auto reserves = [&] {
        return db.text("select group_concat(player||seeding) from evententries where reserve=1");
    };
    save_draw(db, event, sheet);
    // Late was not drawn, so he becomes a reserve and his seeding of 3 is cleared. Cid is drawn
    // but keeps the mark he had; a forced draw takes it from him below.
    EXPECT_EQ(reserves(), "Cid0,Late0");
    sheet.made_by_force_draw = true;
    save_draw(db, event, sheet);
    EXPECT_EQ(reserves(), "Late0");
}

TEST_F(SheetRecords, AnEditCountsForEveryoneFromTheNextSaveOn)
{
    const auto sheet = saved_sheet();
    sheet->side(2, 3) = sheet->side(1, 5);
    sheet->match(1, 3).score = "6-4";
    // Place 6 stands for the whole match. The row of match 2.3, where the winner goes on, is
    // written as well, hence the two changed rows below.
    edit(*sheet, {{1, 6}});

    EXPECT_EQ(value("imbttt||imwttt||imatchscore||mwttt||matchscore", "1.6"), "FayEva6-4");
    EXPECT_EQ(value("imtttt||imt_country||ip1||mtttt", "2.3"), "EvagerEva");
    EXPECT_EQ(db.number("select sum(changed) from schedule"), 2);

    clock.time = clock.time.addSecs(60);
    save_draw(db, event, *sheet);
    EXPECT_FALSE(has_unsaved_edits(db, event.eid));
    EXPECT_EQ(value("mwttt||matchscore||match_state", "1.6"), "Eva6-43");
    EXPECT_EQ(value("mtttt", "2.3"), "Eva");
    EXPECT_EQ(drawn_state(), "1 8 ko Friday, October 05, 2007 09:05:03");

    clock.time = clock.time.addSecs(60);
    save_draw(db, event, *sheet);
    EXPECT_EQ(drawn_state(), "1 8 ko Friday, October 05, 2007 09:05:03") << "there was nothing to save";
}

TEST_F(SheetRecords, AWinnerOfTwoRoundsBetweenTwoSavesKeepsAllValues)
{
    auto sheet = saved_sheet();
    const Side ann = sheet->side(1, 1);
    sheet->side(2, 1) = ann;
    edit(*sheet, {{1, 1}});
    sheet->side(3, 1) = ann;
    // The match at 2.1 is touched by both edits, first with Ann coming in and then with Ann as its
    // winner; the second must not lose what the first one stored.
    edit(*sheet, {{2, 1}});
    save_draw(db, event, *sheet);
    EXPECT_EQ(load_knockout(db, event.eid)->side(3, 1), ann);
}

TEST_F(SheetRecords, EditsThatWereNeverSavedCanBeDropped)
{
    auto sheet = saved_sheet();
    sheet->side(1, 3).first_round_name = "CID 1"; // letter case alone is an edit too
    sheet->match(1, 2).score = "6-1";
    edit(*sheet, {{1, 3}});
    sheet->match(1, 2).score = "";
    edit(*sheet, {{1, 3}});
    EXPECT_TRUE(has_unsaved_edits(db, event.eid));

    rollback_draw(db, event.eid);
    sheet = load_knockout(db, event.eid);
    EXPECT_EQ(sheet->side(1, 3).first_round_name, "Cid 1");
    EXPECT_FALSE(has_unsaved_edits(db, event.eid));
    sheet->match(1, 2).score = "6-2";
    edit(*sheet, {{1, 3}});
    save_draw(db, event, *sheet);
    EXPECT_EQ(value("mtfrn||matchscore", "1.3"), "Cid 16-2");
}

TEST_F(SheetRecords, APlayersNoteLeavesTheMatchWithHim)
{
    auto sheet = saved_sheet();
    const auto win = [&](int place, bool save_as_you_go = false) {
        sheet->side(2, 3) = place == 0 ? Side() : sheet->side(1, place);
        edit(*sheet, {{1, 5}}, save_as_you_go);
    };
    const auto notes = [&] { return value("p1_matchnote||','||p3_matchnote||','||mg_matchnote", "2.3"); };
    const auto take_notes = [&] {
        db.run(
            "update schedule set p1_matchnote='fee', p3_matchnote='late', mg_matchnote='TV' where mt='2.3'");
    };
    sheet->side(2, 4) = sheet->side(1, 7);
    edit(*sheet, {{1, 7}});
    win(5);
    save_draw(db, event, *sheet);
    take_notes();

    // Another winner and back again before a save: the player in 2.3 is the saved one in the end,
    // so his note stays.
    win(6);
    win(5);
    sheet->match(2, 2).score = "6-1";
    edit(*sheet, {{2, 3}});
    save_draw(db, event, *sheet);
    EXPECT_EQ(notes(), "fee,late,TV");
    win(6);
    sheet = load_knockout(db, event.eid); // never saved
    EXPECT_EQ(notes(), "fee,late,TV");
    // Until the save the notes are left alone; then p1_matchnote goes with the player who left,
    // while the other two stay with the match.
    win(6);
    save_draw(db, event, *sheet);
    EXPECT_EQ(notes(), ",late,TV");

    take_notes();
    win(6, true);
    EXPECT_EQ(notes(), "fee,late,TV");
    win(0, true);
    EXPECT_EQ(notes(), ",late,TV");
}

TEST_F(SheetRecords, SavingAsYouGoAlsoNumbersTheOrderOfPlayAnew)
{
    const auto sheet = saved_sheet();
    db.run("update events set timestamp_text='then'");
    // Puts matches 2, 3 and 4 in one queue under these numbers. Once match 2 has a winner its live
    // number is 0, and match 3 moves up to 1.
    db.run("update schedule set day_idx=1, cid=1, matchnumber=match where rid=1 and match>1");
    sheet->side(2, 2) = sheet->side(1, 3);
    edit(*sheet, {{1, 3}}, true);

    EXPECT_FALSE(has_unsaved_edits(db, event.eid));
    EXPECT_FALSE(drawn_state().endsWith("then")) << "papers of before and after differ";
    EXPECT_EQ(value("mwttt||match_state||matchnumber_live", "1.3"), "Cid30");
    EXPECT_EQ(value("mbttt", "2.2"), "Cid");
    EXPECT_EQ(value("matchnumber_live", "1.5"), "1");
}

TEST_F(SheetRecords, NothingIsStoredOfADrawThatWasNeverSaved)
{
    saved_sheet();
    KnockoutSheet sheet = new_sheet();
    sheet.match(1, 1).score = "6-1";
    edit(sheet, {{1, 1}}, true);
    EXPECT_EQ(value("matchscore||imatchscore", "1.1"), "");
}

TEST_F(SheetRecords, DeletingADrawLeavesTheEventUndrawn)
{
    saved_sheet();
    const Event other = *read_event(db, add_event("other"));
    // The sheet adds its players to the first event here too, so the other event has no entries.
    // That is why the highest drawdone of all entries can be 0 after one deletion.
    save_draw(db, other, new_sheet());
    // The numbers run through both first rounds; when one draw is gone, the four matches that are
    // left close up to 1 to 4.
    db.run("update schedule set day_idx=1, cid=1, matchnumber=sid where rid=1");

    delete_draw(db, event.eid);
    EXPECT_EQ(drawn_state(), "0 0 ko ");
    EXPECT_EQ(db.number("select max(drawdone) from evententries"), 0);
    EXPECT_EQ(db.text("select group_concat(matchnumber) from schedule where rid=1"), "1,2,3,4");

    delete_all_draws(db);
    EXPECT_FALSE(db.exists("select 1 from schedule"));
    EXPECT_FALSE(db.exists("select 1 from events where drawdone<>0 or drawsize<>0"));
}

} // namespace
