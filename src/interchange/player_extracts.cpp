/*
 * Turns the listed columns of each player into one line of text, and leaves it to player_lines to
 * walk the table and drop empty lines.
 */
#include "interchange/player_extracts.h"

namespace {

QStringList values_of(const Row &player, const QStringList &columns)
{
    if (columns.contains("address1")) {
        const AddressLines address = address_lines(player);
        return {address.first, address.second};
    }
    QStringList values;
    for (const QString &column : columns)
        values << player.text(column.toUtf8());
    return values;
}

} // namespace

QStringList player_extract(const Records &records, const PlayerExtract &list, const ChosenPlayers &chosen)
{
    return player_lines(records, chosen, [&](const Row &player) -> QString {
        const QStringList values = values_of(player, list.columns);
        // One filled value is enough: rating 5 without a ranking gives "Ben Ek^5^^", while neither
        // of them gives no line.
        if (values.join("").isEmpty())
            return {};
        if (!list.has_names)
            return values.first();
        return player.text("player") + "^" + values.join('^') + "^";
    });
}
