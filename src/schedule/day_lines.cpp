/*
 * Reads days and courts from the database as lines of a name plus marks, and cuts a day's line
 * back to the date by which its courts are looked up.
 */
#include "schedule/day_lines.h"

std::vector<Line> day_lines(Database &db, const QString &condition)
{
    // The condition joins the statement as text after "and", so an "or" in it needs brackets.
    return db.rows("select idx, sdate, ind from scheduledays where sdate<>'' and " + condition +
                       " order by idx",
                   {}, [](const Row &row) {
                       return Line{row.text("sdate") + row.text("ind"), row.number("idx")};
                   });
}

QString day_of_line(const QString &line)
{
    constexpr int key_length = 10;
    return line.left(key_length);
}

QString day_of_line(const Line &line)
{
    return line.id == 0 ? QString() : day_of_line(line.text);
}

std::vector<Line> court_lines(Database &db, const Words &words, const QString &day)
{
    // Negative ids go last, by size: courts 2, -3, 1 and -1 come as 1, 2, -1, -3.
    return db.rows("select cid, ind from scheduledays_courts where sdate=? order by cid<0, abs(cid)", {day},
                   [&](const Row &row) {
                       const qint64 cid = row.number("cid");
                       return Line{words.court + " " + pseudo_court_tag(cid) + row.text("ind"), cid};
                   });
}

CourtOfDay court_of_day(Database &db, const DayCourt &court)
{
    return db
        .row("select starttime, courtname from scheduledays_courts where sdate=? and cid=?",
             {court.day, court.cid},
             [](const Row &row) {
                 return CourtOfDay{row.text("starttime"), row.text("courtname")};
             })
        .value_or(CourtOfDay());
}
