#include "draw/sheet/knockout_sheet.h"

KnockoutSheet::KnockoutSheet(const std::vector<Side> &first_round) : sides_{first_round}
{
    for (size_t places = first_round.size() / 2; places >= 1; places /= 2) {
        sides_.emplace_back(places);
        matches_.emplace_back(places);
    }
}

std::vector<MatchPlay> KnockoutSheet::match_plays() const
{
    std::vector<MatchPlay> plays;
    for (const auto &round : matches_)
        for (const SheetMatch &match : round)
            plays.push_back(match.play);
    return plays;
}
