/*
 * Builds the tournaments that the figures are measured on. The constructor creates and opens a
 * file in the given folder and fills it by plain arithmetic on the row numbers, so the same sizes
 * give the same data and callers can work out what a search must find. Callers may then spread the
 * matches over days or add finished draws.
 */
#include "filling.h"

#include "core/schema.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"

// The number makes the name unique and also picks the first name: 9 % 8 = 1 gives "Élodie
// Surname9". There is one space in it, at which callers split first name and surname.
QString player_name(int number)
{
    const char *const names[] = {"Ann", "Élodie", "Östen", "Jiří", "Maria", "Tom", "Zoë", "Peter"};
    return QString("%1 Surname%2").arg(QString::fromUtf8(names[number % 8])).arg(number);
}

namespace {

// Writes everything in one transaction. Players and events may be 0 only if matches is 0 too, as
// both serve as divisors in the loops over matches.
void fill(Database &db, int players, int events, int matches)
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
            // The two players are seven numbers apart, wrapping round at the end: with 1,000
            // players, match 995 has 996 against 3.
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

// The order counts: folders and program databases come first, and the blank file has to exist
// before it is opened and filled. The folder must outlive this object, whose files lie in it.
FilledTournament::FilledTournament(const QTemporaryDir &folder, int players, int events, int matches)
    : path(folder.filePath("filled.vmd")), program(folder.path())
{
    program.prepare_folders();
    program.open_program_databases();
    create_blank_tournament(path);
    program.open_tournament(path);
    fill(program.db, players, events, matches);
}

QString filled_day(int idx)
{
    // Pads to two digits, so 5 gives "fri05oct07", the day on which the matches are first placed.
    // The weekday is fixed text.
    return QString("fri%1oct07").arg(idx, 2, 10, QChar('0'));
}

void spread_over_days(Database &db)
{
    db.transaction([&] {
        for (int idx = 1; idx <= filled_days; ++idx) {
            db.insert("scheduledays", {{"idx", idx}, {"sdate", filled_day(idx)}});
            for (int cid = 1; cid <= 20; ++cid)
                db.insert("scheduledays_courts", {{"idx", idx}, {"sdate", filled_day(idx)}, {"cid", cid}});
            // The last digit of the sid chooses the day, so the loop reaches each match only while
            // filled_days is 10. Match 2643 goes to day 4, court 264 % 20 + 1 = 5, at hour 8 + 13
            // % 12 = 9 and minute 1 % 4 * 15 = 15: 09:15, stored as 555 minutes too.
            db.run(
                "update schedule set scheduledate=?, day_idx=?, cid=sid/10%20+1, match_state='2', nbat='at ',"
                " matchtime=printf('%02d:%02d', 8+sid/200%12, sid/2400%4*15),"
                " matchtime_int=(8+sid/200%12)*60+sid/2400%4*15 where sid%10=?",
                {filled_day(idx), idx, idx - 1});
        }
    });
}

Event add_played_draw(Database &db, const QString &name, int drawsize)
{
    std::vector<Side> sides;
    for (int number = 1; number <= drawsize; ++number) {
        const QString player = player_name(number);
        sides.push_back({player, player, player, "ger", "", "", "m"});
    }
    KnockoutSheet sheet(sides);
    sheet.never_saved = true;
    // Goes up round by round, as each takes its sides from the one before. The side on the even
    // place wins: players 2 and 4 reach round 2, player 4 round 3, and the last player wins the
    // draw.
    for (int round = 2; round <= sheet.winner_round(); ++round)
        for (int place = 1; place <= sheet.places(round); ++place) {
            sheet.side(round, place) = sheet.side(round - 1, 2 * place);
            sheet.match(round - 1, place).score = "6-4 3-6 7-6";
        }
    const Event event = insert_event(db, {.eventname = name}, 0);
    save_draw(db, event, sheet);
    return event;
}
