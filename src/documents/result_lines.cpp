#include "documents/result_lines.h"

static QString behind_event_and_round(const ResultTexts &result, const QString &text)
{
    return result.event + " " + result.round + " " + text;
}

ResultTexts result_texts(const Row &match, const ShownDetails &shown)
{
    return {match.text("eventname"),
            match.text("rname"),
            detailed_side(match, Half::Top, shown),
            detailed_side(match, Half::Bottom, shown),
            score_text(match, shown),
            winner_of_played(match)};
}

QString winner_first(const ResultTexts &result, int blanks)
{
    const bool top_won = result.winner == Half::Top;
    return behind_event_and_round(result, (top_won ? result.top : result.bottom) + " def " +
                                              (top_won ? result.bottom : result.top) + QString(blanks, ' ') +
                                              result.score);
}

QString player_first(const ResultTexts &result, Half player)
{
    const bool is_top = player == Half::Top;
    return behind_event_and_round(result, (is_top ? result.top : result.bottom) +
                                              (player == result.winner ? " def " : " lost to ") +
                                              (is_top ? result.bottom : result.top) + "   " + result.score);
}

QString top_first(const ResultTexts &result, int blanks)
{
    return behind_event_and_round(result, top_against_bottom(result.top, result.bottom, result.winner) +
                                              QString(blanks, ' ') + result.score + " ");
}

Half side_of_player(const Row &match, const QString &name)
{
    const bool is_top = same_name(match.text("p1"), name) || same_name(match.text("p2"), name);
    return is_top ? Half::Top : Half::Bottom;
}
