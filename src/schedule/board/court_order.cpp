/*
 * Changes the order of play on one court by rewriting the numbers of its matches. A swap exchanges
 * number and time between two matches, while sorting by time rewrites the numbers alone. Both
 * renumber the day's live matches in the same transaction and mark the shown draw for a refresh if
 * it has one of the matches.
 */
#include "schedule/board/court_order.h"

#include "core/order_of_play.h"

#include <optional>

// Number and time of a match's place on its court.
static std::optional<Fields> read_slot(Database &db, const DayCourt &court, qint64 sid)
{
    // Day and cid are part of the condition, so a match that has been moved to another court gives
    // none, like one that is gone.
    return db.row("select * from schedule where sid=? and scheduledate=? and cid=?",
                  {sid, court.day, court.cid}, [](const Row &match) {
                      return Fields{{"matchnumber", match.number("matchnumber")},
                                    {"nbat", match.text("nbat")},
                                    {"matchtime", match.text("matchtime")},
                                    {"matchtime_int", match.number("matchtime_int")}};
                  });
}

bool exchange_matches(Program &program, const DayCourt &court, qint64 sid, qint64 neighbour)
{
    Database &db = program.db;
    // Both places are read before either is written; otherwise the second update would copy back
    // what the first has just set. If match A is number 3 at 10:00 and B number 4 at 11:30, A ends
    // as 4 at 11:30 and B as 3 at 10:00.
    const auto slot = read_slot(db, court, sid), next_slot = read_slot(db, court, neighbour);
    if (!slot || !next_slot)
        return false;
    db.transaction([&] {
        db.update("schedule", *next_slot, "sid=?", {sid});
        db.update("schedule", *slot, "sid=?", {neighbour});
        live_match_numbers_do(db, court.day);
    });
    // Or-ed in, so a refresh that is already pending isn't lost.
    program.draw_refresh_pending |=
        program.shown_draw.has_match(sid) || program.shown_draw.has_match(neighbour);
    return true;
}

std::vector<qint64> order_court_by_time(Program &program, const DayCourt &court)
{
    Database &db = program.db;
    // Matches with equal times keep their former order by number, and the id settles what is still
    // equal.
    const auto sids = db.rows("select sid from schedule where scheduledate=? and cid=?"
                              " order by matchtime_int, matchnumber, sid",
                              {court.day, court.cid}, [](const Row &row) { return row.number("sid"); });
    db.transaction([&] {
        // Numbers start at 1 and have no gaps: matches numbered 2, 5 and 9 that are already in
        // order of time become 1, 2 and 3.
        qint64 number = 0;
        for (const qint64 sid : sids)
            db.update("schedule", {{"matchnumber", ++number}}, "sid=?", {sid});
        live_match_numbers_do(db, court.day);
    });
    for (const qint64 sid : sids)
        program.draw_refresh_pending |= program.shown_draw.has_match(sid);
    return sids;
}
