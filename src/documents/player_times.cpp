#include "documents/player_times.h"

#include "core/courts.h"
#include "core/dates.h"
#include "core/match_states.h"
#include "core/text.h"
#include "draw/side.h"
#include "platform/collation.h"
#include "schedule/assistant/player_numbers.h"

#include <algorithm>
#include <numeric>

namespace {

constexpr auto in_order_of_play = " order by day_idx, matchtime, matchnumber, sid";

// When a player's match is played: " court2 r1 wed05mar08 at 10:30".
QString place_and_time(const Row &match, const QString &number, const QString &before_time,
                       const Words &words)
{
    const qint64 cid = match.number("cid");
    return court_place_text(cid, words, true) + " " + match.text("rname") + " " + match.text("scheduledate") +
           before_time + time_or_place_text(match.text("matchtime"), match.text("nbat"), cid, number, words) +
           " ";
}

QString state_mark(const QString &match_state)
{
    return match_state == match_unfinished ? "(unf)" : match_state == match_played ? "(*)" : "";
}

QString match_context(const Row &match)
{
    return QString(9, ' ') + "(" + match.text("mtttt") + " vs " + match.text("mbttt") + ")";
}

QString legend(const QString &behind_court, const QString &behind_match, const Words &words)
{
    return words.court + "=" + words.c + behind_court + "," + words.match + "=" + words.m + behind_match +
           ",fa=first available " + words.court + ",tbc=" + words.court +
           " to be confirmed,(unf)= unfinished " + words.match + ",(*)=dead " + words.match;
}

QString times_count(int count)
{
    return QString::number(count) + " player times";
}

// The lines of each player, in the order in which they were added. Sorting the names alone is much faster
// than sorting the lines.
class LinesOfPlayers {
public:
    void add(const QString &name, const Line &line)
    {
        const int number = numbers_.number_of(name);
        if (number < 0)
            return;
        lines_.resize(std::max(lines_.size(), size_t(number) + 1));
        lines_[number].push_back(line);
        ++count_;
    }

    int count() const { return count_; }

    void append_to(Document &document) const
    {
        std::vector<int> order(lines_.size());
        std::iota(order.begin(), order.end(), 0);
        std::ranges::sort(order,
                          [&](int a, int b) { return compare_text(numbers_.name(a), numbers_.name(b)) < 0; });
        for (const int number : order)
            document.insert(document.end(), lines_[number].begin(), lines_[number].end());
    }

private:
    PlayerNumbers numbers_{Reading::AsWritten};
    std::vector<std::vector<Line>> lines_;
    int count_ = 0;
};

bool passes(const Row &match, const PlayerTimesOptions &options)
{
    const bool has_time = !match.text("nbat").isEmpty();
    return options.filters.show(match.text("match_state")) &&
           (options.time == TimeFilter::Either || has_time == (options.time == TimeFilter::Explicit));
}

void add_players(LinesOfPlayers &players, const Row &match, const Words &words, bool with_context)
{
    const QString number = order_number_text(match.number("matchnumber_live"), match.number("matchnumber"));
    const QString details = " " + match.text("eventname") + " " + place_and_time(match, number, " ", words) +
                            (with_context ? match_context(match) : state_mark(match.text("match_state")));
    constexpr std::pair<const char *, const char *> names_and_notes[] = {
        {"p1", "p1_matchnote"}, {"p2", "p2_matchnote"}, {"p3", "p3_matchnote"}, {"p4", "p4_matchnote"}};
    for (const auto &[name_column, note] : names_and_notes) {
        const QString name = match.text(name_column);
        players.add(name, {name + details + in_brackets(match.text(note)), match.number("sid")});
    }
}

} // namespace

QStringList time_filters()
{
    return {"explicit time", "no explicit time", "either"};
}

PlayerTimes player_times(Database &db, const Words &words, const QStringList &days,
                         const PlayerTimesOptions &options)
{
    Conditions placed = on_days(days);
    placed.add("cid not in (0, ?, ?) and match_state<>?", {cid_clipboard, cid_day_clipboard, match_bye});

    PlayerTimes times;
    LinesOfPlayers players;
    db.each("select * from schedule where " + placed.all() + in_order_of_play, placed.values,
            [&](const Row &match) {
                times.counts.add(match.text("match_state"));
                if (passes(match, options))
                    add_players(players, match, words, options.match_context);
            });

    add_texts(times.lines, {tournament_title(db), "", "playertimes"});
    add_texts(times.lines, live_days_text(days).split("\r\n"));
    add_texts(times.lines, {legend("(1st)", "(2nd)", words), ""});
    players.append_to(times.lines);
    add_texts(times.lines, {"", times_count(players.count()), created_text()});
    return times;
}

Document times_of_player(Database &db, const Words &words, const QString &player)
{
    Conditions his = has_player(player);
    his.add("match_state in (?, ?)", {match_live, match_unfinished});
    his.add("cid not in (0, ?)", {cid_clipboard});

    Document lines;
    add_texts(lines, {tournament_title(db), "times for " + player, legend("", "", words), ""});
    int count = 0;
    db.each("select * from schedule where " + his.all() + in_order_of_play, his.values,
            [&](const Row &match) {
                lines.push_back({player + " " + match.text("eventname") +
                                     place_and_time(match, match.text("matchnumber"), "-", words) +
                                     state_mark(match.text("match_state")),
                                 match.number("sid")});
                ++count;
            });
    if (count > 0)
        add_texts(lines, {"", times_count(count), "", created_text()});
    return lines;
}
