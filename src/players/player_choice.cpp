/*
 * Turns a choice into stored text, into lines to read and into a query, and reads it back from the
 * text. The ticks have fixed places there, so parser and writer have to change together.
 */
#include "players/player_choice.h"

#include "core/numbers.h"
#include "core/text.h"

namespace {

QString order_columns(qint64 order)
{
    switch (order) {
    case 0:
        return "player, pid";
    case 1:
        return "sname, pid";
    // Any other number also ends here. The two orders above add pid to settle equal names.
    default:
        return "pid";
    }
}

} // namespace

bool PlayerChoice::lets_through_anybody() const
{
    return (male || female) && (reserves || non_reserves) && (players || teams);
}

PlayerChoice parse_player_choice(const QStringList &fields)
{
    // fields.value() gives an empty text past the end of the list, so a short one needs no check
    // of its length.
    const auto ticked = [&](int field) { return to_long_or_zero(fields.value(field)) != 0; };
    return {
        ticked(0), ticked(1), ticked(2), ticked(3), ticked(4), ticked(5), to_long_or_zero(fields.value(6))};
}

PlayerChoice parse_player_choice(const QString &text)
{
    return parse_player_choice(caret_fields(text));
}

QString player_choice_text(const PlayerChoice &choice)
{
    // All six ticked and ordered by second name gives "1^1^1^1^1^1^1^".
    QString text;
    for (const bool ticked :
         {choice.male, choice.female, choice.reserves, choice.non_reserves, choice.players, choice.teams})
        text += ticked ? "1^" : "0^";
    return text + QString::number(choice.order) + "^";
}

QStringList player_choice_lines(const PlayerChoice &choice)
{
    const auto flag = [](const char *label, bool on) { return QString("%1: %2").arg(label).arg(int(on)); };
    return {flag("male", choice.male),
            flag("female", choice.female),
            flag("reserve", choice.reserves),
            flag("non-reserve", choice.non_reserves),
            flag("players", choice.players),
            flag("teams", choice.teams),
            "order by: " + name_part_label(static_cast<int>(choice.order))};
}

std::vector<Line> chosen_players(Database &db, const PlayerChoice &choice, PlayerConditions conditions)
{
    // Has to be caught here: a pair with equal ticks adds no condition below, so two clear boxes
    // would let everybody through instead of nobody.
    if (!choice.lets_through_anybody())
        return {};
    if (choice.male != choice.female)
        conditions.texts << (choice.male ? "sex='male'" : "sex='female'");
    // A team is known by the pval "0". Reserves get no condition here, since they are a matter of
    // entries; the caller's conditions have to bring it.
    if (choice.players != choice.teams)
        conditions.texts << (choice.players ? "trim(pval)<>'0'" : "trim(pval)='0'");
    const QString where = conditions.texts.isEmpty() ? "" : " where " + conditions.texts.join(" and ");
    return db.rows("select pid, player from players" + where + " order by " + order_columns(choice.order),
                   conditions.values, [](const Row &row) {
                       return Line{row.text("player"), row.number("pid")};
                   });
}
