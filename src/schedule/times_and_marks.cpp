/*
 * Writes times and unfinished marks of matches and notes when the shown draw has to be refreshed.
 * Both writers work in a transaction and return only the matches that really changed.
 */
#include "schedule/times_and_marks.h"

#include "core/match_states.h"
#include "core/order_of_play.h"

static void show_in_draw(Program &program, const std::vector<qint64> &sids)
{
    for (const qint64 sid : sids)
        program.draw_refresh_pending |= program.shown_draw.has_match(sid);
}

std::vector<qint64> set_match_times(Program &program, const std::vector<qint64> &sids, const MatchTime &time)
{
    Database &db = program.db;
    std::vector<qint64> changed;
    db.transaction([&] {
        // A match that is gone or has no day updates no row and so isn't reported.
        for (const qint64 sid : sids)
            if (db.update("schedule", time_fields(time), "sid=? and scheduledate<>''", {sid}) > 0)
                changed.push_back(sid);
    });
    show_in_draw(program, changed);
    return changed;
}

std::optional<MatchTime> match_time(Database &db, qint64 sid)
{
    return db.row("select nbat, matchtime from schedule where sid=?", {sid}, [](const Row &row) {
        return MatchTime{row.text("nbat"), row.text("matchtime")};
    });
}

// Only marked matches with level points go on to numbering and draw, since the mark alone decides
// whether those count as played. If 4 and 6 are marked and only 6 is level, both are returned, but
// the draw is checked for 6 alone.
static std::vector<qint64> mark(Program &program, const std::vector<qint64> &sids, bool unfinished)
{
    Database &db = program.db;
    return db.transaction([&] {
        const std::vector<qint64> marked = set_unfinished(db, sids, unfinished);
        std::vector<qint64> level; // played now, or no longer
        for (const qint64 sid : marked)
            if (db.exists("select 1 from schedule where sid=? and " + is_level, {sid}))
                level.push_back(sid);
        if (!level.empty())
            live_match_numbers_do(db, "");
        show_in_draw(program, level);
        return marked;
    });
}

std::vector<qint64> mark_live_unf(Program &program, const std::vector<qint64> &sids)
{
    return mark(program, sids, true);
}

std::vector<qint64> mark_unf_live(Program &program, const std::vector<qint64> &sids)
{
    return mark(program, sids, false);
}
