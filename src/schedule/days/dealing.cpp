/*
 * Gives matches in the caller's order a court, a time and a number, and stores them in one
 * transaction. The count of matches dealt so far picks the court and tells when a new round
 * begins. Afterwards the day's live numbers are made anew, and the draw is marked for refresh if
 * it shows one of the matches.
 */
#include "schedule/days/dealing.h"

#include "core/dates.h"
#include "core/order_of_play.h"
#include "schedule/moves.h"

static bool is_winner_row(Database &db, qint64 sid)
{
    return db.exists("select 1 from schedule where sid=? and rname='winner'", {sid});
}

static void place_match(Database &db, const DealtMatch &match, const Dealing &dealing, qint64 matchnumber)
{
    Fields fields = time_fields(match.time);
    fields.insert(fields.end(), {{"scheduledate", dealing.day},
                                 {"day_idx", dealing.day_idx},
                                 {"cid", match.cid},
                                 {"matchnumber", matchnumber}});
    db.update("schedule", fields, "sid=?", {match.sid});
}

std::vector<DealtMatch> deal_matches(Program &program, const Dealing &dealing,
                                     const std::function<void(qint64 cid)> &progress)
{
    Database &db = program.db;
    std::vector<DealtMatch> dealt;
    bool other_days_changed = false;
    db.transaction([&] {
        MatchTime time = dealing.start;
        // Read once and then counted on here, so the dealt matches come behind all numbers given
        // before.
        qint64 number = highest_matchnumber(db);
        for (const qint64 sid : dealing.sids) {
            // Skipped before anything is counted, so a winner row uses up neither court nor
            // number.
            if (is_winner_row(db, sid))
                continue;
            // Must be read before place_match overwrites the day.
            const QString old_day = db.text("select scheduledate from schedule where sid=?", {sid});
            other_days_changed |= !old_day.isEmpty() && old_day != dealing.day;
            // Five matches on two courts from 10:00 with 30 minutes start at 10:00, 10:00, 10:30,
            // 10:30 and 11:00. Without courts this would divide by zero.
            const size_t count = dealt.size(), court = count % dealing.courts.size();
            if (count > 0 && court == 0)
                time.matchtime = add_minutes_to_time(time.matchtime, dealing.minutes);
            dealt.push_back({sid, dealing.courts[court], time});
            progress(dealt.back().cid);
            place_match(db, dealt.back(), dealing, ++number);
        }
        progress(0);
        live_match_numbers_do(db, other_days_changed ? "" : dealing.day);
    });
    for (const DealtMatch &match : dealt)
        program.draw_refresh_pending |= program.shown_draw.has_match(match.sid);
    return dealt;
}
