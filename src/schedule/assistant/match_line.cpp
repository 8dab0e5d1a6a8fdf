/*
 * Writes rows of `schedule` as lines with a TAB between the columns. The two line functions share
 * line_with_details and differ in what ends the last column; lines_anew takes either of them to
 * write given matches again.
 */
#include "schedule/assistant/match_line.h"

#include "core/courts.h"
#include "core/text.h"
#include "draw/match_rows.h"

// The last column packs several values with commas. Empty ones keep their comma, so the places of
// the first three do not shift.
static QString line_with_details(const Row &match, const QString &last_details)
{
    const QStringList columns = {
        match.text("scheduledate"),
        cid_tag_text(match.number("cid")),
        match.text("sid"),
        match.text("eid"),
        match.text("rsname"),
        side_text(match, Half::Top),
        side_text(match, Half::Bottom),
        match.text("nbat") + " " + match.text("matchtime"),
        availability_text(match),
        match.text("matchscore"),
        match.text("eventname") + "," + match.text("mtttt") + "," + match.text("mbttt") + "," + last_details,
    };
    return columns.join('\t');
}

QString match_line(const Row &match)
{
    const QString long_score = match.text("matchlongscore");
    return line_with_details(match, match.text("singdobs") + (long_score.isEmpty() ? "" : "," + long_score));
}

QString players_match_line(const Row &match)
{
    const QString kind = match.text("singdobs");
    return line_with_details(match, is_blank(kind) ? "" : kind + " ");
}

std::vector<Line> lines_anew(Database &db, const std::vector<qint64> &sids, QString (*line)(const Row &match))
{
    // The sids travel as one JSON array, so one bound value serves for any number of them. Its key
    // is the position in the array, which gives the order asked for, and the join drops sids that
    // have no row.
    return db.rows("select schedule.* from json_each(?) as listed cross join schedule on sid=listed.value"
                   " order by listed.key",
                   {json_of(sids)}, [&](const Row &match) {
                       return Line{line(match), match.number("sid")};
                   });
}

std::optional<QString> told_details(Database &db, const Words &words, qint64 sid)
{
    return db.row(matches_where + "sid=?", {sid},
                  [&](const Row &match) { return match_details(match, words, Position::Told); });
}
