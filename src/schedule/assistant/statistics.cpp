/*
 * Counts matches by state and by place for each event, day or court and writes the result as
 * tab-separated lines. The database does the sums in read_groups(); groups_with_all() adds one
 * group for everything, and group_line() turns each group into text. The sums, listed_states and
 * place_columns are tied together by position alone, and heading() must name the fields in the
 * order in which group_line() writes them. By event the name stands last and percentages are
 * added; otherwise the name stands first.
 */
#include "schedule/assistant/statistics.h"

#include "core/courts.h"
#include "core/numbers.h"
#include "schedule/listed_states.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

// In the order of the place sums in read_groups(): after cid=0 and cid>0 come the cids -1, -2, -4
// and -3.
constexpr std::array<const char *, 6> place_columns = {"cid=0", "cid>0", "fa", "cb", "dcb", "tbc"};

struct Group {
    QString name;
    std::array<qint64, listed_states.size()> states = {};
    std::array<qint64, place_columns.size()> places = {};

    void add(const Group &other)
    {
        for (size_t state = 0; state < states.size(); ++state)
            states[state] += other.states[state];
        for (size_t place = 0; place < places.size(); ++place)
            places[place] += other.places[place];
    }
};

// Column 0 is the group's name.
Group read_group(const Row &row)
{
    Group group{row.text(0)};
    // Runs on through both loops, so the states must come before the places in the query, each in
    // the order of its array.
    int column = 1;
    for (auto &count : group.states)
        count = row.text(column++).toLongLong();
    for (auto &count : group.places)
        count = row.text(column++).toLongLong();
    return group;
}

// `name` and `key` become part of the SQL text, so they must be fixed expressions; the day is
// bound as a value. Rows of winners and byes are left out of all counts.
std::vector<Group> read_groups(Database &db, const QString &name, const QString &key,
                               const std::optional<QString> &day)
{
    // Each comparison gives 1 or 0, so its sum is the number of rows for which it holds.
    const QString sums = "sum(match_state='1'), sum(match_state='2'), sum(match_state='2.1'),"
                         " sum(match_state='3'),"
                         " sum(cid=0), sum(cid>0), sum(cid=-1), sum(cid=-2), sum(cid=-4), sum(cid=-3)";
    return db.rows("select " + name + ", " + sums +
                       " from schedule where rname<>'winner' and mtttt<>'bye' and mbttt<>'bye'" +
                       (day ? " and scheduledate=?" : "") + " group by " + key + " order by " + key,
                   day ? Values{*day} : Values(), read_group);
}

QStringList percentages(qint64 dead, qint64 total)
{
    const double done = total == 0 ? 0 : std::round(10000.0 * dead / total) / 100;
    return {number_text(done), number_text(std::round(10000 - 100 * done) / 100)};
}

QString line_of(const QStringList &fields)
{
    return fields.join('\t') + '\t';
}

QString heading(Grouping grouping)
{
    QStringList fields;
    if (grouping != Grouping::Event)
        fields << (grouping == Grouping::Day ? "day" : "cid");
    for (const ListedState &state : listed_states)
        fields << state.word;
    if (grouping == Grouping::Event)
        fields << "pct_done"
               << "pct_remaining";
    fields << "total";
    for (const char *place : place_columns)
        fields << place;
    if (grouping == Grouping::Event)
        fields << "eventname";
    return line_of(fields);
}

QString group_line(const Group &group, Grouping grouping)
{
    QStringList fields;
    if (grouping != Grouping::Event)
        fields << group.name;
    qint64 total = 0;
    // The total adds up the states only; the places count the same matches a second time.
    for (const qint64 count : group.states) {
        fields << QString::number(count);
        total += count;
    }
    // back() must be the dead matches, so the state '3' has to remain the last one.
    if (grouping == Grouping::Event)
        fields << percentages(group.states.back(), total);
    fields << QString::number(total);
    for (const qint64 count : group.places)
        fields << QString::number(count);
    if (grouping == Grouping::Event)
        fields << group.name;
    return line_of(fields);
}

std::vector<Group> groups_with_all(Database &db, const Words &words, Grouping grouping,
                                   const std::optional<QString> &day)
{
    std::vector<Group> groups;
    switch (grouping) {
    case Grouping::Event:
        // The rows are grouped by eid, so min() picks a single name for each event.
        groups = read_groups(db, "min(eventname)", "eid", day);
        break;
    case Grouping::Day:
        // Sorted by day_idx, not by the text of the date. The empty date gets a readable name.
        groups =
            read_groups(db, "iif(scheduledate='', 'no day', scheduledate)", "day_idx, scheduledate", day);
        break;
    case Grouping::Court:
        // The name arrives as the bare cid and is turned into its tag afterwards, so the order is
        // that of the numbers.
        groups = read_groups(db, "cid", "cid", day);
        for (Group &court : groups)
            court.name = cid_tag_text(court.name.toLongLong());
    }
    // Adds up the groups that were read: with a day given it covers that day alone, and without
    // any groups it is a line of zeros.
    Group all;
    for (const Group &group : groups)
        all.add(group);
    all.name = grouping == Grouping::Event ? "tournament"
               : grouping == Grouping::Day ? "all days"
                                           : "all " + words.courts;
    groups.insert(grouping == Grouping::Event ? groups.end() : groups.begin(), all);
    return groups;
}

QString title(const Words &words, Grouping grouping, const std::optional<QString> &day)
{
    if (grouping == Grouping::Event)
        return "stats by event";
    if (grouping == Grouping::Day)
        return "stats by day";
    const QString which = !day ? "" : day->isEmpty() ? "for unscheduled matches" : "for " + *day;
    return "stats by " + words.court + " " + which;
}

// The first column, then the others at equal distances.
std::vector<int> tab_stops(int first, int columns)
{
    // The first column starts at the edge and needs no stop. Example: 50 and 14 columns give 13
    // stops, 50, 100 and so on up to 650.
    constexpr int width = 50;
    std::vector<int> stops;
    for (int column = 1; column < columns; ++column)
        stops.push_back(first + (column - 1) * width);
    return stops;
}

} // namespace

Statistics count_matches(Database &db, const Words &words, Grouping grouping,
                         const std::optional<QString> &day)
{
    // By event there are 14 fields: four states, two percentages, the total, six places and the
    // name. Otherwise there are 12, and the name in front gets the wider first column.
    Statistics statistics{{title(words, grouping, day), "", heading(grouping)},
                          grouping == Grouping::Event ? tab_stops(50, 14) : tab_stops(100, 12)};
    for (const Group &group : groups_with_all(db, words, grouping, day))
        statistics.lines << group_line(group, grouping);
    return statistics;
}

QStringList statistics_key(const Words &words)
{
    // The binding needs exactly the members of Words in their order; a member added there must be
    // added here too.
    const auto &[court, courts, match, matches, c, m] = words;
    return {"all days: all days of the tournament",
            "no day: unassigned " + matches,
            "day: day of tournament",
            "cid: " + court + " number " + match + " is assigned to",
            "empty: number of empty " + matches + " remaining",
            "live: number of live " + matches + " remaining",
            "unf: number of unfinished " + matches + " remaining",
            "dead: number of dead/completed " + matches + " remaining",
            "pct_done :percentage of " + matches + " completed",
            "pct_remaining: percentage of " + matches + " remaining",
            "total: total " + matches,
            "cid=0: " + matches + " with a " + court + " id of 0 ( unassigned)",
            "cid>0: " + matches + " with a " + court + " id > 0 ( assigned to a day and " + court + ")",
            "fa: " + matches + " assigned to a first available " + court,
            "cb: " + matches + " on the clipboard",
            "tbc: " + matches + " whose " + court + " is to be confirmed",
            "eventname: name of events, tournament means tournament as a whole"};
}
