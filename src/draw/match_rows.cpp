/*
 * Finds the winning side by comparing names through name_key, words the outcome, and builds the
 * search for a player's matches.
 */
#include "draw/match_rows.h"

std::optional<Half> winner_half(const Row &match)
{
    const QString winner = name_key(match.text("mwttt"));
    if (winner.isEmpty())
        return {};
    // The bottom side is tested first, so it wins if both sides have the same name.
    if (winner == name_key(match.text("mbttt")))
        return Half::Bottom;
    return winner == name_key(match.text("mtttt")) ? std::optional(Half::Top) : std::nullopt;
}

std::optional<Half> winner_of_played(const Row &match)
{
    const double points = match.real("points1");
    // Level points mean a draw only above 0: 3:3 without a winner is drawn, while 0:0 without one
    // falls through to the bottom side.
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
    // With the line ends around it, "Ann Fox" must be a whole name; without them it is also found
    // in "Joann Fox".
    const QString key = name_key(name);
    Conditions condition;
    condition.add("instr(" + names + ", ?)>0", {search == NameSearch::Equals ? "\n" + key + "\n" : key});
    return condition;
}
