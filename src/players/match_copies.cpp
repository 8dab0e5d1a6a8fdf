/*
 * Brings matches in line with a player who was saved: those that name him are read, their marks
 * and countries worked out anew, and the results written back. A match has four sides, each with a
 * country, a mark and two players, and one table of column names lets the same code handle all
 * four.
 */
#include "players/match_copies.h"

#include "core/names.h"
#include "core/text.h"

namespace {

struct SideColumns {
    const char *country, *mark, *first, *second; // the side's values and its players
};

const SideColumns match_sides[] = {
    {"mt_country", "mtar", "p1", "p2"},
    {"mb_country", "mbar", "p3", "p4"},
    {"imt_country", "imtar", "ip1", "ip2"},
    {"imb_country", "imbar", "ip3", "ip4"},
};

// A blank name, or one that isn't found, has no mark, so the empty second place of a single player
// adds nothing.
QString mark_of(Database &db, const QString &name)
{
    const std::optional<Player> player = is_blank(name) ? std::nullopt : find_player(db, name);
    return player ? availability_mark(*player) : QString();
}

Fields renewed_copies(Database &db, const Row &match, const CountryChange &change)
{
    Fields fields;
    for (const SideColumns &side : match_sides) {
        const QString first = match.text(side.first), second = match.text(side.second);
        // Marks are renewed on all four sides, whoever stands there. They are read from the
        // register, so the player has to be stored before this runs.
        fields.push_back({side.mark, mark_of(db, first) + mark_of(db, second)});
        if (same_name(first, change.player) || same_name(second, change.player))
            fields.push_back({side.country, followed_country(is_blank(second) ? first : first + "/" + second,
                                                             match.text(side.country), change)});
    }
    return fields;
}

} // namespace

// A pair is changed half by half. With the side "Ann/Bea" and "gbr/fra", Bea's change from fra to
// ita gives "gbr/ita". Had the match held "gbr/esp", it would stay, as esp wasn't her country
// before.
QString followed_country(const QString &side, const QString &country, const CountryChange &change)
{
    const auto follow = [&](const QString &name, const QString &own) {
        const bool follows =
            same_name(name, change.player) && (!change.before || same_name(own, *change.before));
        return follows ? change.now : own;
    };
    const Pair players = split_pair(side);
    if (!players.is_pair)
        return follow(players.first, country);
    const Pair countries = split_pair(country);
    return follow(players.first, countries.first) + "/" + follow(players.second, countries.second);
}

void renew_match_copies(Database &db, const Player &before, const Player &now)
{
    QStringList names;
    // Gives "trim(p1), trim(p2)" and so on for the four sides, eight columns in which the name is
    // looked for.
    for (const SideColumns &side : match_sides)
        names += QString("trim(%1), trim(%2)").arg(side.first, side.second);
    const auto matches =
        db.rows("select * from schedule where trim(?) collate vmtext in (" + names.join(", ") + ")",
                {now.player}, [&](const Row &match) {
                    CountryChange change{now.player, before.country, now.country};
                    if (match.text("drawtype") == "rr")
                        change.before.reset();
                    return std::pair(match.number("sid"), renewed_copies(db, match, change));
                });
    // Written only after the query has been read to its end, so that no update touches the table
    // while its rows are being walked.
    for (const auto &[sid, copies] : matches)
        db.update("schedule", copies, "sid=?", {sid});
}
