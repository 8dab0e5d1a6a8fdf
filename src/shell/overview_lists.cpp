/*
 * Turns database rows into the lines that the overview shows, mostly a text with the id of its
 * record. Each function reads the database anew and keeps nothing between calls. The two event
 * lists share event_line(), so an event looks the same in both. The status text joins settings
 * with the names and sizes of the database files.
 */
#include "shell/overview_lists.h"

#include "core/entered.h"
#include "core/names.h"
#include "core/numbers.h"

#include <QFileInfo>

static Line event_line(const Row &row)
{
    const qint64 eid = row.number("eid");
    return {event_list_line(eid, row.text("eventname"), row.flag("drawdone")), eid};
}

std::vector<Line> player_lines(Database &db)
{
    // The pid settles the order of players with equal names, so they keep their places from one
    // load to the next.
    return db.rows("select pid, fname, sname from players order by fname, sname, pid", {},
                   [](const Row &row) {
                       return Line{full_name(row.text("fname"), row.text("sname")), row.number("pid")};
                   });
}

std::vector<Line> event_lines(Database &db)
{
    return db.rows("select eid, eventname, drawdone from events order by eid", {}, event_line);
}

std::vector<Line> entry_lines(Database &db, qint64 eid)
{
    // The query sorts by ent_idx, which is also the id of the line; reserves stay in their place
    // and are marked in the text alone.
    auto lines = db.rows("select ent_idx, player, reserve from evententries where eid=? order by ent_idx",
                         {eid}, [](const Row &row) {
                             return Line{row.text("player") + (row.flag("reserve") ? " (reserve)" : ""),
                                         row.number("ent_idx")};
                         });
    // An entrant who is "taken" stands in one of the pairs above.
    db.each("select player, partnername from rawdoublesentries where eid=? and p1<>'taken' order by rdidx",
            {eid}, [&](const Row &row) {
                // "preq preq" is the stored mark for a partner still to be found: the line for a
                // player "Ann Lee" then reads "Ann Lee/partner required". These lines are given no
                // id, unlike the entries above them.
                const QString partner = row.text("partnername");
                lines.push_back(
                    {row.text("player") + "/" + (partner == "preq preq" ? "partner required" : partner)});
            });
    return lines;
}

std::vector<Line> player_event_lines(Database &db, qint64 pid)
{
    std::vector<Line> lines;
    // Entries are looked up by the player's stored text and not by pid, so that text is fetched
    // first. The lines follow the order of events_entered(), and an eid without a row in events is
    // skipped.
    for (const qint64 eid : events_entered(db, db.text("select player from players where pid=?", {pid})))
        if (const auto line =
                db.row("select eid, eventname, drawdone from events where eid=?", {eid}, event_line))
            lines.push_back(*line);
    return lines;
}

static QString name_and_size(const Database &database)
{
    // The size is taken from the file on disk at the time of the call; QFileInfo gives 0 if the
    // file does not exist.
    const QFileInfo file(database.path());
    return file.fileName() + " " + size_text(file.size());
}

QString status_text(const Program &program)
{
    return QStringList{"acct: " + program.config.text("app.custid"),
                       "server: " + program.config.text("app.servlet"), name_and_size(program.db),
                       name_and_size(program.init_db), name_and_size(program.peek_db)}
        .join('\n');
}
