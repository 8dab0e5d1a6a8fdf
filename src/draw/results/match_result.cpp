/*
 * Stores a match result by match id and passes the winner on to the following knock-out match.
 * store_result opens the transaction and, inside it, lets write_result change both match records.
 * The event's match states are derived and the affected days renumbered after that, because they
 * follow from the stored result.
 */
#include "draw/results/match_result.h"

#include "core/match_states.h"
#include "core/order_of_play.h"
#include "draw/saved_draws.h"

// mw_ptr of the match is looked up among the mt and mb numbers of the same event, and a hit on mt
// means the top half. With mw_ptr 5, a row that has 5 as its mb yields Half::Bottom.
std::optional<FollowingMatch> following_match(Database &db, qint64 sid)
{
    return db.row("select next.sid, next.mt=this.mw_ptr as is_top, next.scheduledate, next.mwttt"
                  " from schedule this, schedule next where this.sid=? and this.drawtype='ko'"
                  " and next.eid=this.eid and (next.mt=this.mw_ptr or next.mb=this.mw_ptr)",
                  {sid}, [](const Row &row) {
                      return FollowingMatch{row.number("sid"), row.flag("is_top") ? Half::Top : Half::Bottom,
                                            row.text("scheduledate"), !row.text("mwttt").isEmpty()};
                  });
}

bool write_result(Database &db, qint64 sid, const MatchResult &result)
{
    qint64 eid = 0;
    // An undecided result yields an empty Side, not an empty optional, so an earlier winner is
    // overwritten here and in the following match. The optional is empty just when no row has this
    // sid.
    const auto winner = db.row("select * from schedule where sid=?", {sid}, [&](const Row &row) {
        eid = row.number("eid");
        return result.winner ? side_of_row(row, *result.winner) : Side();
    });
    if (!winner)
        return false;

    Fields fields = winner_fields(*winner);
    append(fields, score_fields(result.score, result.long_score));
    append(fields, {{"points1", result.points1}, {"points2", result.points2}});
    change_match(db, Into::Both, fields, "sid=?", {sid});
    if (const auto next = following_match(db, sid))
        change_match(db, Into::Both, side_fields(next->half, *winner), "sid=?", {next->sid});
    stamp_draw(db, eid);
    return true;
}

bool store_result(Program &program, qint64 sid, const MatchResult &result)
{
    Database &db = program.db;
    const qint64 eid = db.number("select eid from schedule where sid=?", {sid});
    const bool stored = db.transaction([&] {
        if (!write_result(db, sid, result))
            return false;
        update_match_states(db, eid);
        const QString day = db.text("select scheduledate from schedule where sid=?", {sid});
        live_match_numbers_do(db, day);
        const auto next = following_match(db, sid);
        // A following match on the same day was covered by the first renumbering.
        if (next && !day.isEmpty() && !next->scheduledate.isEmpty() && next->scheduledate != day)
            live_match_numbers_do(db, next->scheduledate); // that match can be played now, or no longer
        return true;
    });
    if (stored && program.shown_draw.is_shown && program.shown_draw.eid == eid)
        program.draw_refresh_pending = true;
    return stored;
}
