#include "schedule/times_and_marks.h"

#include "core/match_states.h"
#include "core/order_of_play.h"

// Returns those that the condition let through.
static std::vector<qint64> change_matches(Database &db, const std::vector<qint64> &sids, const Fields &fields,
                                          const QString &condition, const Value &value)
{
    std::vector<qint64> changed;
    db.transaction([&] {
        for (const qint64 sid : sids)
            if (db.update("schedule", fields, "sid=? and " + condition, {sid, value}) > 0)
                changed.push_back(sid);
    });
    return changed;
}

// These are played now, or no longer.
static void number_anew(Program &program, const std::vector<qint64> &sids)
{
    if (!sids.empty())
        live_match_numbers_do(program.db, "");
    for (const qint64 sid : sids)
        program.draw_refresh_pending |= program.shown_draw.has_match(sid);
}

std::vector<qint64> set_match_times(Program &program, const std::vector<qint64> &sids, const MatchTime &time)
{
    const auto changed = change_matches(program.db, sids, time_fields(time), "scheduledate<>?", "");
    for (const qint64 sid : changed)
        program.draw_refresh_pending |= program.shown_draw.has_match(sid);
    return changed;
}

std::optional<MatchTime> match_time(Database &db, qint64 sid)
{
    return db.row("select nbat, matchtime from schedule where sid=?", {sid}, [](const Row &row) {
        return MatchTime{row.text("nbat"), row.text("matchtime")};
    });
}

std::vector<qint64> mark_live_unf(Program &program, const std::vector<qint64> &sids)
{
    Database &db = program.db;
    return db.transaction([&] {
        number_anew(program, change_matches(db, sids, {{"match_state", match_live}},
                                            is_level + " and match_state=?", match_played));
        return change_matches(db, sids, {{"match_state", match_unfinished}}, "match_state=?", match_live);
    });
}

std::vector<qint64> mark_unf_live(Program &program, const std::vector<qint64> &sids)
{
    Database &db = program.db;
    return db.transaction([&] {
        auto changed =
            change_matches(db, sids, {{"match_state", match_live}}, "match_state=?", match_unfinished);
        number_anew(program, change_matches(db, changed, {{"match_state", match_played}},
                                            is_level + " and match_state=?", match_live));
        return changed;
    });
}
