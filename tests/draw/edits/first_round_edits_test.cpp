/*
 * Runs first-round edits against a stored draw of four and checks what they leave in the database.
 * The tests go through edit, which loads the saved draw anew, hands one place of it to a change
 * and returns the change's answer. Then at, reserves, open_places and direct queries read back the
 * draw, the entries, the event and the schedule. Edits within a test therefore build on each other
 * through the database alone, with no sheet kept between them.
 */
#include "draw/edits/first_round_edits.h"

#include "draw/saved_draws.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

// A saved draw of 4: the seed "1" against a bye, two more players against each other.
struct FirstRoundEdits : testing::Test, TestTournament {
    // Has to stay above reserve, whose initializer calls add_reserve, which already uses
    // event.eid.
    const Event event = *read_event(db, add_event("mens singles"));
    const qint64 reserve = add_reserve();

    FirstRoundEdits()
    {
        for (const char *name : {"Jacob Smith", "Ann Lee", "Bo Kim"})
            add_entry(event.eid, name);
        // The seed is stored twice, as a number with the entry and as text in the draw. Without
        // this number, "Jacob Smith 0" in a later test could not show that a replaced seed loses
        // it.
        db.run("update evententries set seeding=1 where player='Jacob Smith'");
        KnockoutSheet sheet({{"Jacob Smith", "J.Smith", "J.Smith", "usa", "1", ".", "m"},
                             side_of_placeholder(Placeholder::Bye),
                             {"Ann Lee", "Ann Lee", "Ann Lee", "ger", "", "", "f"},
                             {"Bo Kim", "Bo Kim", "Bo Kim", "", "2", "", "m"}});
        sheet.never_saved = true;
        save_draw(db, event, sheet);
    }

    // His name is too long for the draw.
    qint64 add_reserve()
    {
        const QString name = "Johannes-Christian Smith";
        const qint64 entry = add_entry(event.eid, name, true);
        db.run("update evententries set playerfname='Johannes-Christian', playersname='Smith', psex='male',"
               " country='fra', ar='..' where ent_idx=?",
               {entry});
        add_player("Johannes-Christian", "Smith");
        // The entry says 'fra' and the player 'swe', so a test can tell Countries::AsStored from
        // Countries::Refreshed by the country that reaches the draw.
        db.run("update players set country='swe'");
        return entry;
    }

    template <class Change>
    bool edit(int place, Change change)
    {
        return change(FirstRoundEdit{db, event, *load_knockout(db, event.eid), place});
    }
    Side at(int place) { return load_knockout(db, event.eid)->side(1, place); }
    QString open_places() { return db.text("select wildcards||' '||qualifiers from events"); }
    QString reserves() // with their seeds
    {
        QStringList names;
        db.each("select player||' '||seeding as text from evententries where reserve=1 order by player", {},
                [&](const Row &row) { names += row.text("text"); });
        return names.join(", ");
    }
};

TEST_F(FirstRoundEdits, PutAReserveInForASeed)
{
    EXPECT_TRUE(
        edit(1, [&](const auto &edit) { return put_in_reserve(edit, reserve, Countries::AsStored); }));
    // The reserve takes over the seed of the place. His short name is JSmith because the draw
    // loaded for the edit still has J.Smith, the name of the man who leaves.
    EXPECT_EQ(at(1), (Side{"Johannes-Christian Smith", "JSmith", "JSmith", "fra", "1", "..", "m"}));
    EXPECT_EQ(reserves(), "Jacob Smith 0");
    EXPECT_EQ(db.text("select mtttt||p1||match_state from schedule where mt='1.1'"),
              "Johannes-Christian SmithJohannes-Christian Smith0");
    EXPECT_FALSE(has_unsaved_edits(db, event.eid));
}

TEST_F(FirstRoundEdits, PutAReserveInForABye)
{
    edit(2, [&](const auto &edit) { return put_in_reserve(edit, reserve, Countries::Refreshed); });
    EXPECT_EQ(at(2).country, "swe");
    EXPECT_EQ(at(2).seeding, "");
    EXPECT_EQ(reserves(), "");
    EXPECT_NE(db.text("select match_state from schedule where mt='1.1'"), match_bye);
}

TEST_F(FirstRoundEdits, MakePlaceholders)
{
    const auto put = [&](int place, Placeholder kind) {
        return edit(place, [&](const auto &edit) { return put_in_placeholder(edit, kind); });
    };
    db.run("update events set wildcards=2, qualifiers=3"); // which a forced draw has none of
    EXPECT_TRUE(put(4, Placeholder::Qualifier));
    // The counts are set from the draw, not added to the old ones: 2 and 3 become 0 and 1, not 2
    // and 4.
    EXPECT_EQ(open_places(), "0 1"); // of the next draw
    EXPECT_EQ(at(4), (Side{"qualifier", "qualifier", "qualifier", "", "q", "", ""}));
    EXPECT_EQ(reserves(), "Bo Kim 0, Johannes-Christian Smith 0");
    // No entry leaves the draw here, as a qualifier held the place, and the change returns false.
    // Replacing Bo Kim above returned true and made him a reserve.
    EXPECT_FALSE(put(4, Placeholder::Bye));
    EXPECT_EQ(at(4), (Side{"bye", "bye", "bye", "", "", "", ""}));
    EXPECT_EQ(db.text("select match_state from schedule where mb='1.4'"), match_bye);
    EXPECT_EQ(open_places(), "0 0");

    put(4, Placeholder::Qualifier);
    put(4, Placeholder::Wildcard);
    EXPECT_EQ(open_places(), "1 0");
    edit(4, [&](const auto &edit) { return put_in_reserve(edit, reserve, Countries::AsStored); });
    EXPECT_EQ(open_places(), "0 0");
}

TEST_F(FirstRoundEdits, ChangeShortNamesAndPlayersWithTheirScore)
{
    const auto score = [&] { return db.text("select matchscore||imatchscore from schedule where mt='1.3'"); };
    db.run("update schedule set matchscore='4-1', imatchscore='4-1' where mt='1.3'"); // it has begun
    EXPECT_FALSE(edit(3, [](const auto &edit) { return change_short_names(edit, " A. Lee", "Lee"); }));
    EXPECT_EQ(at(3), (Side{"Ann Lee", " A. Lee", "Lee", "ger", "", "", "f"}));
    // Two columns read together, "4-1" twice: new short names leave a begun match its score.
    EXPECT_EQ(score(), "4-14-1");
    edit(3, [&](const auto &edit) { return put_in_reserve(edit, reserve, Countries::AsStored); });
    EXPECT_EQ(score(), "") << "it goes with its player";
}

TEST_F(FirstRoundEdits, HappenWholeOrNotAtAll)
{
    // Created after the fixture has saved its draw, so that it is the edit's own update of
    // schedule that fails.
    db.run("create trigger full before update on schedule begin select raise(abort, 'disk full'); end");
    const auto put_in = [&](const auto &edit) { return put_in_reserve(edit, reserve, Countries::Refreshed); };
    EXPECT_THROW(edit(1, put_in), DatabaseError);
    EXPECT_EQ(reserves(), "Johannes-Christian Smith 0");
    // 'swe' here would mean that the refreshed country stayed behind after the failure.
    EXPECT_EQ(db.text("select country from evententries where ent_idx=?", {reserve}), "fra");
}

} // namespace
