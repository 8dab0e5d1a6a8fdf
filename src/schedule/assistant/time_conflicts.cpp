/*
 * Finds matches of one day that follow each other too soon for a player or on a court. For each
 * day the matches still to be played are read in order of time and spread over one list per player
 * and one per court, in which add_conflict() compares neighbours. The conflicts keep only the sids
 * of their matches, so drop_gone_matches() and conflict_lines() ask the database again.
 * conflict_days() relies on the conflicts of a day standing together, as they were found.
 */
#include "schedule/assistant/time_conflicts.h"

#include "core/text.h"
#include "draw/match_rows.h"
#include "platform/collation.h"
#include "schedule/assistant/player_numbers.h"
#include "schedule/day_lines.h"

#include <algorithm>
#include <array>
#include <map>
#include <set>

namespace {

struct TimedMatch {
    qint64 sid = 0, cid = 0;
    int time = 0; // minutes after midnight
    // Numbers from PlayerNumbers, -1 where a column names no player.
    std::array<int, 4> players;
};
using Matches = std::vector<const TimedMatch *>; // of one player or court, by time

// Not played yet, and on a court. A side may still be open: its player is known to the other.
std::vector<TimedMatch> matches_to_play(Database &db, const QString &day, PlayerNumbers &players)
{
    // The order by time is needed by add_conflict(), which looks at neighbours only; sid settles
    // equal times.
    return db.rows("select sid, cid, matchtime_int, p1, p2, p3, p4 from schedule where scheduledate=?"
                   " and cid not in (0, -2, -4) and matchtime<>'' and match_state not in ('0', '3')"
                   " order by matchtime_int, sid",
                   {day}, [&](const Row &match) {
                       const auto number = [&](const char *column) {
                           return players.number_of(match.text(column));
                       };
                       return TimedMatch{match.number("sid"),
                                         match.number("cid"),
                                         static_cast<int>(match.number("matchtime_int")),
                                         {number("p1"), number("p2"), number("p3"), number("p4")}};
                   });
}

// From the first match that another one follows too soon: those before it are in nobody's way.
void add_conflict(std::vector<TimeConflict> &conflicts, const QString &day, const QString &who,
                  const Matches &matches, int minutes)
{
    // Example with 60 minutes and matches at 600, 700, 730 and 900: the gap of 30 is the first
    // below 60, so the conflict holds the matches from 700 on, including the one at 900. A gap of
    // exactly 60 is enough, and a single match has no neighbour to conflict with.
    const auto first =
        std::ranges::adjacent_find(matches, [minutes](const TimedMatch *match, const TimedMatch *next) {
            return next->time - match->time < minutes;
        });
    if (first == matches.end())
        return;
    TimeConflict conflict{day, who, {}, minutes};
    std::transform(first, matches.end(), std::back_inserter(conflict.sids),
                   [](const TimedMatch *match) { return match->sid; });
    conflicts.push_back(std::move(conflict));
}

QString side_or_empty(const Row &match, const char *name, const char *seeding)
{
    const QString side = match.text(name);
    return (side.isEmpty() ? "empty" : side) + in_brackets(match.text(seeding));
}

QString conflict_line(const Row &match, int minutes)
{
    // The fields are in the order of the conflict heading: day, cid, time, minutes, both sides,
    // details.
    return QStringList{match.text("scheduledate"),
                       match.text("cid"),
                       match.text("matchtime"),
                       QString::number(minutes),
                       side_or_empty(match, "mtttt", "mtseeding"),
                       side_or_empty(match, "mbttt", "mbseeding"),
                       "(" + match.text("eid") + ")" + match.text("eventname") + "," + match.text("rname") +
                           "," + match.text("mtttt") + "," + match.text("mbttt")}
        .join('\t');
}

} // namespace

TimeConflicts find_time_conflicts(Database &db, const QStringList &days, int minutes)
{
    TimeConflicts found;
    // Shared by all days, so a player appears under the same spelling on each of them.
    PlayerNumbers players;
    for (const QString &day : days) {
        // The lists below hold pointers to these elements, so the vector must not change while
        // they are in use.
        const std::vector<TimedMatch> matches = matches_to_play(db, day, players);
        std::map<int, Matches> of_players;
        std::map<QString, Matches> of_courts;
        for (const TimedMatch &match : matches) {
            of_courts[QString::number(match.cid)].push_back(&match);
            // The set keeps a player entered twice in one match from being listed twice, which
            // would look like two matches with a gap of 0. Numbers below 0 are skipped, or all
            // open sides would count as one player.
            for (const int player : std::set(match.players.begin(), match.players.end()))
                if (player >= 0)
                    of_players[player].push_back(&match);
        }
        for (const auto &[court, of_court] : of_courts)
            add_conflict(found.of_courts, day, court, of_court, minutes);

        // The map is in the order of the numbers, so the names still have to be sorted. Only the
        // part added for this day is sorted, which keeps the days together. An index is used
        // because push_back() may invalidate iterators.
        const auto first_of_day = static_cast<std::ptrdiff_t>(found.of_players.size());
        for (const auto &[player, of_player] : of_players)
            add_conflict(found.of_players, day, players.name(player), of_player, minutes);
        std::sort(
            found.of_players.begin() + first_of_day, found.of_players.end(),
            [](const TimeConflict &a, const TimeConflict &b) { return compare_text(a.who, b.who) < 0; });
    }
    return found;
}

// Returns true if any match was removed, even if every conflict remains. A conflict left with
// fewer than two matches is dropped; times are not compared again.
bool drop_gone_matches(std::vector<TimeConflict> &conflicts, Database &db)
{
    size_t gone = 0;
    std::erase_if(conflicts, [&](TimeConflict &conflict) {
        gone += std::erase_if(conflict.sids, [&](qint64 sid) {
            return !db.exists("select 1 from schedule where sid=?", {sid});
        });
        return conflict.sids.size() < 2;
    });
    return gone > 0;
}

std::vector<Line> conflict_days(const std::vector<TimeConflict> &conflicts)
{
    std::vector<Line> days;
    // The inner loop moves the iterator on, at least once for each day. Conflicts of 2 and 3
    // matches give "(5)" behind the day, and a match in two conflicts counts twice.
    for (auto conflict = conflicts.begin(); conflict != conflicts.end();) {
        const QString day = conflict->day;
        size_t matches = 0;
        for (; conflict != conflicts.end() && conflict->day == day; ++conflict)
            matches += conflict->sids.size();
        days.push_back({QString("%1(%2)").arg(day).arg(matches)});
    }
    return days;
}

std::vector<Line> conflict_lines(Database &db, const std::vector<TimeConflict> &conflicts, const QString &day)
{
    std::vector<Line> lines;
    for (const TimeConflict &conflict : conflicts) {
        if (conflict.day != day)
            continue;
        // The line with the player or court carries no sid, unlike the match lines under it. A
        // match that is gone gives no line.
        lines.push_back({conflict.who});
        for (const qint64 sid : conflict.sids)
            db.each(matches_where + "sid=?", {sid}, [&](const Row &match) {
                lines.push_back({conflict_line(match, conflict.minutes), sid});
            });
    }
    return lines;
}

std::vector<Line> days_with_open_times(Database &db)
{
    // The cid isn't asked for here, so a day also qualifies through matches that matches_to_play()
    // leaves out.
    return day_lines(db, "sdate in (select scheduledate from schedule"
                         " where matchtime<>'' and match_state not in ('0', '3'))");
}
