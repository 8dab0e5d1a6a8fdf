#include "support/rows.h"

qint64 TournamentRows::add_player(const QString &fname, const QString &sname, const QString &sex, qint64 fid)
{
    const qint64 pid = db.next_id("players", "pid");
    db.run("insert into players (pid, player, fname, sname, pval, sex, fid) values (?, ?, ?, ?, '1', ?, ?)",
           {pid, (fname + " " + sname).trimmed(), fname, sname, sex, fid});
    return pid;
}

qint64 TournamentRows::add_team(const QString &name, const QString &sex)
{
    const qint64 pid = db.next_id("players", "pid");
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
