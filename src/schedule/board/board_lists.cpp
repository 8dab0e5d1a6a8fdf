/*
 * Reads the matches of the board's lists from the `schedule` table and turns them into lines of
 * tab-separated columns. A place is a day and a cid: the upper lists have an empty day and differ
 * by cid alone, and the empty day also selects the shorter line format. The list functions apply
 * the state filters, while `lines_at` and `whole_clipboard` pass over them.
 */
#include "schedule/board/board_lists.h"

#include "core/courts.h"
#include "core/text.h"
#include "draw/match_rows.h"
#include "events/event_rules.h"

#include <algorithm>

// These are const, which alone would keep them private to this translation unit; the extern
// declaration in the header makes them visible to others.
const DayCourt unscheduled_place = {"", 0}, clipboard_place = {"", cid_clipboard};

namespace {

// Takes three values: the cid, then the event twice. With 0 as the event the first half of the
// bracket is true and all events pass; {0, 7, 7} leaves the unscheduled matches of event 7. The
// blank at the end parts it from the "order by" that is appended.
constexpr auto without_day = "rname<>'winner' and match_state<>'0' and cid=? and (?=0 or eid=?) ";

QString join(const QStringList &fields, const char *separator)
{
    return fields.join(QString(separator));
}

// Seven columns. The last holds several values joined by commas, so that they share one tab stop.
QString top_line(const Row &match)
{
    return join({match.text("eid"), match.text("rsname"), side_text(match, Half::Top),
                 side_text(match, Half::Bottom), availability_text(match), match.text("matchscore"),
                 join({match.text("sid"), match.text("eventname"), match.text("mtttt"), match.text("mbttt"),
                       match.text("matchlongscore")},
                      ",")},
                "\t");
}

QString court_line(const Row &match)
{
    const QString day = match.text("scheduledate"), long_score = match.text("matchlongscore");
    QStringList details = {match.text("sid"), match.text("eventname"), match.text("mtttt"),
                           match.text("mbttt"), match.text("singdobs")};
    // Added only when there is one, so the details don't end in a comma without it.
    if (!long_score.isEmpty())
        details << long_score;
    return join({match.text("eid"), match.text("rsname"), side_text(match, Half::Top),
                 side_text(match, Half::Bottom), match.text("nbat") + match.text("matchtime"),
                 availability_text(match), match.text("matchscore"), is_blank(day) ? "" : day + " ",
                 join(details, ",")},
                "\t");
}

} // namespace

std::vector<Line> board_events(Database &db)
{
    std::vector<Line> events = drawn_events(db);
    // Puts a blank after the first bracket: "(3)ladies singles" becomes "(3) ladies singles". "all
    // events" has no bracket and would get the blank in front, so it is inserted only after this
    // loop.
    for (Line &event : events)
        event.text.insert(event.text.indexOf(')') + 1, ' ');
    events.insert(events.begin(), {"all events", 0});
    return events;
}

int count_courts(const std::vector<Line> &court_lines)
{
    return static_cast<int>(std::count_if(court_lines.begin(), court_lines.end(), [](const Line &court) {
        return court.id != cid_first_available && court.id != cid_to_be_confirmed;
    }));
}

ListedMatches unscheduled_matches(Database &db, qint64 eid, const StateFilters &filters)
{
    return list_matches(db, QString(without_day) + "order by eid, match", {0, eid, eid}, filters, top_line);
}

ListedMatches clipboard_matches(Database &db, qint64 eid, const StateFilters &filters)
{
    return list_matches(db, QString(without_day) + "order by eid, match", {cid_clipboard, eid, eid}, filters,
                        top_line);
}

ListedMatches clipboard_as_added(Database &db, const StateFilters &filters)
{
    return list_matches(db, QString(without_day) + "order by matchnumber, sid", {cid_clipboard, 0, 0},
                        filters, top_line);
}

ListedMatches court_matches(Database &db, const DayCourt &court, StateFilters filters)
{
    // One filter switched off is enough to list the byes. `filters` is the function's own copy, so
    // the caller's settings stay as they are.
    filters.byes_shown = std::count(filters.shown.begin(), filters.shown.end(), false) > 0;
    return list_matches(db, "scheduledate=? and cid=? order by matchnumber, sid", {court.day, court.cid},
                        filters, court_line);
}

std::vector<Line> lines_at(Database &db, const DayCourt &place, const std::vector<qint64> &sids)
{
    const auto line = place.day.isEmpty() ? top_line : court_line;
    // The ids travel as one JSON array; json_each gives its index as `key` and the id as `value`.
    // The cross join makes SQLite walk the array first and look up a match for each id. For [12,
    // 7] match 12 comes first, and an id that has left the place gives no line.
    return db.rows("select schedule.* from json_each(?) as listed cross join schedule on sid=listed.value"
                   " where scheduledate=? and cid=? and rname<>'winner' order by listed.key",
                   {json_of(sids), place.day, place.cid}, [&](const Row &match) {
                       return Line{line(match), match.number("sid")};
                   });
}

std::optional<QString> listed_match_details(Database &db, const Words &words, const DayCourt &place,
                                            qint64 sid)
{
    const bool is_on_court = !place.day.isEmpty();
    // Looks the match up by its id alone; the place only decides how the text is worded. A match
    // counts as empty when both sides are, so one known player is enough for the full details.
    return db.row(matches_where + "sid=?", {sid}, [&](const Row &match) {
        if (match.text("mtttt").isEmpty() && match.text("mbttt").isEmpty())
            return round_and_id(match, words) + (is_on_court ? "empty match" : "empty match ");
        return match_details(match, words, is_on_court ? Position::Told : Position::Left);
    });
}

std::vector<qint64> whole_clipboard(Database &db)
{
    // The same order as in `clipboard_matches`, but without its event and state filters.
    return db.rows("select sid from schedule where cid=? and rname<>'winner' order by eid, match",
                   {cid_clipboard}, [](const Row &row) { return row.number("sid"); });
}
