/*
 * Writes a stored draw as lines of plain text. draw_text starts with the event name and a blank
 * line, then lets the stored drawtype choose the rest: "rr" goes to round_robin_lines, anything
 * else to knockout_lines. The knock-out path reads rows from schedule and formats each by itself,
 * while the round-robin path first loads the whole draw and then prints four comma-separated
 * tables from it. The options act on the knock-out lines alone.
 */
#include "draw/edits/draw_texts.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "draw/roundrobin/round_robin.h"
#include "draw/roundrobin/round_robin_painting.h"

namespace {

// The seeding in brackets comes first, then the name; whether the country follows is left to
// name_with_country.
QString side_text(const Row &match, Half half, bool with_countries)
{
    const Side side = side_of_row(match, half);
    return in_brackets(side.seeding) + name_with_country(side.name, with_countries, side.country);
}

QString connector(const QString &top, const QString &bottom, const QString &winner)
{
    // Without a winner the match is still to be played, so the names are compared only after this
    // test.
    if (winner.isEmpty())
        return " vs ";
    // The word is read from the top side's view, since its name stands before it: a win of the
    // bottom side gives "lost". A winner who is neither of the two gives " vs ", as if undecided.
    return same_name(winner, bottom) ? " lost " : same_name(winner, top) ? " def " : " vs ";
}

QString scores(const Row &match)
{
    const QString score = match.text("matchscore");
    const QString long_score = match.text("matchlongscore");
    // The tilde separates two scores, so it is left out as soon as one of them is blank.
    return score + (is_blank(score) || is_blank(long_score) ? "" : "~") + long_score;
}

// "(5,2.1)": the winner goes to match 5, to place 1 of round 2.
QString next_match_text(const Row &match)
{
    // The last round has no match to go to, so its pointer isn't read at all.
    if (match.number("rid") >= match.number("maxrounds"))
        return {};
    const QString pointer = match.text("mw_ptr");
    const int round = pointer.section('.', 0, 0).toInt();
    const int place = pointer.section('.', 1).toInt();
    // Two places make a match, so places 1 and 2 give 1, and 3 and 4 give 2. The loop then adds
    // the matches of the rounds before. With ds 16 and pointer "3.2" this is 1, plus 8 for round 1
    // and 4 for round 2: match 13.
    int number = (place + 1) / 2;
    for (int earlier = 1; earlier < round; ++earlier)
        number += static_cast<int>(match.number("ds")) >> earlier;
    return QString("(%1,%2)").arg(number).arg(pointer);
}

QString match_line(const Row &match, const DrawTextOptions &options)
{
    const QString name = match.text("rname");
    // These three round names are printed as stored, spelling included; other rounds become "r"
    // and their number, such as "r2".
    const bool has_own_name = QStringList{"quaters", "semis", "final"}.contains(name);
    return match.text("match") + " " + (has_own_name ? name : "r" + match.text("rid")) + " " +
           side_text(match, Half::Top, options.with_countries) +
           connector(match.text("mtttt"), match.text("mbttt"), match.text("mwttt")) +
           side_text(match, Half::Bottom, options.with_countries) + "      " + scores(match) + "    " +
           (options.with_pointers ? next_match_text(match) : QString());
}

QStringList knockout_lines(Database &db, qint64 eid, const DrawTextOptions &options)
{
    QStringList lines;
    qint64 round = 1;
    db.each("select * from schedule where eid=? and rid<=maxrounds order by match", {eid},
            [&](const Row &match) {
                // The exchange stores this row's round and hands back the one before, so a blank
                // line goes between rounds. It relies on the rows coming in match order, and
                // starting from 1 keeps a blank line from preceding round 1.
                if (std::exchange(round, match.number("rid")) != round)
                    lines += "";
                lines += match_line(match, options);
            });
    return lines;
}

// A table of who has beaten whom, a row and a column for each player. Players count from 1 but the
// standings lists from 0, hence the "- 1" on both lookups.
QStringList marks(const RoundRobin &draw)
{
    QStringList header{"#", "name"};
    for (int player = 1; player <= draw.drawsize(); ++player)
        header += QString::number(player);
    QStringList lines{(header << "total wins").join(',')};
    for (int player = 1; player <= draw.drawsize(); ++player) {
        QStringList line{QString::number(player), draw.player(player).first_round_name};
        for (const bool has_beaten : draw.standings().has_beaten[player - 1])
            line += has_beaten ? "1" : "0";
        lines += (line << QString::number(draw.standings().wins[player - 1])).join(',');
    }
    return lines;
}

QStringList standings(const RoundRobin &draw)
{
    // The heading is already in the list, so its size is the number of the next place: 1 for the
    // first. Equal points therefore still get different numbers.
    QStringList lines{"#,name,points"};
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
        lines += QStringList{QString::number(number),
                             draw.side(number, Half::Top).name,
                             draw.side(number, Half::Bottom).name,
                             match.score,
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

QStringList round_robin_lines(Database &db, const Event &event)
{
    // A draw that can't be read gives no tables, which leaves draw_text with the event name and
    // the blank line.
    const auto draw = read_round_robin(db, event);
    if (!draw)
        return {};
    const QStringList gap{"", ""};
    return marks(*draw) + gap + standings(*draw) + gap + matches(*draw) + gap + players(*draw);
}

} // namespace

DrawTextOptions draw_text_options(const Config &config)
{
    // Countries are shown unless the setting is exactly "0"; an empty one counts as yes.
    return {config.text("draw.icc") != "0", config.on("include_next_round_pointers")};
}

QStringList draw_text(Database &db, const Event &event, const DrawTextOptions &options)
{
    const QString drawtype = db.text("select drawtype from schedule where eid=?", {event.eid});
    return QStringList{event.eventname, ""} +
           (drawtype == "rr" ? round_robin_lines(db, event) : knockout_lines(db, event.eid, options));
}
