#include "players/player_query.h"

#include "core/numbers.h"
#include "core/text.h"

namespace {

constexpr PlayerTraits everybody_by_name{true, true, true, true, true, true, 0};

QString order_columns(qint64 order)
{
    switch (order) {
    case 0:
        return "player, pid";
    case 1:
        return "sname, pid";
    default:
        return "pid";
    }
}

PlayerTraits traits_of_fields(const QStringList &fields)
{
    const auto ticked = [&](int field) { return to_long_or_zero(fields.value(field)) != 0; };
    return {
        ticked(0), ticked(1), ticked(2), ticked(3), ticked(4), ticked(5), to_long_or_zero(fields.value(6))};
}

QStringList lines_of_traits(const PlayerTraits &traits)
{
    const auto flag = [](const char *label, bool on) { return QString("%1: %2").arg(label).arg(int(on)); };
    return {flag("male", traits.male),
            flag("female", traits.female),
            flag("reserve", traits.reserves),
            flag("non-reserve", traits.non_reserves),
            flag("players", traits.players),
            flag("teams", traits.teams),
            "order by: " + name_part_label(static_cast<int>(traits.order))};
}

QString source_label(qint64 source)
{
    switch (source) {
    case PlayerFilter::Everybody:
        return "all players ";
    case PlayerFilter::InEvent:
        return "event id: ";
    case PlayerFilter::InFolder:
        return "folder id: ";
    default:
        return {};
    }
}

PlayerConditions entrants(const PlayerFilter &filter)
{
    PlayerConditions conditions;
    QString entries = "select e.player, e.p1name, e.partner, v.singdobs"
                      " from evententries e join events v on v.eid=e.eid where 1";
    if (filter.reserves != filter.non_reserves) {
        entries += " and e.reserve=?";
        conditions.values.push_back(filter.reserves);
    }
    if (filter.id > 0) {
        entries += " and e.eid=?";
        conditions.values.push_back(filter.id);
    }
    conditions.texts << "trim(player) collate vmtext in (with entries as (" + entries +
                            ") select trim(player) from entries where singdobs='singles'"
                            " union all select trim(p1name) from entries where singdobs='doubles'"
                            " union all select trim(partner) from entries where singdobs='doubles')";
    return conditions;
}

PlayerConditions filed_players(const PlayerFilter &filter)
{
    if (filter.id <= 0)
        return {{"fid>0"}, {}};
    return {{"fid=?"}, {filter.id}};
}

} // namespace

bool PlayerTraits::let_anybody_pass() const
{
    return (male || female) && (reserves || non_reserves) && (players || teams);
}

PlayerTraits parse_player_traits(const QString &text)
{
    return traits_of_fields(caret_fields(text));
}

QString player_traits_text(const PlayerTraits &traits)
{
    QString text;
    for (const bool ticked :
         {traits.male, traits.female, traits.reserves, traits.non_reserves, traits.players, traits.teams})
        text += ticked ? "1^" : "0^";
    return text + QString::number(traits.order) + "^";
}

QStringList player_traits_lines(const QString &text)
{
    return lines_of_traits(parse_player_traits(text));
}

PlayerFilter parse_player_filter(const QString &text)
{
    const QStringList fields = caret_fields(text);
    return {traits_of_fields(fields.mid(2)), to_long_or_zero(fields.value(0)),
            to_long_or_zero(fields.value(1))};
}

QString player_filter_text(const PlayerFilter &filter)
{
    return QString("%1^%2^").arg(filter.source).arg(filter.id) + player_traits_text(filter);
}

QStringList player_filter_lines(const QString &text)
{
    const PlayerFilter filter = parse_player_filter(text);
    return QStringList{source_label(filter.source) + QString::number(filter.id)} + lines_of_traits(filter);
}

std::vector<Line> filtered_players(Database &db, const QString &text)
{
    if (text.isEmpty())
        return players_with(db, everybody_by_name);
    const PlayerFilter filter = parse_player_filter(text);
    switch (filter.source) {
    case PlayerFilter::Everybody:
        return players_with(db, filter);
    case PlayerFilter::InEvent:
        return players_with(db, filter, entrants(filter));
    case PlayerFilter::InFolder:
        return players_with(db, filter, filed_players(filter));
    default:
        return {};
    }
}

std::vector<Line> players_of_folder(Database &db, qint64 fid, const PlayerTraits &traits)
{
    return players_with(db, traits, {{"fid=?"}, {fid}});
}

std::vector<Line> players_with(Database &db, const PlayerTraits &traits, PlayerConditions conditions)
{
    if (!traits.let_anybody_pass())
        return {};
    if (traits.male != traits.female)
        conditions.texts << (traits.male ? "sex='male'" : "sex='female'");
    if (traits.players != traits.teams)
        conditions.texts << (traits.players ? "trim(pval)<>'0'" : "trim(pval)='0'");
    const QString where = conditions.texts.isEmpty() ? "" : " where " + conditions.texts.join(" and ");
    return db.rows("select pid, player from players" + where + " order by " + order_columns(traits.order),
                   conditions.values, [](const Row &row) {
                       return Line{row.text("player"), row.number("pid")};
                   });
}
