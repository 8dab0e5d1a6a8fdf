#include "draw/results/sheet_results.h"

#include "core/names.h"

namespace {

QString placeholder_refusal(const QString &name, const QString &opponent)
{
    switch (placeholder_kind(name)) {
    case Placeholder::Bye:
        return "cannot send bye to next round";
    case Placeholder::Wildcard:
        return "cannot send wildcard to next round";
    case Placeholder::Qualifier:
        return "cannot send qualifier to next round";
    default:
        break;
    }
    const Placeholder met = placeholder_kind(opponent);
    return met == Placeholder::Wildcard || met == Placeholder::Qualifier ? "player must have opponent" : "";
}

} // namespace

SheetEdit send_on(KnockoutSheet &sheet, SheetPlace place)
{
    if (place.round == sheet.winner_round())
        return {};
    const Side &side = sheet.side(place);
    const Side &opponent = sheet.side(place.opponent());
    if (place.round == 1) {
        const QString refusal = placeholder_refusal(side.name, opponent.name);
        if (!refusal.isEmpty())
            return {refusal, {}};
    }
    if (side.is_open())
        return {};
    if (opponent.is_open())
        return {"no opponent", {}};
    const SheetPlace next = place.next();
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
    return {{}, {{place.round - 1, 2 * place.place}}};
}

std::vector<SheetPlace> send_byes_through(KnockoutSheet &sheet)
{
    std::vector<SheetPlace> changed;
    for (int bye = 1; bye <= sheet.drawsize(); ++bye) {
        const SheetPlace place = SheetPlace{1, bye}.opponent();
        const Side &side = sheet.side(place);
        if (sheet.side(1, bye).name != "bye" || !is_real_name(side.name) || sheet.side(place.next()) == side)
            continue;
        sheet.side(place.next()) = side;
        changed.push_back(place);
    }
    return changed;
}
