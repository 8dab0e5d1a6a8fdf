/*
 * Turns a stored draw into lines of text, headed by the event's name and an empty line. draw_text
 * looks at the draw type: a round robin becomes four comma-separated tables, for marks, standings,
 * matches and players, and everything else becomes one line per match with an empty line between
 * rounds. The knock-out lines come straight from the records, while the tables are taken from a
 * RoundRobin that is read once and shared by them.
 */
#include "draw/texts/draw_texts.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "draw/match_rows.h"
#include "draw/roundrobin/round_robin.h"
#include "draw/roundrobin/round_robin_painting.h"

namespace {

QString side_text(const Row &match, Half half, bool with_countries)
{
    const Side side = side_of_row(match, half);
    return in_brackets(side.seeding) + name_with_country(side.name, with_countries, side.country);
}

QString connector(const Row &match)
{
    // Seen from the top side, which stands first in the line: "def" if it has won, "lost" if the
    // bottom side has.
    const std::optional<Half> winner = winner_half(match);
    return !winner ? " vs " : *winner == Half::Top ? " def " : " lost ";
}

QString scores(const Row &match)
{
    const QString score = match.text("matchscore");
    const QString long_score = match.text("matchlongscore");
    // The "~" stands between the two scores only if both are there; a single one is written bare.
    return held_in_order(match.text("mtttt") + match.text("mbttt"),
                         score + (is_blank(score) || is_blank(long_score) ? "" : "~") + long_score);
}

// "(5,2.1)": the winner goes to match 5, to place 1 of round 2.
QString next_match_text(const Row &match)
{
    const int round = static_cast<int>(match.number("rid")), places = static_cast<int>(match.number("ds"));
    // The final and the winner's own record lead to no further match.
    if (round >= rounds_for_drawsize(places))
        return {};
    // The subtraction takes off the matches of earlier rounds. In a draw of 8, match 6 of round 2
    // follows 8 - 4 = 4 others, so it is number 2 of its round, and its winner takes place 2 of
    // the next.
    const qint64 place = match.number("match") - (places - (places >> (round - 1)));
    // Places 1 and 2 share a match, hence the rounding up. For match 6 of 8, 8 - 2 = 6 matches lie
    // before round 3, and (2 + 1) / 2 = 1 more gives match 7: "(7,3.2)".
    const qint64 next = places - (places >> round) + (place + 1) / 2;
    return QString("(%1,%2.%3)").arg(next).arg(round + 1).arg(place);
}

QString match_line(const Row &match, const DrawTextOptions &options)
{
    const QString name = match.text("rname");
    // Rounds with other names are written by number, such as "r2".
    const bool has_own_name = QStringList{"quaters", "semis", "final"}.contains(name);
    return match.text("match") + " " + (has_own_name ? name : "r" + match.text("rid")) + " " +
           side_text(match, Half::Top, options.with_countries) + connector(match) +
           side_text(match, Half::Bottom, options.with_countries) + "      " + scores(match) + "    " +
           (options.with_pointers ? next_match_text(match) : QString());
}

QStringList knockout_lines(const Records &records, qint64 eid, const DrawTextOptions &options)
{
    QStringList lines;
    qint64 round = 1;
    each_match(records, eid, [&](const Row &match) {
        // The winner's record is no match. Leaving before the round is compared also avoids an
        // empty line at the end.
        if (match.text("rname") == "winner")
            return;
        // Holds the round of the previous line. As it starts at 1, no empty line comes before the
        // first round; the matches have to arrive round by round.
        if (std::exchange(round, match.number("rid")) != round)
            lines += "";
        lines += match_line(match, options);
    });
    return lines;
}

QStringList marks(const RoundRobin &draw)
{
    QStringList header{"#", "name"};
    for (int player = 1; player <= draw.drawsize(); ++player)
        header += QString::number(player);
    QStringList lines{(header << "total wins").join(',')};
    for (int player = 1; player <= draw.drawsize(); ++player) {
        QStringList line{QString::number(player), draw.player(player).first_round_name};
        // Players count from 1, the standings' lists from 0. The row has one mark per opponent
        // column in the header's order, the player's own included, and then the number of wins.
        for (const bool has_beaten : draw.standings().has_beaten[player - 1])
            line += has_beaten ? "1" : "0";
        lines += (line << QString::number(draw.standings().wins[player - 1])).join(',');
    }
    return lines;
}

QStringList standings(const RoundRobin &draw)
{
    QStringList lines{"#,name,points"};
    // The heading is already in the list, so its size is the rank of the next line: 1 for the
    // first place. Players level on points still get successive numbers.
    for (const Standings::Place &place : draw.standings().places)
        lines += QStringList{QString::number(lines.size()), draw.player(place.player).name,
                             number_text(place.points)}
                     .join(',');
    return lines;
}

QStringList matches(const RoundRobin &draw)
{
    QStringList lines{"#,p1,p2,score,points1,points2"};
    for (int number = 1; number <= draw.matches(); ++number) {
        const RoundRobinMatch &match = draw.match(number);
        const QString top = draw.side(number, Half::Top).name, bottom = draw.side(number, Half::Bottom).name;
        // The values must keep the order of the heading's six columns.
        lines += QStringList{QString::number(number),
                             top,
                             held_in_order(top, bottom),
                             held_in_order(top + bottom, match.score),
                             match.points[0],
                             match.points[1]}
                     .join(',');
    }
    return lines;
}

QStringList players(const RoundRobin &draw)
{
    QStringList lines{"#,name,country"};
    for (int player = 1; player <= draw.drawsize(); ++player)
        lines += player_line(draw, player);
    return lines;
}

QStringList round_robin_lines(const Records &records, qint64 eid, Scoring scoring)
{
    const auto draw = read_round_robin(records, eid, scoring);
    // Without a readable group no table is written, not even the headings, and draw_text returns
    // just its two opening lines.
    if (!draw)
        return {};
    const QStringList gap{"", ""};
    return marks(*draw) + gap + standings(*draw) + gap + matches(*draw) + gap + players(*draw);
}

} // namespace

DrawTextOptions draw_text_options(const Config &config)
{
    // Countries are shown unless the setting reads "0", whereas pointers have to be switched on.
    return {config.text("draw.icc") != "0", config.on("include_next_round_pointers")};
}

QStringList draw_text(const Records &records, qint64 eid, const DrawTextOptions &options)
{
    const Conditions of_event = records.of_event(eid);
    // Both tables are asked with the same condition, so of_event.values must go with every query
    // built from it.
    const auto from = [&](const char *table) {
        return " from " + records.table(table) + " where " + of_event.all();
    };
    QStringList lines{records.db.text("select eventname" + from("events"), of_event.values), ""};
    // A missing draw type also takes this way, and then yields no match lines.
    if (records.db.text("select drawtype" + from("schedule"), of_event.values) != "rr")
        return lines + knockout_lines(records, eid, options);
    const qint64 pts = records.db.number("select pts" + from("events"), of_event.values);
    return lines + round_robin_lines(records, eid, scoring_of(pts));
}
