/*
 * Moves sides through the rounds of a knock-out sheet in memory. send_on copies a side into its
 * place in the next round, take_back empties such a place, and both refuse when a later round
 * already builds on it. The places they return name the match whose result changed, not the place
 * that was filled or emptied.
 */
#include "draw/results/sheet_results.h"

#include "core/names.h"

namespace {

// Of two byes one goes on, so that whoever it meets can go on as well; but it wins no event.
QString placeholder_refusal(const KnockoutSheet &sheet, SheetPlace place)
{
    const Placeholder met = placeholder_kind(sheet.side(place.opponent()).name);
    switch (placeholder_kind(sheet.side(place).name)) {
    case Placeholder::Bye:
        return met == Placeholder::Bye && place.round < sheet.rounds() ? "" : "cannot send bye to next round";
    case Placeholder::Wildcard:
        return "cannot send wildcard to next round";
    case Placeholder::Qualifier:
        return "cannot send qualifier to next round";
    default:
        break;
    }
    return met == Placeholder::Wildcard || met == Placeholder::Qualifier ? "player must have opponent" : "";
}

} // namespace

SheetEdit send_on(KnockoutSheet &sheet, SheetPlace place)
{
    if (place.round == sheet.winner_round())
        return {};
    const Side &side = sheet.side(place);
    if (side.is_open())
        return {};
    if (sheet.side(place.opponent()).is_open())
        return {"no opponent", {}};
    const QString refusal = placeholder_refusal(sheet, place);
    if (!refusal.isEmpty())
        return {refusal, {}};
    const SheetPlace next = place.next();
    // The next place may already hold the opponent, who is then replaced, but not once that side
    // has gone further. From the final, next is the winner's place, which has no place after it to
    // look at.
    if (next.round < sheet.winner_round() && !sheet.side(next.next()).is_open())
        return {"next round already played,roll back first", {}};
    sheet.side(next) = side;
    return {{}, {place}};
}

SheetEdit take_back(KnockoutSheet &sheet, SheetPlace place)
{
    if (place.round == 1 || sheet.side(place).is_open())
        return {};
    if (place.round < sheet.winner_round() && !sheet.side(place.next()).is_open())
        return {"clear result first", {}};
    sheet.side(place) = {};
    // Place 3 of round 2 is fed by places 5 and 6 of round 1, so {1, 6} is returned.
    return {{}, {{place.round - 1, 2 * place.place}}};
}

std::vector<SheetPlace> send_byes_through(KnockoutSheet &sheet)
{
    std::vector<SheetPlace> changed;
    // Rounds go upwards so that a side sent on in round 1 can meet a bye in round 2 within the
    // same call.
    for (int round = 1; round <= sheet.rounds(); ++round)
        for (int number = 1; number <= sheet.places(round); ++number) {
            const SheetPlace place{round, number};
            // Of two byes the first fills the next place, and the second then finds it taken.
            if (sheet.side(place.opponent()).name != "bye" || !sheet.side(place.next()).is_open())
                continue;
            const SheetEdit edit = send_on(sheet, place);
            changed.insert(changed.end(), edit.changed.begin(), edit.changed.end());
        }
    return changed;
}
