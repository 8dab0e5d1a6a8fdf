/*
 * Answers questions about the matches in peek_db. The results of a player and the head to head
 * share one walk over the matches, which puts a heading before those of each file; they differ in
 * their conditions and in how a line is made. The opponents and the export run queries of their
 * own. Sides are told apart by columns: p1 and p2 are the top half, p3 and p4 the bottom.
 */
#include "archive/build_results.h"

#include "archive/played_matches.h"
#include "archive/player_index.h"
#include "archive/stored_results.h"
#include "core/names.h"
#include "core/text.h"
#include "draw/match_rows.h"
#include "platform/text_files.h"

#include <utility>

namespace {

// Lines for the matches, each file's under its heading.
template <class MakeLine>
QStringList lines_by_file(Database &peek_db, const Conditions &wanted, MakeLine line_of)
{
    QStringList lines;
    QString file;
    // A heading is written when the file name changes, so the order has to keep the matches of a
    // file together: the date comes first, then fn.
    each_played(build_files(peek_db), wanted, "dts_date desc, fn, singdobs desc, eid, rid, sid, rowid",
                [&](const Row &match) {
                    const std::optional<QString> line = line_of(match);
                    // Left before the file is noted, so a file whose matches are all passed over
                    // gets no heading.
                    if (!line)
                        return;
                    // Puts the new name in and gives back the one before. That starts empty, so
                    // the first match gets a heading too. Two matches of one file and one of
                    // another make seven lines: a blank, a heading and two matches, then a blank,
                    // a heading and one.
                    const QString earlier = std::exchange(file, match.text("fn"));
                    if (file != earlier)
                        lines += {"", (match.text("tn") + "," + match.text("dts") + "," + file).toUpper()};
                    lines += *line;
                });
    return lines;
}

bool stands_on(const Row &match, Half half, const QString &name)
{
    const bool is_top = half == Half::Top;
    return same_name(match.text(is_top ? "p1" : "p3"), name) ||
           same_name(match.text(is_top ? "p2" : "p4"), name);
}

// Namesakes may stand on both sides.
bool met(const Row &match, const QString &name, const QString &opponent)
{
    // Partners share a half and so have not met. Both ways round are tried, as the player may
    // stand in either half.
    return (stands_on(match, Half::Top, name) && stands_on(match, Half::Bottom, opponent)) ||
           (stands_on(match, Half::Bottom, name) && stands_on(match, Half::Top, opponent));
}

} // namespace

QStringList players_results(Database &peek_db, const QString &name)
{
    // The line always has a value here, so each match that has_player() finds is listed.
    return QStringList("results for " + name) +
           lines_by_file(peek_db, has_player(name), [&](const Row &match) -> std::optional<QString> {
               return result_of_player(match, name);
           });
}

QStringList players_opponents(Database &peek_db, const QString &name)
{
    const Conditions matches = has_player(name);
    QStringList opponents;
    peek_db.each("select p1, p2, p3, p4 from vm4_multiple_schedule where " + matches.all() + " and " +
                     has_result,
                 matches.values, [&](const Row &match) {
                     // In a doubles match of A and B against C and D, A gets C and D: met() turns
                     // down B as a partner, and A as well. Empty places, as in singles, and byes
                     // are passed over first.
                     for (const char *column : {"p1", "p2", "p3", "p4"}) {
                         const QString player = trim_blanks(match.text(column));
                         if (!player.isEmpty() && !same_name(player, "bye") && met(match, name, player))
                             opponents += player;
                     }
                 });
    // Somebody met several times was added once for each match and is brought down to one entry
    // here.
    return distinct_names(opponents);
}

QStringList head_to_head(Database &peek_db, const QString &name, const QString &opponent)
{
    Conditions both = has_player(name);
    const Conditions has_opponent = has_player(opponent);
    // Both names must occur in the match, but the conditions do not say on which sides; met()
    // sorts that out for each row.
    both.add(has_opponent.all(), has_opponent.values);
    const QStringList lines = lines_by_file(peek_db, both, [&](const Row &match) -> std::optional<QString> {
        if (!met(match, name, opponent))
            return {}; // they played together
        return match.text("singdobs").toLower() + " " + result_of_player(match, name);
    });
    // Without matches a line says so, instead of a title with nothing under it.
    return QStringList("Head to Head results for " + name + " vs " + opponent) +
           (lines.isEmpty() ? QStringList("no results found") : lines);
}

bool write_build_results(Database &peek_db, const QString &path)
{
    // Pairs a column of the table with its name in the export. One loop makes both the query and
    // the heading from it, so a column added or moved here keeps values and names in step.
    const std::pair<const char *, const char *> columns[] = {
        {"drawtype", "drawtype"},
        {"eid", "id"},
        {"ds", "drawsize"},
        {"rid", "roundid"},
        {"rsname", "roundname"},
        {"mtttt", "player1"},
        {"mbttt", "player2"},
        {"mwttt", "winner"},
        {"matchscore", "shortscore"},
        {"matchlongscore", "longscore"},
        {"mtseeding", "player1seeding"},
        {"mbseeding", "player2seeding"},
        {"mt_country", "player1country"},
        {"mb_country", "player2country"},
        {"singdobs", "singles_or_doubles"},
        {"eventname", "eventname"},
        {"evtsex", "eventsex"},
        {"tn", "tournament_name"},
        {"dts", "tournament_dates"},
        {"surface", "surface"},
        {"country", "country"},
        {"fn", "original_filename"},
    };
    QStringList selected;
    QString heading;
    for (const auto &[column, name] : columns) {
        selected += column;
        heading += QString(name) + ",";
    }
    TextWriter file(path);
    file.line(heading);
    // Rows end with a comma just as the heading does, so both split into the same number of
    // fields. Values are put in lower case.
    peek_db.each("select " + selected.join(", ") + " from vm4_multiple_schedule order by fn, sid", {},
                 [&](const Row &match) { file.line(lower_case(match.texts().join(",") + ",")); });
    return file.commit();
}
