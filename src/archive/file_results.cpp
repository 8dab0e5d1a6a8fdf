/*
 * Queries the tables events and schedule and shapes the rows into list lines or text. Reports of
 * played matches go through each_played, which leaves byes out, and find their groups by comparing
 * a match with the one before, so the sort order they ask for must begin with the group's column.
 * entrants_of_event, has_incomplete_draw and write_formatted_results query the schedule themselves
 * and can meet byes.
 */
#include "archive/file_results.h"

#include "archive/played_matches.h"
#include "archive/player_index.h"
#include "core/names.h"
#include "draw/match_rows.h"
#include "platform/text_files.h"

#include <utility>

namespace {

// Events of the same name come in order of eid, which the line carries along as the number that
// entrants_of_event and results_of_events take.
std::vector<Line> events_where(const Records &records, const Conditions &wanted)
{
    return records.db.rows("select eid, eventname from " + records.table("events") + " where " +
                               wanted.all() + " order by eventname, eid",
                           wanted.values, [](const Row &event) {
                               return Line{event.text("eventname"), event.number("eid")};
                           });
}

} // namespace

std::vector<Line> events_of_file(const Records &records)
{
    return events_where(records, records.of_file());
}

std::vector<Line> events_of_player(const Records &records, const QString &name)
{
    const Conditions matches = has_player(name);
    Conditions entered;
    entered.add("eid in (select eid from " + records.table("schedule") + " where " + matches.all() + ")",
                matches.values);
    return events_where(records, entered);
}

QStringList entrants_of_event(const Records &records, qint64 eid)
{
    // Known from the matches alone: without one, the heading names no event.
    QString event;
    QStringList names;
    records.db.each("select eventname, mtttt, mbttt from " + records.table("schedule") +
                        " where eid=? order by match, sid",
                    {eid}, [&](const Row &match) {
                        event = match.text("eventname");
                        // A side turns up again in each round it reaches, so the names are made
                        // distinct at the end.
                        for (const char *side : {"mtttt", "mbttt"})
                            if (is_real_name(match.text(side), Reading::AsWritten))
                                names += match.text(side);
                    });
    return QStringList{"entries for " + event, ""} + distinct_names(names);
}

QStringList results_of_player(const Records &records, const QString &name)
{
    QStringList lines{"results for " + name};
    QString kind;
    each_played(records, has_player(name), "singdobs desc, rid, sid", [&](const Row &match) {
        const QString earlier = std::exchange(kind, match.text("singdobs"));
        // The heading is the one line present at the first match. Without this test a first match
        // with an empty singdobs, equal to the initial kind, would get no group line.
        if (lines.size() == 1 || kind != earlier)
            lines += {"", kind};
        lines += result_of_player(match, name);
    });
    return lines;
}

QStringList results_of_events(const Records &records, std::optional<qint64> eid)
{
    Conditions wanted;
    if (eid)
        wanted.add("eid=?", {*eid});
    QStringList lines;
    qint64 event = 0;
    each_played(records, wanted, "eid, singdobs desc, rid, sid", [&](const Row &match) {
        const qint64 earlier = std::exchange(event, match.number("eid"));
        // A blank line parts two events but doesn't open the list: matches of events 3, 3 and 5
        // give two lines, a blank one and a third.
        if (!lines.isEmpty() && event != earlier)
            lines += "";
        ResultTexts result = full_result(match);
        result.event += "," + match.text("singdobs");
        lines += winner_first(result, 1);
    });
    return lines;
}

bool has_incomplete_draw(const Records &records)
{
    // A pair of byes doesn't hold a draw open; a match with one bye does until it has its result.
    return records.db.exists("select 1 from " + records.table("schedule") +
                             " where rname<>'winner' and not (mtttt='bye' and mbttt='bye') and not " +
                             has_result);
}

bool write_formatted_results(const Records &records, const QString &path)
{
    TextWriter file(path);
    records.db.each(
        "select eventname, singdobs, rname, mtttt, mbttt, mwttt, matchscore, matchlongscore from " +
            records.table("schedule") + " where " + has_result + " order by singdobs, rid, sid",
        {}, [&](const Row &match) { file.line(match.texts().join(",")); });
    return file.commit();
}
