/*
 * Builds a Side from a saved match record, from an entry, or for a placeholder. Records and
 * placeholders fill the struct by position, so the values must keep the order of its fields:
 * names, country, seeding, availability, sex.
 */
#include "draw/side.h"

Side side_of_row(const Row &match, Half half)
{
    if (half == Half::Top)
        return {match.text("mtttt"),     match.text("mtfrn"), match.text("mttag"), match.text("mt_country"),
                match.text("mtseeding"), match.text("mtar"),  match.text("mtsex")};
    return {match.text("mbttt"),     match.text("mbfrn"), match.text("mbtag"), match.text("mb_country"),
            match.text("mbseeding"), match.text("mbar"),  match.text("mbsex")};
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
        // The same word serves as all three names, so it reads alike in every round.
        return Side{name, name, name, {}, seeding, {}, {}};
    };
    switch (kind) {
    case Placeholder::Bye:
        return side("bye", "");
    case Placeholder::Wildcard:
        return side("wildcard", "wc");
    case Placeholder::Qualifier:
        return side("qualifier", "q");
    // Any other kind gives an empty side, which counts as open.
    default:
        return {};
    }
}
