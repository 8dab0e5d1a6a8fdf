/*
 * Checks how rows of the force_draw table become the sides of a first round. place() writes the
 * rows directly, and force_first_round() either returns the sides in order of position, a refusal
 * when no rows exist, or a report naming the players who are not among the event's entries. The
 * tests fill players and entries first, since rows are matched against them by name.
 */
#include "draw/making/force_draw.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct ForceDraw : testing::Test, TestTournament {
    Event event = *read_event(db, add_event("singles"));

    // Leaves the country column unset, which lets the first test see it filled in by
    // force_first_round().
    void place(int pos, const QString &player, const QString &seed = {})
    {
        db.run("insert into force_draw (eid, pos, player, seed, psex) values (?, ?, ?, ?, 'male')",
               {event.eid, pos, player, seed});
    }
};

TEST_F(ForceDraw, everybody_stands_where_the_director_put_him)
{
    add_player("Ann", "Lee");
    db.run("update players set country='abc', availabilityrestrictions='late'");
    add_entry(event.eid, "Ann Lee");
    add_entry(event.eid, "Eva", true);
    // Positions are inserted out of order on purpose; the sides must still come out as 1 to 4.
    place(2, "bye", "4");
    place(1, "Ann Lee", "1");
    place(4, " ", "2");
    place(3, "eva ");

    const FirstRound round = force_first_round(db, event);
    ASSERT_EQ(round.refusal, "");
    ASSERT_EQ(round.sides.size(), 4);
    EXPECT_EQ(round.sides[0], (Side{"Ann Lee", "Ann Lee", "Ann Lee", "abc", "1", ".", "m"}));
    EXPECT_EQ(round.sides[1], side_of_placeholder(Placeholder::Bye));
    // "eva " is matched to the entry "Eva" in spite of case and the trailing blank, but the side
    // keeps the text as it was laid out.
    EXPECT_EQ(round.sides[2].name, "eva ");
    // A name of one blank counts as a bye, and its seed 2 is dropped just as seed 4 is on position
    // 2.
    EXPECT_EQ(round.sides[3], side_of_placeholder(Placeholder::Bye));
    EXPECT_EQ(db.text("select country from force_draw where pos=1"), "abc");
}

TEST_F(ForceDraw, nothing_laid_out_is_refused)
{
    EXPECT_EQ(force_first_round(db, event).refusal, "No force draw configuration defined");
}

TEST_F(ForceDraw, names_that_left_the_event_are_reported)
{
    add_entry(event.eid, "Ann Lee");
    // Eva is entered, but in another event, so she must still be reported. The empty name and
    // "Bye" on positions 3 and 4 must not be.
    add_entry(event.eid + 1, "Eva");
    place(1, "Ann Lee");
    place(2, "Eva ");
    place(3, "");
    place(4, "Bye");
    const QStringList report = {
        "Force Draw Ambiguity",
        "",
        "1) Your force draw configuration contains players that are not in your event entries (non-reserve) "
        "for "
        "this draw",
        "2) All players that are in your force draw configuration must be in your event entries "
        "(non-reserve)",
        "3) Players were removed using the 'draw configuration' tool,'remove' function",
        "4) The following players are in your force draw configuration but not in your event entries "
        "(non-reserve)",
        "",
        "  Eva",
        "",
        "5)You can reset your force draw configuration using the 'force draw config'. tool",
    };
    const FirstRound round = force_first_round(db, event);
    EXPECT_TRUE(round.sides.empty());
    EXPECT_EQ(round.report, report);
    event.singdobs = "doubles";
    // Index 4 is the line numbered 3, as the title and an empty line come first.
    EXPECT_EQ(force_first_round(db, event).report[4],
              "3) Players were restored/removed using the 'resolve doubles' tool");
}

} // namespace
