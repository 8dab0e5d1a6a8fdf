/*
 * Gathers the lines of the player times and puts them in the order of the players' names. Each
 * name has a number, which is the index of that player's own group of lines. append_to() sorts the
 * numbers by name and strings the groups together, so the lines within a group keep the order in
 * which the matches were added. player_times_document() then sets title, days, legend and count
 * around them.
 */
#include "documents/lines_of_players.h"

#include "core/courts.h"
#include "core/dates.h"
#include "core/text.h"
#include "platform/collation.h"

#include <algorithm>
#include <numeric>

void LinesOfPlayers::add_players(const Row &match, const QString &details)
{
    constexpr std::pair<const char *, const char *> names_and_notes[] = {
        {"p1", "p1_matchnote"}, {"p2", "p2_matchnote"}, {"p3", "p3_matchnote"}, {"p4", "p4_matchnote"}};
    for (const auto &[name_column, note] : names_and_notes) {
        const QString name = match.text(name_column);
        add(name, {name + details + in_brackets(match.text(note)), match.number("sid")});
    }
}

void LinesOfPlayers::add(const QString &name, const Line &line)
{
    const int number = numbers_.number_of(name);
    // A name that gets no number has no line and is not counted, so a match may add fewer than
    // four lines.
    if (number < 0)
        return;
    // The larger size is kept, since a lower number may follow a higher one and shrinking would
    // drop lines. Number 4 makes five groups, and number 2 after it leaves them at five. A group
    // may still be empty if its number has not come up.
    lines_.resize(std::max(lines_.size(), size_t(number) + 1));
    lines_[number].push_back(line);
    ++count_;
}

void LinesOfPlayers::append_to(Document &document) const
{
    // Sorting the names alone is much faster than sorting the lines.
    std::vector<int> order(lines_.size());
    // Starts as 0, 1, 2 and so on, and is sorted by the names behind the numbers. If 0 is Fox and
    // 1 is Cox, it becomes 1, 0, and the lines of Cox come first.
    std::iota(order.begin(), order.end(), 0);
    std::ranges::sort(order,
                      [&](int a, int b) { return compare_text(numbers_.name(a), numbers_.name(b)) < 0; });
    for (const int number : order)
        document.insert(document.end(), lines_[number].begin(), lines_[number].end());
}

QString both_sides(const Row &match)
{
    return QString(9, ' ') + "(" + match.text("mtttt") + " vs " + match.text("mbttt") + ")";
}

QString time_or_place(const Row &match, const Words &words)
{
    return time_or_place_text(
        match.text("matchtime"), match.text("nbat"), match.number("cid"),
        order_number_text(match.number("matchnumber_live"), match.number("matchnumber")), words);
}

QString player_times_legend(const QString &behind_court, const QString &behind_match, const Words &words)
{
    return words.court + "=" + words.c + behind_court + "," + words.match + "=" + words.m + behind_match +
           ",fa=first available " + words.court + ",tbc=" + words.court + " to be confirmed";
}

QString player_times_count(int count)
{
    return QString::number(count) + " player times";
}

Document player_times_document(Database &db, const QStringList &days, const QString &legend,
                               const LinesOfPlayers &players)
{
    Document lines;
    add_texts(lines, {tournament_title(db), "", "playertimes"});
    // The days come as one text with line breaks, while a document needs an entry for each line.
    add_texts(lines, live_days_text(days).split("\r\n"));
    add_texts(lines, {legend, ""});
    players.append_to(lines);
    add_texts(lines, {"", player_times_count(players.count()), created_text()});
    return lines;
}
