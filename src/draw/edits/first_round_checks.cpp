/*
 * Checks names against the first round of a knock-out sheet and answers with a text for the first
 * objection found, or an empty one. A reserve is compared with the names already drawn, as a
 * player or as a pair depending on singdobs. Short names are tested in two steps:
 * short_name_refusal looks at the two texts alone, used_name_refusal at the other places of the
 * sheet. Nothing here changes the sheet.
 */
#include "draw/edits/first_round_checks.h"

#include "core/text.h"

namespace {

// The first player of either pair who is in the other one too; empty: none.
QString shared_player(const Pair &pair, const Pair &other)
{
    // A single name on either side can't share a player with a pair, so it ends the comparison.
    if (!pair.is_pair || !other.is_pair)
        return {};
    // An empty half is passed over, or two incomplete pairs would seem to share a player.
    for (const QString &player : {pair.first, pair.second})
        if (!player.isEmpty() && (same_name(player, other.first) || same_name(player, other.second)))
            return player;
    return {};
}

QString player_refusal(const KnockoutSheet &sheet, const QString &player)
{
    for (const QString &name : sheet.names())
        if (same_name(name, player))
            return player + "player already in draw";
    return {};
}

QString pair_refusal(const KnockoutSheet &sheet, const QString &pair)
{
    // The whole pair is compared before its players, so an identical pair gets the shorter
    // message. A reserve pair of A and B against a drawn pair of B and C is refused because of B.
    for (const QString &name : sheet.names()) {
        if (same_name(name, pair))
            return pair + " already in the draw";
        const QString player = shared_player(split_pair(pair), split_pair(name));
        if (!player.isEmpty())
            return player + " already in the draw, team" + lower_case(trim_blanks(name));
    }
    return {};
}

} // namespace

QString reserve_refusal(const KnockoutSheet &sheet, const QString &reserve, const QString &singdobs)
{
    // Any value other than "doubles" is treated as an event of single players.
    return singdobs == "doubles" ? pair_refusal(sheet, reserve) : player_refusal(sheet, reserve);
}

ShortNameRefusal short_name_refusal(const ShortNames &names, const QString &singdobs)
{
    const QString first = name_key(names.first_round), sub = name_key(names.sub_round);
    const bool of_pairs = singdobs == "doubles";
    const QString no_slash = "doubles requires/(forward slash) separator between names for ";
    // The order decides which message appears when several apply. An empty name in doubles lacks
    // the slash too, but is reported as required because that check comes first. The flag tells
    // the dialog which box to return to.
    const struct {
        bool is_refused;
        ShortNameRefusal refusal;
    } checks[] = {
        {first.isEmpty(), {"first round name required", false}},
        {sub.isEmpty(), {"sub round handle required", true}},
        {first.contains("wildcard"), {"first round name cannot contain the word wildcard", false}},
        {first.contains("qualifier"), {"first round name cannot contain the word qualifier", false}},
        {sub.contains("wildcard"), {"sub round handle  cannot contain the word wildcard", true}},
        {sub.contains("qualifier"), {"sub round handle  cannot contain the word qualifier", true}},
        {of_pairs && !first.contains('/'), {no_slash + "first round name", false}},
        {of_pairs && !sub.contains('/'), {no_slash + "sub round name", true}},
    };
    for (const auto &check : checks)
        if (check.is_refused)
            return check.refusal;
    return {};
}

ShortNameRefusal used_name_refusal(const KnockoutSheet &sheet, int place, const ShortNames &names)
{
    // The place itself is skipped so that it can keep its present names. Both new names are
    // compared with all three names of each other place, so a handle may not equal somebody's
    // first round name either.
    for (int other = 1; other <= sheet.drawsize(); ++other) {
        if (other == place)
            continue;
        const Side &side = sheet.side(1, other);
        for (const bool is_sub_round : {false, true}) {
            const QString &name = is_sub_round ? names.sub_round : names.first_round;
            const QString use = same_name(side.name, name)               ? "a player/team name"
                                : same_name(side.first_round_name, name) ? "first round name"
                                : same_name(side.sub_round_name, name)   ? "a sub round handle"
                                                                         : "";
            if (!use.isEmpty())
                return {name + " already in use as " + use + " at position " + QString::number(other),
                        is_sub_round};
        }
    }
    // The default refusal has an empty text, which callers read as accepted.
    return {};
}
