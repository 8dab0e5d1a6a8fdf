/*
 * Turns stored filter texts into lists of players and teams, and into values and readable lines.
 * The source in a filter decides who is looked at, and each of its three paths gets its rows from
 * players_with, which builds the one query on `players`. Folder membership goes into that query as
 * a condition, whereas entries in events are gathered first and matched by name afterwards. No
 * state is kept between calls.
 */
#include "players/player_query.h"

#include "core/entered.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"

namespace {

constexpr PlayerTraits everybody_by_name{true, true, true, true, true, true, 0};

QString order_columns(qint64 order)
{
    // The pid settles the order of equal names, so a list comes out the same each time. Any number
    // but 0 and 1 gives the order of insertion, so an odd stored value still makes a valid query.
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

std::vector<Line> entered_players(Database &db, const PlayerFilter &filter)
{
    // A set, because with id 0 one player may be found in several events. The reserve boxes are
    // applied to each entry: who is a reserve in one event and not in another passes if either box
    // is ticked.
    QSet<QString> entered;
    for (const Entrant &entrant : entrants(db))
        if (!entrant.in_request && (filter.id <= 0 || entrant.eid == filter.id) &&
            (entrant.reserve ? filter.reserves : filter.non_reserves))
            entered.insert(entrant.key);
    std::vector<Line> players = players_with(db, filter);
    // Entries are matched by name key, not by pid. Erasing from the finished list keeps the order
    // that the query gave it.
    std::erase_if(players, [&](const Line &player) { return !entered.contains(name_key(player.text)); });
    return players;
}

std::vector<Line> filed_players(Database &db, const PlayerFilter &filter)
{
    Conditions filed;
    filter.id > 0 ? filed.add("fid=?", {filter.id}) : filed.add("fid>0");
    return players_with(db, filter, filed);
}

} // namespace

bool PlayerTraits::let_anybody_pass() const
{
    // One pair with both boxes clear is enough to let nobody pass. That holds for the reserve pair
    // too, even where the list isn't taken from an event.
    return (male || female) && (reserves || non_reserves) && (players || teams);
}

PlayerTraits parse_player_traits(const QString &text)
{
    return traits_of_fields(caret_fields(text));
}

QString player_traits_text(const PlayerTraits &traits)
{
    QString text;
    // The order here must match the indexes in traits_of_fields. All boxes ticked with order 2
    // gives "1^1^1^1^1^1^2^".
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
    // Source and id stand before the traits, hence the shift by two. "2^15^1^1^0^1^1^0^0^" means
    // event 15, both sexes, non-reserves, players without teams, by name.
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
        return entered_players(db, filter);
    case PlayerFilter::InFolder:
        return filed_players(db, filter);
    default:
        return {};
    }
}

std::vector<Line> players_of_folder(Database &db, qint64 fid, const PlayerTraits &traits)
{
    return players_with(db, traits, {{"fid=?"}, {fid}});
}

std::vector<Line> players_with(Database &db, const PlayerTraits &traits, Conditions conditions)
{
    // This must come before the tests below, which take two equal boxes as no condition: with both
    // clear they would let everybody through.
    if (!traits.let_anybody_pass())
        return {};
    if (traits.male != traits.female)
        conditions.add(traits.male ? "sex='male'" : "sex='female'");
    if (traits.players != traits.teams)
        conditions.add(traits.players ? "trim(pval)<>'0'" : "trim(pval)='0'");
    return db.rows("select pid, player from players where " + conditions.all() + " order by " +
                       order_columns(traits.order),
                   conditions.values, [](const Row &row) {
                       return Line{row.text("player"), row.number("pid")};
                   });
}
