/*
 * Checks the rules that guard an event: which kinds and names fit together, how a fee is read, and
 * what saving, deleting and inserting do to the rows that depend on it. The first tests call plain
 * functions, while the later ones write to a tournament database and look at the tables
 * afterwards, because the name and fee of an event are also kept in its entries and its name in
 * its matches.
 */
#include "events/event_rules.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct EventRules : ::testing::Test, TestTournament {};

TEST_F(EventRules, ChoicesThatExcludeEachOther)
{
    // Sets only the three fields that the rule looks at; an empty answer means that they go
    // together.
    const auto conflict = [](const char *singdobs, const char *sex, const char *pte) {
        Event event;
        event.singdobs = singdobs;
        event.sex = sex;
        event.pte = pte;
        return kind_conflict(event);
    };
    EXPECT_EQ(conflict("singles", "mixed", "e"), "a mixed event cannot be a singles event");
    EXPECT_EQ(conflict("doubles", "mixed", "e"),
              "a doubles event must be players only,teams only but not a mixture of players and teams");
    EXPECT_EQ(conflict("singles", "neutral", "e"), "");
    EXPECT_EQ(conflict("doubles", "mixed", "t"), "");
}

TEST(EventNames, AnEventsNameMustNotContradictItsKind)
{
    // Each forbidden word is reported by itself, so "womens" gives two lines, one for "women" and
    // one for "womens". The name is told in lower case, and the number in front appears for event
    // 4 but not for 0.
    EXPECT_EQ(check_event_names(4, "Womens Singles", "male", "singles"),
              (QStringList{"(4)womens singles,event is male event but contains word 'women'",
                           "(4)womens singles,event is male event but contains word 'womens'"}));
    EXPECT_EQ(check_event_names(0, "mens doubles", "male", "singles"),
              QStringList{"mens doubles,event is singles event but contains word 'doubles'"});
    EXPECT_EQ(check_event_names(0, "open men 45", "neutral", "doubles"),
              QStringList{"open men 45,event is neutral event but contains word 'men'"});
    EXPECT_EQ(check_event_names(0, "mixed singles", "mixed", "doubles").size(), 2);
    EXPECT_TRUE(check_event_names(0, "ladies open doubles", "female", "doubles").isEmpty());
}

TEST_F(EventRules, FeesHaveThreeDecimalsAndHalvesGoToEven)
{
    EXPECT_EQ(fee_of_text("  "), 0);
    EXPECT_EQ(fee_of_text("12.3456"), 12.346);
    // 4.0625 has an exact binary form and lies halfway between 4.062 and 4.063, so it goes to the
    // even 4.062. 12.3456 above is no tie and simply rounds up.
    EXPECT_EQ(fee_of_text("4.0625"), 4.062);
}

TEST_F(EventRules, ANewNameAndFeeReachEveryCopy)
{
    const Event event = *read_event(db, add_event("mens singles"));
    add_entry(event.eid, "Ann Lee");
    db.run("insert into schedule (sid, eid, eventname) values (1, ?, 'mens singles')", {event.eid});
    Event changed = event;
    // Without its outer spaces the name differs from the old one in capitals only, which must
    // still count as a change and reach the copies.
    changed.eventname = " Mens Singles ";
    changed.fee = 12.5;
    // The event has an entry by now, so this part of the change must be dropped while name and fee
    // are saved.
    changed.sex = "female";

    const EventChanges changes = save_event(db, changed);

    EXPECT_TRUE(changes.name);
    EXPECT_TRUE(changes.fee);
    EXPECT_EQ(db.text("select en from evententries"), "Mens Singles");
    EXPECT_EQ(db.text("select eventname from schedule"), "Mens Singles");
    EXPECT_EQ(db.text("select eventfee from evententries"), "12.5");
    EXPECT_EQ(read_event(db, event.eid)->sex, "male") << "entries fix the kind";
}

TEST_F(EventRules, DeletingTakesAllThatHangsOnAnEventButSparesDrawnOnes)
{
    const qint64 gone = add_event("a");
    const qint64 drawn = add_event("b");
    add_entry(gone, "Ann Lee");
    db.run("insert into force_draw (eid, pos) values (?, 1)", {gone});
    db.run("update events set drawdone=1 where eid=?", {drawn});

    // The answer lists the events that were spared, here the drawn one.
    EXPECT_EQ(delete_events(db, {gone, drawn}), std::vector{drawn});

    EXPECT_EQ(db.number("select count(*) from events"), 1);
    // All rows added to these two tables belong to the deleted event, so a sum of 0 means that
    // both are empty.
    EXPECT_EQ(db.number("select count(*) from evententries") + db.number("select count(*) from force_draw"),
              0);
}

TEST_F(EventRules, ANewEventTakesTheDefaultDrawType)
{
    Event event;
    event.eventname = "a";
    EXPECT_EQ(insert_event(db, event, 0).drawtype, "ko");
    // Inserted with 2 instead of 0, the event becomes a round robin with pts 2. It is read back
    // from the database to show that both values were stored.
    const Event round_robin = *read_event(db, insert_event(db, event, 2).eid);
    EXPECT_EQ(round_robin.drawtype, "rr");
    EXPECT_EQ(round_robin.pts, 2);
}

} // namespace
