#include "schedule/assistant/match_choice.h"

#include "core/courts.h"
#include "core/names.h"
#include "schedule/assistant/match_line.h"

namespace {

// "match", the number in the draw: where it is only a last key, it can follow the direction of the first.
enum class MatchNumbers { Ascending, AsTheFirstKey };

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
        case MatchOrder::Time:
            break;
        }
        return "matchtime_int" + direction;
    };
    return " order by " + keys() + ", sid";
}

// The parts of a condition, each with its values.
struct Conditions {
    QStringList parts;
    Values values;

    void add(const QString &part, const Values &of_part = {})
    {
        parts << part;
        values.insert(values.end(), of_part.begin(), of_part.end());
    }
};

Conditions places(const MatchChoice &choice)
{
    Conditions any;
    if (choice.placed && choice.day.isEmpty())
        choice.cid == 0 ? any.add("scheduledate<>''") : any.add("cid=?", {choice.cid});
    else if (choice.placed)
        choice.cid == 0 ? any.add("scheduledate=?", {choice.day})
                        : any.add("scheduledate=? and cid=?", {choice.day, choice.cid});
    if (choice.unscheduled)
        any.add("scheduledate='' and cid=0");
    if (choice.clipboard)
        any.add("cid=?", {cid_clipboard});
    return any;
}

// All names of a match as one text, each between line ends: folded at once, they are searched quickly.
constexpr auto has_player = "instr(lcase(?1||trim(p1)||?1||trim(p2)||?1||trim(p3)||?1||trim(p4)||?1), ?2)>0";
constexpr auto name_end = "\n";

QString whole_name(const QString &name)
{
    return name_end + name_key(name) + name_end;
}

} // namespace

QStringList match_orders(const Words &words)
{
    return {"event", "day", words.court, words.m + "id", "round", "p1", "p2", "day,time", "time"};
}

ListedMatches chosen_matches(Database &db, const MatchChoice &choice, const StateFilters &filters)
{
    const Conditions any = places(choice);
    if (any.parts.isEmpty())
        return {};
    Conditions all;
    all.add("(" + any.parts.join(" or ") + ")", any.values);
    all.add("rname<>'winner' and match_state<>'0'");
    if (choice.eid != 0)
        all.add("eid=?", {choice.eid});
    if (!choice.drawtype.isEmpty())
        all.add("drawtype=?", {choice.drawtype});
    return list_matches(db,
                        "select * from schedule where " + all.parts.join(" and ") +
                            order_clause(choice.ordering, MatchNumbers::Ascending),
                        all.values, filters, match_line);
}

ListedMatches matches_with_name(Database &db, const QString &name, NameSearch search,
                                const StateFilters &filters)
{
    return list_matches(db, QString("select * from schedule where ") + has_player + " order by sid",
                        {name_end, search == NameSearch::Equals ? whole_name(name) : name_key(name)}, filters,
                        match_line);
}

ListedMatches matches_of_player(Database &db, const QString &player, const Ordering &ordering,
                                const StateFilters &filters)
{
    return list_matches(db,
                        QString("select * from schedule where match_state in ('2', '2.1', '3') and ") +
                            has_player + order_clause(ordering, MatchNumbers::AsTheFirstKey),
                        {name_end, whole_name(player)}, filters, players_match_line);
}

std::vector<Line> event_choices(Database &db)
{
    std::vector<Line> events = {{"all events", 0}};
    db.each("select eid, eventname from events where drawdone<>0 order by eid", {}, [&](const Row &event) {
        const qint64 eid = event.number("eid");
        events.push_back({event_list_line(eid, event.text("eventname")), eid});
    });
    return events;
}

std::vector<Line> court_choices(Database &db, const Words &words, const QString &day)
{
    std::vector<Line> courts = {{"all " + words.courts, 0}};
    db.each("select cid, iif(?1='', '', ind) as marks from scheduledays_courts where ?1 in ('', sdate)"
            " group by cid order by cid<0, abs(cid)",
            {day}, [&](const Row &row) {
                const qint64 cid = row.number("cid");
                courts.push_back({court_place_text(cid, words) + row.text("marks"), cid});
            });
    return courts;
}
