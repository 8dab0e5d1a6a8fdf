#include "events/event_rules.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct EventRules : ::testing::Test, TestTournament {};

TEST_F(EventRules, ChoicesThatExcludeEachOther)
{
    const auto refusal = [](const char *singdobs, const char *sex, const char *pte) {
        Event event;
        event.singdobs = singdobs;
        event.sex = sex;
        event.pte = pte;
        const auto found = check_event_kind(event);
        return found ? found->text : QString();
    };
    EXPECT_EQ(refusal("singles", "mixed", "e"), "a mixed event cannot be a singles event");
    EXPECT_EQ(refusal("doubles", "mixed", "e"),
              "a doubles event must be players only,teams only but not a mixture of players and teams");
    EXPECT_EQ(refusal("singles", "neutral", "e"), "");
    EXPECT_EQ(refusal("doubles", "mixed", "t"), "");
}

TEST_F(EventRules, NameAndFeeAsTyped)
{
    const qint64 first = add_event("Mens Singles");
    struct {
        const char *name, *fee;
        qint64 eid;
        const char *text;
    } const cases[] = {
        {"  ", "", 0, "value required"},
        {"open (a)", "", 0, "illegal character"},
        {"open", ".", 0, "invalid double value"},
        {"open", "1.2.3", 0, "invalid double value, more than one point (.)"},
        {"open", " 5", 0, "invalid character for double"},
        {"open", "-5", 0, "invalid character for double"},
        {"open", "5.", 0, ""},
        {" mens singles ", "", 0, "already have an event of this name"},
        {"mens singles", "", first + 1, "already have an event named mens singles"},
        {"mens singles", "", first, ""},
    };
    for (const auto &typed : cases) {
        const auto found = check_event_texts(db, typed.eid, typed.name, typed.fee);
        EXPECT_EQ(found ? found->text : QString(), typed.text) << typed.name << " " << typed.fee;
    }
}

TEST_F(EventRules, FeesHaveThreeDecimalsAndHalvesGoToEven)
{
    EXPECT_EQ(fee_of_text("  "), 0);
    EXPECT_EQ(fee_of_text("12.3456"), 12.346);
    EXPECT_EQ(fee_of_text("4.0625"), 4.062);
}

TEST_F(EventRules, ANewNameAndFeeReachEveryCopy)
{
    const Event event = *read_event(db, add_event("mens singles"));
    add_entry(event.eid, "Ann Lee");
    db.run("insert into schedule (sid, eid, eventname) values (1, ?, 'mens singles')", {event.eid});
    Event changed = event;
    changed.eventname = " Mens Singles ";
    changed.fee = 12.5;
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

    EXPECT_EQ(delete_events(db, {gone, drawn}), std::vector{drawn});

    EXPECT_EQ(db.number("select count(*) from events"), 1);
    EXPECT_EQ(db.number("select count(*) from evententries") + db.number("select count(*) from force_draw"),
              0);
}

TEST_F(EventRules, ANewEventTakesTheDefaultDrawType)
{
    Event event;
    event.eventname = "a";
    EXPECT_EQ(::add_event(db, event, 0).drawtype, "ko");
    const Event round_robin = *read_event(db, ::add_event(db, event, 2).eid);
    EXPECT_EQ(round_robin.drawtype, "rr");
    EXPECT_EQ(round_robin.pts, 2);
}

} // namespace
