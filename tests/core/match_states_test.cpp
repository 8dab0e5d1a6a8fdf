/*
 * Derives the state of a match from its two sides and its winner, first for one event and then for
 * the whole tournament.
 */
#include "core/match_states.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

TEST(MatchStates, FollowFromSidesAndWinner)
{
    struct Case {
        const char *before, *top, *bottom, *winner, *after;
    };
    // A bye gives 0 even when the other side is empty, and a missing side gives 1 even if a winner
    // is stored. With both sides known, 2.1 stays until there is a winner, whereas 3 falls back to
    // 2 without one.
    const Case cases[] = {
        {"1", "Ann", "Eva", "", "2"},    {"2.1", "Ann", "Eva", "", "2.1"}, {"2.1", "Ann", "Eva", "Eva", "3"},
        {"3", "Ann", "Eva", "", "2"},    {"2.1", "", "Eva", "", "1"},      {"3", "Ann", "", "Ann", "1"},
        {"1", "Ann", "bye", "Ann", "0"}, {"1", "bye", "", "", "0"},        {"0", "Ann", "Eva", "", "2"},
    };
    TestTournament t;
    // Both events get the same matches, so updating event 2 can be seen to leave event 1 alone.
    for (int eid : {1, 2})
        for (const Case &c : cases)
            t.db.run("insert into schedule (eid, match_state, mtttt, mbttt, mwttt) values (?, ?, ?, ?, ?)",
                     {eid, c.before, c.top, c.bottom, c.winner});
    // The pointer to member picks the column of the table to compare with, before or after.
    const auto check = [&](int eid, const char *Case::*expected) {
        const auto states = t.db.rows("select match_state from schedule where eid=? order by sid", {eid},
                                      [](const Row &row) { return row.text("match_state"); });
        for (size_t i = 0; i < std::size(cases); ++i)
            EXPECT_EQ(states.at(i), cases[i].*expected)
                << eid << " " << cases[i].before << " " << cases[i].top;
    };
    update_match_states(t.db, 2);
    check(2, &Case::after);
    check(1, &Case::before);
    update_all_match_states(t.db);
    check(1, &Case::after);
}
