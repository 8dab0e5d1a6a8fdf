/*
 * Turns rows of the schedule into the texts, lines, counts and id sets that match lists are built
 * from. Texts come from a single row; list_matches() runs a query and uses a caller's function to
 * word the lines. The id sets share one helper that differs by its condition alone.
 */
#include "schedule/match_lines.h"

#include "core/courts.h"
#include "core/names.h"
#include "core/text.h"
#include "draw/match_rows.h"

QString side_text(const Row &match, Half half)
{
    const bool is_top = half == Half::Top;
    QString text = trim_blanks(match.text(is_top ? "mtfrn" : "mbfrn"));
    text += in_brackets(match.text(is_top ? "mtseeding" : "mbseeding"));
    // An unfinished match marks both of its sides, whereas the star below goes to one.
    if (match.text("match_state") == match_unfinished)
        text += "^";
    // Without a winner neither side gets a star. If the bottom half won, the comparison is false
    // for the top and true for the bottom, so the star lands there.
    if (!match.text("mwttt").isEmpty() && is_top == (winner_half(match) == Half::Top))
        text += "*";
    return text;
}

QString availability_text(const Row &match)
{
    // The top side's text comes first, with nothing put between the two.
    return match.text("mtar") + match.text("mbar");
}

QString round_and_id(const Row &match, const Words &words)
{
    return round_label(match.text("rsname"), words) + words.m + "id=" + match.text("sid") + ",";
}

QString match_details(const Row &match, const Words &words, Position position)
{
    QString text = round_and_id(match, words);
    // The position is worked out from the court and both match numbers, and is left out unless
    // asked for.
    if (position == Position::Told)
        text += QString("position=%1,")
                    .arg(match_order_value({match.number("cid"), match.number("matchnumber"),
                                            match.number("matchnumber_live")}));
    return text + match.text("mtttt") + " vs " + match.text("mbttt");
}

StateCounts count_states(const std::vector<CountedMatch> &matches)
{
    StateCounts counts;
    // Byes are ignored by add(), so the total can be smaller than the number of matches passed in.
    for (const CountedMatch &match : matches)
        counts.add(match.match_state);
    return counts;
}

ListedMatches list_matches(Database &db, const QString &condition, const Values &values,
                           const StateFilters &filters, QString (*line)(const Row &match))
{
    ListedMatches listed;
    db.each(matches_where + condition, values, [&](const Row &match) {
        // Each row found is counted, even if the filters hide it, so the counts can exceed the
        // lines. The reference is good until the next emplace_back(), which comes with the next
        // row.
        const CountedMatch &counted =
            listed.counted.emplace_back(match.number("sid"), match.text("match_state"));
        if (filters.show(counted.match_state))
            listed.lines.push_back({line(match), counted.sid});
    });
    return listed;
}

static QSet<qint64> match_ids(Database &db, const QString &where, const Values &values = {})
{
    // The condition becomes part of the SQL text, so changing values belong in the bound ones.
    QSet<qint64> sids;
    db.each("select sid from schedule where " + where, values,
            [&](const Row &match) { sids.insert(match.number("sid")); });
    return sids;
}

QSet<qint64> stored_matches(Database &db)
{
    return match_ids(db, "true");
}

QSet<qint64> seeded_matches(Database &db)
{
    // One seeded side is enough.
    return match_ids(db, "mtseeding<>'' or mbseeding<>''");
}

QSet<qint64> played_matches(Database &db, const std::vector<qint64> &sids)
{
    // Returns those of the given ids whose match is played. The ids travel as one JSON value, so
    // the statement stays the same for any number of them, and an empty list finds nothing.
    return match_ids(db, "match_state=? and sid in (select value from json_each(?))",
                     {match_played, json_of(sids)});
}
