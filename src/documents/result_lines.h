// A played match as one line: the winner first, one player first, or the top side first.
#pragma once

#include "documents/match_texts.h"

struct ResultTexts {
    QString event, round, top, bottom;
    QString score, score_from_bottom;
    std::optional<Half> winner; // none: it was drawn
};
ResultTexts result_texts(const Row &match, const ShownDetails &shown);

// Documents differ in the blanks that they leave before the score.
QString winner_first(const ResultTexts &result, int blanks); // the top side, if it was drawn
QString player_first(const ResultTexts &result, Half player);
QString top_first(const ResultTexts &result, int blanks);

// On which side of one of his matches a player stands.
Half side_of_player(const Row &match, const QString &name);
