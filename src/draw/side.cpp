#include "draw/side.h"

Side side_of_row(const Row &match, Half half)
{
    if (half == Half::Top)
        return {match.text("mtttt"),     match.text("mtfrn"), match.text("mttag"), match.text("mt_country"),
                match.text("mtseeding"), match.text("mtar"),  match.text("mtsex")};
    return {match.text("mbttt"),     match.text("mbfrn"), match.text("mbtag"), match.text("mb_country"),
            match.text("mbseeding"), match.text("mbar"),  match.text("mbsex")};
}

std::optional<Half> winner_half(const Row &match)
{
    const QString winner = name_key(match.text("mwttt"));
    if (winner.isEmpty())
        return {};
    if (winner == name_key(match.text("mbttt")))
        return Half::Bottom;
    return winner == name_key(match.text("mtttt")) ? std::optional(Half::Top) : std::nullopt;
}

std::optional<Half> winner_of_played(const Row &match)
{
    const double points = match.real("points1");
    if (match.text("mwttt").isEmpty() && points > 0 && points == match.real("points2"))
        return {};
    return winner_half(match).value_or(Half::Bottom);
}

QString played_sides(const QString &top, const QString &bottom, std::optional<Half> winner)
{
    if (!winner)
        return top + " drew with " + bottom;
    return *winner == Half::Top ? top + "* bt " + bottom : top + " lost to " + bottom + "*";
}

Conditions has_player(const QString &name, NameSearch search)
{
    // All names of a match as one text, each between line ends: folded at once, they are searched quickly.
    const QString names = "lcase('\n'||trim(p1)||'\n'||trim(p2)||'\n'||trim(p3)||'\n'||trim(p4)||'\n')";
    const QString key = name_key(name);
    Conditions condition;
    condition.add("instr(" + names + ", ?)>0", {search == NameSearch::Equals ? "\n" + key + "\n" : key});
    return condition;
}

Side side_of_entry(const Row &entry)
{
    Side side;
    side.name = entry.text("player");
    side.country = entry.text("country");
    side.availability = entry.text("ar");
    side.sex = sex_code(entry.text("psex"));
    return side;
}

Side side_of_placeholder(Placeholder kind)
{
    const auto side = [](const QString &name, const QString &seeding) {
        return Side{name, name, name, {}, seeding, {}, {}};
    };
    switch (kind) {
    case Placeholder::Bye:
        return side("bye", "");
    case Placeholder::Wildcard:
        return side("wildcard", "wc");
    case Placeholder::Qualifier:
        return side("qualifier", "q");
    default:
        return {};
    }
}
