/*
 * Saves, edits, restores and deletes draws in the database. A match in schedule has stored columns
 * and working copies of them, whose names begin with i; changed=1 marks a match where the two
 * differ. store_edit has a result written to the copies alone or to both and then sets the mark
 * anew; save_edits takes the copies over, and rollback_draw puts the stored values back into them.
 * A draw that was never saved goes through save_first_time instead, which replaces the event's
 * matches.
 */
#include "draw/saved_draws.h"

#include "core/match_states.h"
#include "core/names.h"
#include "core/order_of_play.h"
#include "core/schema.h"

#include <QSet>
#include <algorithm>

namespace {

void set_reserves(Database &db, qint64 eid, const EventDraw &draw)
{
    QSet<QString> drawn;
    for (const QString &name : draw.names())
        drawn.insert(name_key(name));

    struct Entry {
        qint64 ent_idx;
        bool is_drawn, is_reserve;
    };
    // The entries are read into a list before the first is updated, so no query is running over
    // the table while it changes.
    const auto entries =
        db.rows("select ent_idx, player, reserve from evententries where eid=?", {eid}, [&](const Row &row) {
            return Entry{row.number("ent_idx"), drawn.contains(name_key(row.text("player"))),
                         row.flag("reserve")};
        });
    for (const Entry &entry : entries) {
        // A player outside the draw becomes a reserve and loses his seeding. The other way, a
        // drawn reserve becomes an ordinary entry only if the draw was forced.
        if (!entry.is_drawn && !entry.is_reserve)
            db.run("update evententries set reserve=1, seeding=0 where ent_idx=?", {entry.ent_idx});
        if (entry.is_drawn && entry.is_reserve && draw.made_by_force_draw)
            db.run("update evententries set reserve=0 where ent_idx=?", {entry.ent_idx});
    }
}

void save_first_time(Database &db, const Event &event, const EventDraw &draw)
{
    const qint64 replaced = db.run("delete from schedule where eid=?", {event.eid});
    draw.create_records(db, event);
    update_match_states(db, event.eid);
    if (replaced > 0) // new matches have no place in the order of play, but these may have had one
        live_match_numbers_do(db, "");
    db.run("update events set drawdone=1, drawsize=?, drawtype=?, timestamp_text=? where eid=?",
           {draw.drawsize(), draw.drawtype(), draw_timestamp(now()), event.eid});
    db.run("update evententries set drawdone=1 where eid=?", {event.eid});
    set_reserves(db, event.eid, draw);
}

// All that an edit can change.
const QStringList edited_columns{"matchscore", "matchlongscore", "points1", "points2",    "mwttt",
                                 "mtttt",      "mbttt",          "mwfrn",   "mtfrn",      "mbfrn",
                                 "mwtag",      "mttag",          "mbtag",   "mt_country", "mb_country",
                                 "mtseeding",  "mbseeding"};
// The first five are scores, points and the winner's name, so their order above matters.
// edited_columns must also be defined first, as these constants are filled in the order of their
// definition.
const QStringList result_columns = edited_columns.first(5);

// Names compare as they are written: correcting "lee" to "Lee" is an edit.
QString is_edited(const QStringList &columns)
{
    QStringList differences;
    // For points1 this gives "points1<>ipoints1 collate binary"; one column that differs is
    // enough.
    for (const QString &column : columns)
        differences.append(QString("%1<>i%1 collate binary").arg(column));
    return "(" + differences.join(" or ") + ")";
}

void find_changed_matches(Database &db, qint64 eid)
{
    const QString is_changed = is_edited(edited_columns);
    // Writes only to matches whose mark is wrong. An edit typed back to the stored value takes the
    // mark away again.
    db.run("update schedule set changed=" + is_changed + " where eid=? and changed<>" + is_changed, {eid});
}

enum class Which { Edited, All };

QStringList values_as_texts(Database &db, qint64 eid, Which values)
{
    QStringList texts;
    // A text names match, column and working value, such as "7|mwttt|Ben Bee", so texts taken at
    // different times can be compared.
    for (const QString &column : edited_columns)
        db.each(QString("select sid||'|%1|'||i%1 as text from schedule where eid=? and ").arg(column) +
                    (values == Which::Edited ? is_edited({column}) : "1"),
                {eid}, [&](const Row &match) { texts.append(match.text("text")); });
    return texts;
}

QStringList match_states(Database &db, qint64 eid)
{
    QStringList states;
    db.each("select match_state from schedule where eid=? order by sid", {eid},
            [&](const Row &row) { states.append(row.text("match_state")); });
    return states;
}

} // namespace

void save_draw(Database &db, const Event &event, const EventDraw &draw)
{
    db.transaction([&] {
        // save_edits opens a transaction of its own inside this one, so transaction must allow
        // nesting. Without edits nothing is written and the timestamp stays.
        if (draw.never_saved)
            save_first_time(db, event, draw);
        else if (has_unsaved_edits(db, event.eid))
            save_edits(db, event.eid);
    });
}

void stamp_draw(Database &db, qint64 eid)
{
    db.run("update events set timestamp_text=? where eid=?", {draw_timestamp(now()), eid});
}

QString stamp_of_draw(Database &db, qint64 eid)
{
    return db.text("select timestamp_text from events where eid=?", {eid});
}

bool has_unsaved_edits(Database &db, qint64 eid)
{
    return db.exists("select 1 from schedule where eid=? and changed=1", {eid});
}

std::vector<qint64> events_with_unsaved_edits(Database &db)
{
    return db.rows(
        "select eid from events where eid in (select eid from schedule where changed=1) order by eid", {},
        [](const Row &event) { return event.number("eid"); });
}

// A winner also changes the match that he goes on to, which counts for nothing more.
Losses unsaved_edits(Database &db, qint64 eid)
{
    const QString has_bye = "'bye' in (imtttt, imbttt)";
    const QString is_result = is_edited(result_columns) + " and not " + has_bye;
    const auto count = [&](const QString &condition) {
        return db.number("select count(*) from schedule where eid=? and " + is_edited(edited_columns) +
                             " and " + condition,
                         {eid});
    };
    // A new winner in round 1 counts as one result; the name it brings into round 2 is neither a
    // result nor in round 1, so it isn't counted. An edit in a match with a bye counts as a
    // change, in whatever round.
    return Losses()
        .add(count(is_result), "result")
        .add(count("not (" + is_result + ") and (rid=1 or " + has_bye + ")"), "change");
}

void save_edits(Database &db, qint64 eid)
{
    db.transaction([&] {
        // The copies must be taken over while changed=1 still tells which matches to take.
        take_working_copies(db, working_copy_columns(), "eid=? and changed=1", {eid});
        db.run("update schedule set changed=0 where eid=? and changed=1", {eid});
        update_match_states(db, eid);
        live_match_numbers_do(db, "");
        stamp_draw(db, eid);
    });
}

void rollback_draw(Database &db, qint64 eid)
{
    QStringList copies;
    for (const QString &column : working_copy_columns())
        copies.append(QString("i%1=%1").arg(column));
    db.run("update schedule set " + copies.join(",") + ",changed=0 where eid=? and changed=1", {eid});
}

QStringList edited_values(Database &db, qint64 eid)
{
    return values_as_texts(db, eid, Which::Edited);
}

bool are_kept(Database &db, qint64 eid, const QStringList &edited_values)
{
    if (edited_values.isEmpty())
        return true;
    // Compared with all working values, not just the edited ones: "7|mwttt|Ben Bee" is kept as
    // long as match 7 has that winner, even if it no longer counts as an edit.
    const QStringList all = values_as_texts(db, eid, Which::All);
    const QSet<QString> kept(all.begin(), all.end());
    return std::ranges::all_of(edited_values, [&](const QString &value) {
        return kept.contains(value) || value.contains("_country|"); // which may have followed the register
    });
}

void delete_draw(Database &db, qint64 eid)
{
    db.transaction([&] {
        db.run("delete from schedule where eid=?", {eid});
        db.run("update events set drawdone=0, drawsize=0, timestamp_text='' where eid=?", {eid});
        // The entries keep their reserve marks and seedings as saving has left them.
        db.run("update evententries set drawdone=0 where eid=?", {eid});
        live_match_numbers_do(db, "");
    });
}

void delete_all_draws(Database &db)
{
    db.transaction([&] {
        db.run("delete from schedule");
        db.run("update events set drawdone=0, drawsize=0");
    });
}

void store_edit(Database &db, qint64 eid, bool save_as_you_go, const std::function<void(Into into)> &write)
{
    db.transaction([&] {
        write(save_as_you_go ? Into::Both : Into::WorkingCopies);
        // Compares the columns with their copies, so it must follow the write.
        find_changed_matches(db, eid);
        // Until save_edits, match states, numbers and timestamp stay as they were.
        if (!save_as_you_go)
            return;
        stamp_draw(db, eid);
        // Taken before the update to tell whether it changes a state; both lists come in the order
        // of sid, so they can be compared as they are.
        const QStringList before = match_states(db, eid);
        update_match_states(db, eid);
        if (match_states(db, eid) != before) // a match that was played, or became live, is numbered anew
            live_match_numbers_do(db, "");
    });
}
