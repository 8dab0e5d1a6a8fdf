/*
 * Builds the rounds of a knock-out draw and converts between places and a running match index that
 * counts through all rounds.
 */
#include "draw/sheet/knockout_sheet.h"

KnockoutSheet::KnockoutSheet(const std::vector<Side> &first_round) : sides_{first_round}
{
    // Four sides give rounds of 4, 2 and 1 places and 2 and 1 matches, so sides_ is one longer
    // than matches_.
    for (size_t places = first_round.size() / 2; places >= 1; places /= 2) {
        sides_.emplace_back(places);
        matches_.emplace_back(places);
    }
}

SheetPlace KnockoutSheet::top_of_match(int index) const
{
    int round = 1;
    // In a draw of 8, index 5 passes round 2's start at 4 but not round 3's at 6, giving round 2,
    // place 3. The index must stay below drawsize() - 1.
    while (index >= match_index(round + 1, 1))
        ++round;
    return {round, 2 * (index - match_index(round, 1)) + 1};
}

std::vector<MatchPlay> KnockoutSheet::match_plays() const
{
    std::vector<MatchPlay> plays;
    for (const auto &round : matches_)
        for (const SheetMatch &match : round)
            plays.push_back(match.play);
    return plays;
}

QStringList KnockoutSheet::names() const
{
    QStringList names;
    for (const Side &side : sides_.front())
        names.append(side.name);
    return names;
}

std::vector<Side *> KnockoutSheet::sides()
{
    std::vector<Side *> sides;
    for (std::vector<Side> &round : sides_)
        for (Side &side : round)
            sides.push_back(&side);
    return sides;
}

MadeDraw new_knockout(const FirstRound &first_round, MadeBy made_by)
{
    if (first_round.sides.empty())
        return {nullptr, first_round.refusal, first_round.report};
    auto sheet = std::make_unique<KnockoutSheet>(first_round.sides);
    sheet->never_saved = true;
    sheet->made_by_force_draw = made_by == MadeBy::Hand;
    sheet->last_name_number = first_round.last_name_number;
    return {std::move(sheet), {}, {}};
}
