/*
 * Takes many matches off their courts at once, picked by a condition instead of by ids. Day and
 * court go through `free_matches`; gathering by state sets cid, day and day index together, then
 * renumbers live matches within the same transaction.
 */
#include "schedule/board/board_moves.h"

#include "core/order_of_play.h"
#include "schedule/days/day_plan.h"

void free_day(Program &program, const QString &day)
{
    free_matches(program, "scheduledate=?", {day});
}

void free_court(Program &program, const DayCourt &court)
{
    free_matches(program, "scheduledate=? and cid=?", {court.day, court.cid});
}

void gather_to_cb(Program &program, const QString &match_state)
{
    program.db.transaction([&] {
        program.db.update("schedule", {{"cid", cid_clipboard}, {"scheduledate", ""}, {"day_idx", 0}},
                          "match_state=? and rname<>'winner'", {match_state});
        live_match_numbers_do(program.db, "");
    });
    // Set without asking which matches moved, since their ids aren't read here.
    program.draw_refresh_pending = true;
}
