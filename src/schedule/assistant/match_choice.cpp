/*
 * Builds the SQL conditions and order for the assistant's lists of matches and passes them to
 * list_matches with the function that writes a line. Conditions gathers text with `?` marks and
 * the values for them, and the order clause is appended to that text. A list by selectors, by a
 * name or of one player differs in the conditions it starts from. The choices offered for events
 * and courts carry the id 0 for all, which chosen_matches and places read as no restriction.
 */
#include "schedule/assistant/match_choice.h"

#include "core/courts.h"
#include "events/event_rules.h"
#include "schedule/assistant/match_line.h"

namespace {

// "match", the number in the draw: where it is only a last key, it can follow the direction of the first.
enum class MatchNumbers { Ascending, AsTheFirstKey };

// Puts the clause together from fixed column names, so nothing typed gets into the SQL. Day,
// descending, gives " order by day_idx desc, cid, eid, match, sid", and with AsTheFirstKey "match
// desc" in the same place. The closing sid settles the order of matches that are equal in the
// other keys.
QString order_clause(const Ordering &ordering, MatchNumbers numbers)
{
    const QString direction = ordering.descending ? " desc" : "";
    const QString match = numbers == MatchNumbers::AsTheFirstKey ? "match" + direction : "match";
    const auto keys = [&]() -> QString {
        switch (ordering.by) {
        case MatchOrder::Event:
            return "eid" + direction + ", day_idx, cid, match";
        case MatchOrder::Day:
            return "day_idx" + direction + ", cid, eid, " + match;
        case MatchOrder::Court:
            return "cid" + direction + ", day_idx, eid, " + match;
        case MatchOrder::Match:
            return "sid" + direction;
        case MatchOrder::Round:
            return "rid" + direction;
        case MatchOrder::Top:
            return "mtttt" + direction;
        case MatchOrder::Bottom:
            return "mbttt" + direction;
        case MatchOrder::DayAndTime:
            return "day_idx" + direction + ", matchtime_int" + direction;
        // Leaves the switch for the return below it, which sorts by time and gives the lambda a
        // result on every path.
        case MatchOrder::Time:
            break;
        }
        return "matchtime_int" + direction;
    };
    return " order by " + keys() + ", sid";
}

// Each ticked box adds an alternative, and a match needs to meet one of them. With placed, a day,
// court 3 and clipboard, that is "scheduledate=? and cid=?" or "cid=?", with the values day, 3 and
// cid_clipboard in the order of their marks.
Conditions places(const MatchChoice &choice)
{
    Conditions any;
    if (choice.placed && choice.day.isEmpty())
        choice.cid == 0 ? any.add("scheduledate<>''") : any.add("cid=?", {choice.cid});
    else if (choice.placed)
        choice.cid == 0 ? any.add("scheduledate=?", {choice.day})
                        : any.add("scheduledate=? and cid=?", {choice.day, choice.cid});
    // Both tests are needed: a match on the clipboard is told by its cid, and without cid=0 it
    // could be listed here though its own box is not ticked.
    if (choice.unscheduled)
        any.add("scheduledate='' and cid=0");
    if (choice.clipboard)
        any.add("cid=?", {cid_clipboard});
    return any;
}

} // namespace

// MatchSelectors::choice casts the position in this list to MatchOrder, so a new order has to go
// into both at the same place.
QStringList match_orders(const Words &words)
{
    return {"event", "day", words.court, words.m + "id", "round", "p1", "p2", "day,time", "time"};
}

ListedMatches chosen_matches(Database &db, const MatchChoice &choice, const StateFilters &filters)
{
    Conditions all;
    const Conditions at = places(choice);
    // The values go in together with their text, as the marks are filled by position.
    all.add(at.any(), at.values);
    all.add("rname<>'winner' and match_state<>'0'");
    if (choice.eid != 0)
        all.add("eid=?", {choice.eid});
    if (!choice.drawtype.isEmpty())
        all.add("drawtype=?", {choice.drawtype});
    return list_matches(db, all.all() + order_clause(choice.ordering, MatchNumbers::Ascending), all.values,
                        filters, match_line);
}

ListedMatches matches_with_name(Database &db, const QString &name, NameSearch search,
                                const StateFilters &filters)
{
    const Conditions named = has_player(name, search);
    return list_matches(db, named.all() + " order by sid", named.values, filters, match_line);
}

ListedMatches matches_of_player(Database &db, const QString &player, const Ordering &ordering,
                                const StateFilters &filters)
{
    const Conditions named = has_player(player);
    return list_matches(db,
                        "match_state in ('2', '2.1', '3') and " + named.all() +
                            order_clause(ordering, MatchNumbers::AsTheFirstKey),
                        named.values, filters, players_match_line);
}

std::vector<Line> event_choices(Database &db)
{
    std::vector<Line> events = drawn_events(db);
    // Stands first because MatchSelectors chooses all events by index 0.
    events.insert(events.begin(), {"all events", 0});
    return events;
}

std::vector<Line> court_choices(Database &db, const Words &words, const QString &day)
{
    std::vector<Line> courts = {{"all " + words.courts, 0}};
    // An empty day makes the condition true for every row, so the courts of all days come, one
    // line for each cid, and without marks, since these belong to a single day. The order puts
    // negative ids last: 3, -2, 1, -1 become 1, 3, -1, -2.
    db.each("select cid, iif(?1='', '', ind) as marks from scheduledays_courts where ?1 in ('', sdate)"
            " group by cid order by cid<0, abs(cid)",
            {day}, [&](const Row &row) {
                const qint64 cid = row.number("cid");
                courts.push_back({court_place_text(cid, words) + row.text("marks"), cid});
            });
    return courts;
}
