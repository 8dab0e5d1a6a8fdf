/*
 * Checks how a filter text, a row of choices each ended by "^", picks and orders the events of a
 * list, and how it is told to the user. The fixture's four events differ in kind, sex, type, draw
 * and entries, so that each choice separates some from the others. They are numbered from 1 in the
 * order they are added, and the expected lists rely on that.
 */
#include "events/event_filter.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct EventFilterTest : testing::Test, TestTournament {
    EventFilterTest()
    {
        add_event("mens singles", "singles", "male", "p");
        add_event("Club pairs", "doubles", "neutral", "t");
        add_event("mixed", "doubles", "mixed", "p");
        add_event("Angling", "singles", "neutral", "e");
        db.run("update events set drawdone=1 where eid=3");
        add_entry(1, "Bob Ray");
        // A request for a partner is enough for an event to count as having entries, although
        // event 2 has no row in evententries.
        db.run("insert into rawdoublesentries (rdidx, eid, player) values (1, 2, 'Ann Lee')");
        add_entry(3, "Ann Lee/Bob Ray"); // a doubles event whose pairs are all resolved
    }
};

TEST_F(EventFilterTest, lists_what_passes_in_the_order_asked_for)
{
    // Each row gives the event ids in the order they must be listed. Sorting by drawdone puts the
    // drawn event 3 first and leaves the others by number. A choice with quotes in it is compared
    // as plain text and matches no event.
    const struct {
        const char *filter;
        std::vector<qint64> eids;
    } cases[] = {
        {"*^*^*^*^*^event number^", {1, 2, 3, 4}},
        {"*^*^*^*^*^event name^", {4, 2, 1, 3}},
        {"*^*^*^*^*^drawdone^", {3, 1, 2, 4}},
        {"singles^*^*^*^*^event number^", {1, 4}},
        {"*^neutral^*^*^*^event name^", {4, 2}},
        {"*^*^players only^*^*^event number^", {1, 3}},
        {"*^*^teams only^*^*^event number^", {2}},
        {"*^*^either^*^*^event number^", {4}},
        {"*^*^*^draw done^*^event number^", {3}},
        {"doubles^*^*^draw not done^*^event number^", {2}},
        {"*^*^*^*^has entries^event number^", {1, 2, 3}},
        {"*^*^*^*^has no entries^event number^", {4}},
        {"doubles^*^*^*^has no entries^event number^", {}},
        {"x' or '1'='1^*^*^*^*^event number^", {}},
        // No filter at all hides every event with entries.
        {"", {4}},
        {"0", {4}},
        {"*^*^*^*^*", {4}}, // nothing ends the fifth choice
        {"*^*^*^*^*^event name^singles^", {4, 2, 1, 3}},
    };
    for (const auto &[filter, eids] : cases) {
        std::vector<qint64> listed;
        for (const Line &event : filtered_events(db, filter, DrawnMark::Hidden))
            listed.push_back(event.id);
        EXPECT_EQ(listed, eids) << filter;
    }
}

TEST_F(EventFilterTest, marks_drawn_events_where_the_list_wants_it)
{
    const char *doubles = "doubles^*^*^*^*^event number^";
    EXPECT_EQ(filtered_events(db, doubles, DrawnMark::Shown),
              (std::vector<Line>{{"(2)Club pairs", 2}, {"(3)mixed*", 3}}));
    // By number the mixed event comes last, so back() is the drawn one, now without its star.
    EXPECT_EQ(filtered_events(db, doubles, DrawnMark::Hidden).back().text, "(3)mixed");
}

TEST(EventFilterText, tells_the_filter)
{
    const QString text = "doubles^*^players only^draw not done^has entries^event name^";
    // Parsing a text and writing it out again must give the same text, since filters are handed
    // around in this form.
    EXPECT_EQ(event_filter_text(parse_event_filter(text)), text);
    EXPECT_EQ(event_filter_lines(text),
              (QStringList{"singles/doubles: doubles", "event sex: *", "event type: players only",
                           "draw done: draw not done", "has entries: has entries", "order by: event name"}));
    // A text without choices still gives its lines, with nothing after the label.
    EXPECT_EQ(event_filter_lines("0").last(), "order by: ");
}

} // namespace
