/*
 * Makes two documents from the matches that stand on courts: the times of all players on chosen
 * days, sorted by name, and those of one player on every day, in order of play. The first goes
 * through LinesOfPlayers, which makes a line for each player of a match, while the second writes
 * its lines itself. Both share the wording of round, time, state and legend. The first also counts
 * the matches by state for the switches on its page.
 */
#include "documents/player_times.h"

#include "core/courts.h"
#include "core/match_states.h"
#include "core/text.h"
#include "documents/lines_of_players.h"
#include "draw/match_rows.h"

namespace {

// When a player's match is played: " r1 wed05mar08 at 10:30 ".
QString round_and_time(const Row &match, const QString &before_time, const Words &words)
{
    return " " + match.text("rname") + " " + match.text("scheduledate") + before_time +
           time_or_place(match, words) + " ";
}

QString state_mark(const QString &match_state)
{
    // A match in another state, such as a live one, gets no mark.
    return match_state == match_unfinished ? "(unf)" : match_state == match_played ? "(*)" : "";
}

QString legend(const QString &behind_court, const QString &behind_match, const Words &words)
{
    return player_times_legend(behind_court, behind_match, words) + ",(unf)= unfinished " + words.match +
           ",(*)=dead " + words.match;
}

bool passes(const Row &match, const PlayerTimesOptions &options)
{
    // A text in nbat is what makes a time explicit. The comparison below names the one choice that
    // shuts the match out: NotExplicit for a match with a time, Explicit for one without. Either
    // equals neither of them and lets both through.
    const bool has_time = !match.text("nbat").isEmpty();
    return options.filters.show(match.text("match_state")) &&
           options.time != (has_time ? TimeFilter::NotExplicit : TimeFilter::Explicit);
}

void add_players(LinesOfPlayers &players, const Row &match, const Words &words, bool with_context)
{
    // Both sides take the place of the state mark, so a line with context does not show whether
    // its match is unfinished or dead.
    const QString details = " " + match.text("eventname") + " " +
                            court_place_text(match.number("cid"), words, true) +
                            round_and_time(match, " ", words) +
                            (with_context ? both_sides(match) : state_mark(match.text("match_state")));
    players.add_players(match, details);
}

} // namespace

QStringList time_filters()
{
    // The page casts the index of the chosen entry to TimeFilter, so a new entry needs the same
    // place in both: index 1 is "no explicit time" and NotExplicit.
    return {"explicit time", "no explicit time", "either"};
}

PlayerTimes player_times(Database &db, const Words &words, const QStringList &days,
                         const PlayerTimesOptions &options)
{
    Conditions placed = on_days(days);
    // Keeps out matches that are not on a court, whether their cid is 0 or a clipboard's, and
    // byes. The values must follow the order of the question marks.
    placed.add("cid not in (0, ?, ?) and match_state<>?", {cid_clipboard, cid_day_clipboard, match_bye});

    PlayerTimes times;
    LinesOfPlayers players;
    db.each(matches_where + placed.all() + in_order_of_play, placed.values, [&](const Row &match) {
        // Counted before the filters, so that switching a state off does not change its number.
        times.counts.add(match.text("match_state"));
        if (passes(match, options))
            add_players(players, match, words, options.match_context);
    });

    times.lines = player_times_document(db, days, legend("(1st)", "(2nd)", words), players);
    return times;
}

Document times_of_player(Database &db, const Words &words, const QString &player)
{
    Conditions his = has_player(player);
    // Played matches are left out, and there is no condition on the day.
    his.add("match_state in (?, ?)", {match_live, match_unfinished});
    his.add("cid not in (0, ?, ?)", {cid_clipboard, cid_day_clipboard});

    Document lines;
    add_texts(lines, {tournament_title(db), "times for " + player, legend("", "", words), ""});
    int count = 0;
    db.each(matches_where + his.all() + in_order_of_play, his.values, [&](const Row &match) {
        lines.push_back({player + " " + match.text("eventname") + " " +
                             court_place_text(match.number("cid"), words) +
                             round_and_time(match, "-", words) + state_mark(match.text("match_state")),
                         match.number("sid")});
        ++count;
    });
    // Without a match the document ends after the legend, with neither count nor timestamp.
    if (count > 0)
        add_texts(lines, {"", player_times_count(count), "", created_text()});
    return lines;
}
