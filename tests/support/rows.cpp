/*
 * Writes rows straight into the tournament's tables. Players, teams, events and entries take their
 * key from next_id and hand it back, so that a test can use it in later rows, while a match takes
 * its key from the caller. Entries and matches refer to players by their written names, not by
 * pid.
 */
#include "support/rows.h"

qint64 TournamentRows::add_player(const QString &fname, const QString &sname, const QString &sex, qint64 fid)
{
    const qint64 pid = db.next_id("players", "pid");
    // The joined name is trimmed, so that an empty first or last name leaves no stray space: "Ann"
    // and "" give "Ann". The pval of '1' tells a person from a team.
    db.run("insert into players (pid, player, fname, sname, pval, sex, fid) values (?, ?, ?, ?, '1', ?, ?)",
           {pid, (fname + " " + sname).trimmed(), fname, sname, sex, fid});
    return pid;
}

qint64 TournamentRows::add_team(const QString &name, const QString &sex)
{
    const qint64 pid = db.next_id("players", "pid");
    // Teams share the table and the ids of the players; pval '0' marks them, and the name serves
    // as fname too.
    db.run("insert into players (pid, player, fname, pval, sex) values (?, ?, ?, '0', ?)",
           {pid, name, name, sex});
    return pid;
}

qint64 TournamentRows::add_event(const QString &name, const QString &singdobs, const QString &sex,
                                 const QString &pte)
{
    const qint64 eid = db.next_id("events", "eid");
    db.run("insert into events (eid, eventname, singdobs, sex, pte) values (?, ?, ?, ?, ?)",
           {eid, name, singdobs, sex, pte});
    return eid;
}

qint64 TournamentRows::add_entry(qint64 eid, const QString &player, bool reserve)
{
    const qint64 entry = db.next_id("evententries", "ent_idx");
    db.run("insert into evententries (ent_idx, eid, sd, player, reserve) values (?, ?, 'singles', ?, ?)",
           {entry, eid, player, reserve});
    return entry;
}

void TournamentRows::add_nameless_entries(qint64 eid)
{
    for (const char *name : {"", "  "})
        add_entry(eid, name);
    // add_entry writes each entry as singles, so the pair is turned into doubles afterwards.
    const qint64 pair = add_entry(eid, "Ann Lee/");
    db.run("update evententries set sd='doubles', p1name='Ann Lee' where ent_idx=?", {pair});
}

void TournamentRows::add_match(qint64 sid, const QString &top, const QString &bottom, const Place &place,
                               const QString &match_state, const Fields &others)
{
    // The first and last two characters are read, so hours need two digits: "10:30" gives 10 * 60
    // + 30 = 630. No time gives -1.
    const int minutes =
        place.time.isEmpty() ? -1 : place.time.left(2).toInt() * 60 + place.time.right(2).toInt();
    const int day_idx = place.day == "sat" ? 1 : place.day == "sun" ? 2 : 0;
    // Index 0 holds the day as the caller wrote it, so a day in full passes unchanged, with a
    // day_idx of 0.
    const QString days[] = {place.day, "sat12dec26", "sun13dec26"};
    // The names are split at the first slash: "Ann/Cy" gives p1 "Ann" and p2 "Cy", and a single
    // player leaves p2 empty.
    Fields fields = {{"sid", sid},
                     {"match", sid},
                     {"match_state", match_state},
                     {"mtttt", top},
                     {"mtfrn", top},
                     {"p1", top.section('/', 0, 0)},
                     {"p2", top.section('/', 1)},
                     {"mbttt", bottom},
                     {"mbfrn", bottom},
                     {"p3", bottom.section('/', 0, 0)},
                     {"p4", bottom.section('/', 1)},
                     {"scheduledate", days[day_idx]},
                     {"day_idx", day_idx},
                     {"cid", place.cid},
                     {"nbat", place.time.isEmpty() ? "" : "at "},
                     {"matchtime", place.time},
                     {"matchtime_int", minutes}};
    // The extra fields are appended, not merged, so they should name columns that are not in the
    // list above.
    fields.insert(fields.end(), others.begin(), others.end());
    db.insert("schedule", fields);
}
