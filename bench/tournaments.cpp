#include "figures.h"

#include "core/program.h"
#include "core/schema.h"

#include <QTemporaryDir>

namespace {

constexpr int players = 5000, events = 200, matches = 20000;

QString player_name(int number)
{
    const char *const names[] = {"Ann", "Élodie", "Östen", "Jiří", "Maria", "Tom", "Zoë", "Peter"};
    return QString("%1 Surname%2").arg(QString::fromUtf8(names[number % 8])).arg(number);
}

void fill(Database &db)
{
    db.transaction([&] {
        for (int pid = 1; pid <= players; ++pid)
            db.run(
                "insert into players (pid, player, fname, sname, sex, email, address, country, club) "
                "values (?, ?, ?, ?, 'male', 'player@example.org', '12 High Street', 'ger', 'Tennis Club')",
                {pid, player_name(pid), player_name(pid).section(' ', 0, 0),
                 player_name(pid).section(' ', 1)});
        for (int eid = 1; eid <= events; ++eid)
            db.run("insert into events (eid, eventname, singdobs, sex, pte) values (?, ?, 'singles', 'male', "
                   "'p')",
                   {eid, "event " + QString::number(eid)});
        for (int entry = 1; entry <= matches; ++entry)
            db.run(
                "insert into evententries (eid, pid, sd, player, country) values (?, ?, 'singles', ?, 'ger')",
                {entry % events + 1, entry % players + 1, player_name(entry % players + 1)});
        for (int sid = 1; sid <= matches; ++sid) {
            const QString top = player_name(sid % players + 1);
            const QString bottom = player_name((sid + 7) % players + 1);
            db.run("insert into schedule (sid, eid, match, rid, rname, mt, mb, eventname, mtttt, mtfrn, p1, "
                   "mbttt, "
                   "mbfrn, p3, imtttt, imtfrn, ip1, imbttt, imbfrn, ip3, scheduledate, day_idx, cid, "
                   "matchnumber) "
                   "values (?, ?, ?, 1, 'r1', '1.1', '1.2', 'event', ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, "
                   "'fri05oct07', 1, 1, ?)",
                   {sid, sid % events + 1, sid / events, top, top, top, bottom, bottom, bottom, top, top, top,
                    bottom, bottom, bottom, sid});
        }
    });
}

} // namespace

void measure_tournaments()
{
    QTemporaryDir folder;
    Program program(folder.path());
    program.prepare_folders();
    program.open_program_databases();

    const QString path = folder.filePath("large.vmd");
    create_blank_tournament(path);
    program.open_tournament(path);
    fill(program.db);
    program.db.copy_to(folder.filePath("copy.vmd"));
    program.close_tournament();

    figure("open a tournament of 5,000 players, 200 events, 20,000 matches", 1000, [&] {
        program.open_tournament(path);
        program.db.close();
    });

    program.open_tournament(path);
    figure("find 1,000 players by name", 50, [&] {
        for (int number = 1; number <= 1000; ++number)
            if (!program.db.exists("select 1 from players where trim(player)=trim(?) collate vmtext",
                                   {player_name(number * 5).toUpper()}))
                throw std::runtime_error("a player was not found");
    });
    program.close();
}
