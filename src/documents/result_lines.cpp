/*
 * Turns a match row into texts and those texts into one line. The texts hold the score as told
 * from either side, so a line can start with either half without going back to the row.
 */
#include "documents/result_lines.h"

#include "draw/match_rows.h"

static QString verb_for(const ResultTexts &result, Half first)
{
    if (!result.winner)
        return " drew with ";
    // If the bottom side won, a line that starts with the top side says "lost to", and one that
    // starts with the bottom side says "def".
    return *result.winner == first ? " def " : " lost to ";
}

static QString line_of(const ResultTexts &result, Half first, int blanks)
{
    const bool is_top = first == Half::Top;
    // Names, verb and score must turn together: with the bottom side first, the score is the one
    // told from the bottom.
    return result.event + " " + result.round + " " + (is_top ? result.top : result.bottom) +
           verb_for(result, first) + (is_top ? result.bottom : result.top) + QString(blanks, ' ') +
           (is_top ? result.score : result.score_from_bottom);
}

ResultTexts result_texts(const Row &match, const ShownDetails &shown)
{
    return {match.text("eventname"),
            match.text("rname"),
            detailed_side(match, Half::Top, shown),
            detailed_side(match, Half::Bottom, shown),
            score_text(match, shown),
            score_text(match, shown, Half::Bottom),
            winner_of_played(match)};
}

QString winner_first(const ResultTexts &result, int blanks)
{
    return line_of(result, result.winner.value_or(Half::Top), blanks);
}

QString player_first(const ResultTexts &result, Half player)
{
    return line_of(result, player, 3);
}

QString top_first(const ResultTexts &result, int blanks)
{
    return result.event + " " + result.round + " " + played_sides(result.top, result.bottom, result.winner) +
           QString(blanks, ' ') + result.score + " ";
}

Half side_of_player(const Row &match, const QString &name)
{
    // Just the top side is compared. A name that is on neither side gives the bottom half, so the
    // match must be one of the player's.
    const bool is_top = same_name(match.text("p1"), name) || same_name(match.text("p2"), name);
    return is_top ? Half::Top : Half::Bottom;
}
