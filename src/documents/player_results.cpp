/*
 * Lists the played matches of one player under headings for their kind, with his side named first
 * and a count at the end.
 */
#include "documents/player_results.h"

#include "core/match_states.h"
#include "documents/result_lines.h"
#include "draw/match_rows.h"

Document player_results(Database &db, const Words &words, const QString &player, const ShownDetails &shown)
{
    Document lines;
    add_texts(lines, {tournament_title(db), "", "results for " + player});

    Conditions his = has_player(player);
    his.add("match_state=?", {match_played});
    int matches = 0;
    QString kind;
    db.each(matches_where + his.all() + " order by eid, rid, match", his.values, [&](const Row &match) {
        // The exchange stores the new kind and hands back the old one, so a heading comes where
        // the kind changes. The first match gets one even if its kind is empty. As the order is by
        // eid and not by kind, a kind that returns later gets another heading.
        const QString earlier = std::exchange(kind, match.text("singdobs"));
        if (matches == 0 || kind != earlier)
            add_texts(lines, {"", kind});
        lines.push_back(
            {player_first(result_texts(match, shown), side_of_player(match, player)), match.number("sid")});
        ++matches;
    });
    add_texts(lines, {"", "", counted(matches, words), created_text()});
    return lines;
}
