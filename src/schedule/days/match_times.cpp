/*
 * Turns a time into the fields of a match record and gives a list of matches times at even
 * distances. Text and minutes are written together through time_fields, so the two forms of a time
 * can't drift apart.
 */
#include "schedule/days/match_times.h"

#include "core/dates.h"
#include "core/match_states.h"

Fields time_fields(const MatchTime &time)
{
    return {{"nbat", time.nbat},
            {"matchtime", time.matchtime},
            {"matchtime_int", time_to_minutes(time.matchtime)}};
}

void set_consecutive_times(Program &program, const std::vector<qint64> &sids, MatchTime time, int minutes)
{
    program.db.transaction([&] {
        for (const qint64 sid : sids) {
            // Passed over before the time moves on: from 10:00 with 30 minutes, a played match
            // between two others leaves them at 10:00 and 10:30. One without a day does use up its
            // time.
            if (program.db.exists("select 1 from schedule where sid=? and match_state in (?, ?)",
                                  {sid, match_bye, match_played}))
                continue;
            program.db.update("schedule", time_fields(time), "sid=? and scheduledate<>''", {sid});
            time.matchtime = add_minutes_to_time(time.matchtime, minutes);
        }
    });
    for (const qint64 sid : sids)
        program.draw_refresh_pending |= program.shown_draw.has_match(sid);
}
