/*
 * Changes day, court and number of matches in the schedule table. The three public moves differ in
 * the fields they set; each hands move_matches a function that makes them from a match's old
 * place. move_matches applies them in one transaction, has the live numbers made anew where a day
 * was touched, and notes whether the shown draw must be refreshed.
 */
#include "schedule/moves.h"

#include "core/courts.h"
#include "core/order_of_play.h"

#include <QSet>
#include <functional>

namespace {

struct PlacedMatch {
    DayCourt place;
    bool is_winner_row = false;
};

std::optional<PlacedMatch> read_match(Database &db, qint64 sid)
{
    return db.row("select scheduledate, cid, rname from schedule where sid=?", {sid}, [](const Row &row) {
        return PlacedMatch{{row.text("scheduledate"), row.number("cid")}, row.text("rname") == "winner"};
    });
}

// `new_place` gives the fields that change; none: the match stays where it is.
Moved move_matches(Program &program, const std::vector<qint64> &sids, const QString &day, bool marks_draw,
                   const std::function<Fields(const DayCourt &old)> &new_place)
{
    Database &db = program.db;
    Moved moved;
    bool draw_changed = false, other_days_changed = false;
    db.transaction([&] {
        for (const qint64 sid : sids) {
            const auto match = read_match(db, sid);
            // A winner row is passed over without being counted as ignored.
            if (match && match->is_winner_row)
                continue;
            // Empty fields stand for a match that is gone as well as for one that can't move, so
            // `match` holds a value after the check below.
            const Fields fields = match ? new_place(match->place) : Fields();
            if (fields.empty()) {
                ++moved.ignored;
                continue;
            }
            db.update("schedule", fields, "sid=?", {sid});
            moved.sids.push_back(sid);
            // The place was read before the update, so this is still the old day.
            const bool had_day = !match->place.day.isEmpty();
            other_days_changed |= had_day && match->place.day != day;
            draw_changed |= program.shown_draw.has_match(sid) && (marks_draw || had_day);
        }
        // A match that leaves another day leaves a gap there, so numbering the target day alone
        // isn't enough. When matches go off the courts, `day` is empty and any match that had a
        // day leads here; if none had one, nothing is numbered.
        if (other_days_changed)
            live_match_numbers_do(db, "");
        else if (!day.isEmpty() && !moved.sids.empty())
            live_match_numbers_do(db, day);
    });
    // Joined with |=, so that a refresh already pending isn't lost.
    program.draw_refresh_pending |= draw_changed;
    return moved;
}

qint64 day_index(Database &db, const QString &day)
{
    return db.number("select idx from scheduledays where sdate=?", {day});
}

} // namespace

qint64 highest_matchnumber(Database &db)
{
    return db.number("select max(matchnumber) from schedule");
}

Moved move_to_court(Program &program, const std::vector<qint64> &sids, const DayCourt &to)
{
    const qint64 day_idx = day_index(program.db, to.day);
    // Taken over the whole table and counted on for each match moved: with 40 as the highest,
    // matches 7 and 3 in that order get 41 and 42. Winner rows and missing matches use up no
    // number.
    qint64 number = highest_matchnumber(program.db);
    return move_matches(program, sids, to.day, true, [&](const DayCourt &) {
        return Fields{
            {"scheduledate", to.day}, {"day_idx", day_idx}, {"cid", to.cid}, {"matchnumber", ++number}};
    });
}

Moved move_to_day(Program &program, const std::vector<qint64> &sids, const QString &day)
{
    QSet<qint64> courts;
    program.db.each("select cid from scheduledays_courts where sdate=?", {day},
                    [&](const Row &row) { courts.insert(row.number("cid")); });
    const qint64 day_idx = day_index(program.db, day);
    qint64 number = highest_matchnumber(program.db);
    return move_matches(program, sids, day, true, [&](const DayCourt &old) {
        // A court that the new day lacks gives empty fields, so the match is ignored and stays on
        // its old day.
        return courts.contains(old.cid)
                   ? Fields{{"scheduledate", day}, {"day_idx", day_idx}, {"matchnumber", ++number}}
                   : Fields();
    });
}

Moved remove_from_day(Program &program, const std::vector<qint64> &sids, const Removal &removal)
{
    Fields fields = {{"scheduledate", ""}, {"day_idx", 0}, {"cid", removal.cid}, {"matchnumber_live", 0}};
    if (removal.clears_time)
        fields.insert(fields.end(), {{"nbat", ""}, {"matchtime", ""}, {"matchtime_int", -1}});
    if (removal.number == Removal::Number::Zero)
        fields.push_back({"matchnumber", 0});

    qint64 number = highest_matchnumber(program.db);
    return move_matches(program, sids, "", removal.marks_draw, [&](const DayCourt &) {
        // Each match needs its own copy, as only the number differs. With Kept, no matchnumber is
        // among the fields and the old one stays.
        Fields changed = fields;
        if (removal.number == Removal::Number::Next)
            changed.push_back({"matchnumber", ++number});
        return changed;
    });
}
