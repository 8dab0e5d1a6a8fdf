/*
 * Builds the text that tells players when and where they play. The conditions pick the matches of
 * the chosen days, the query reads them in order of play, and each match hands its players and one
 * line of details to LinesOfPlayers, from which the document is made at the end.
 */
#include "core/courts.h"
#include "core/match_states.h"
#include "documents/lines_of_players.h"
#include "draw/match_rows.h"
#include "website/reports.h"

namespace {

Conditions to_be_played(const QStringList &days, TimeFilter time)
{
    Conditions matches = on_days(days);
    matches.add("match_state in (?, ?)", {match_live, match_unfinished});
    // Leaves out court id 0 and both clipboards. Each condition brings its values along, in the
    // order of its question marks.
    matches.add("cid not in (0, ?, ?)", {cid_clipboard, cid_day_clipboard});
    // Explicit and NotExplicit exclude each other; with another filter neither condition is added,
    // and matches with and without a time both come.
    if (time == TimeFilter::Explicit)
        matches.add("matchtime<>''");
    if (time == TimeFilter::NotExplicit)
        matches.add("matchtime=''");
    return matches;
}

// " Open singles court2 r1 wed05mar08-at 10:30 "
QString details_of(const Row &match, const Words &words, bool with_context)
{
    // Used only without the match context: with it, both sides take the place of the mark.
    const QString mark = match.text("match_state") == match_unfinished ? "(unf)" : "";
    return " " + match.text("eventname") + " " + court_place_text(match.number("cid"), words) + " " +
           match.text("rname") + " " + match.text("scheduledate") + "-" + time_or_place(match, words) + " " +
           (with_context ? both_sides(match) : mark);
}

} // namespace

QStringList player_times_report(const SiteContent &content)
{
    const auto &options = content.options.in_player_times;
    const Conditions matches = to_be_played(content.player_times_days, options.time);
    LinesOfPlayers players;
    content.db.each(matches_where + matches.all() + in_order_of_play, matches.values, [&](const Row &match) {
        players.add_players(match, details_of(match, content.words, options.match_context));
    });
    return texts_of(player_times_document(content.db, content.player_times_days,
                                          player_times_legend("(1st)", "(2nd)", content.words), players));
}
