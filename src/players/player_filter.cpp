/*
 * Reads a stored filter and lists the players who pass it. The source decides who is looked at and
 * supplies conditions for that; the player choice, which follows source and id in the text, then
 * narrows and sorts them. Values travel beside their conditions and have to stand in the order of
 * the question marks.
 */
#include "players/player_filter.h"

#include "core/numbers.h"
#include "core/text.h"

namespace {

constexpr PlayerChoice everybody_by_name{true, true, true, true, true, true, 0};
constexpr PlayerChoice everybody_as_inserted{true, true, true, true, true, true, 2};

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

// Entries are tied to players by name. A singles entry counts with its player, a doubles entry
// with both partners, so each of the two is found in the list.
PlayerConditions entrants(const PlayerFilter &filter)
{
    PlayerConditions conditions;
    // "where 1" holds for every row, so that each further condition can simply be added with
    // "and".
    QString entries = "select e.player, e.p1name, e.partner, v.singdobs"
                      " from evententries e join events v on v.eid=e.eid where 1";
    // Equal ticks need no condition: two set ones want both kinds, and with two clear ones
    // chosen_players() returns before it asks the database.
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
    // Any folder will do then; players filed nowhere have fid 0 and stay out.
    if (filter.id <= 0)
        return {{"fid>0"}, {}};
    return {{"fid=?"}, {filter.id}};
}

} // namespace

PlayerFilter parse_player_filter(const QString &text)
{
    const QStringList fields = caret_fields(text);
    // "2^5^1^1^1^1^1^0^0^" is source 2 and id 5, so event 5; mid(2) leaves the seven fields of the
    // choice, here everybody but teams, by name.
    return {parse_player_choice(fields.mid(2)), to_long_or_zero(fields.value(0)),
            to_long_or_zero(fields.value(1))};
}

QString player_filter_text(const PlayerFilter &filter)
{
    return QString("%1^%2^").arg(filter.source).arg(filter.id) + player_choice_text(filter);
}

QStringList player_filter_lines(const QString &text)
{
    const PlayerFilter filter = parse_player_filter(text);
    return QStringList{source_label(filter.source) + QString::number(filter.id)} +
           player_choice_lines(filter);
}

std::vector<Line> filtered_players(Database &db, const QString &text)
{
    // Parsed like any other text, an empty one would give source 0 and list nobody.
    if (text.isEmpty())
        return chosen_players(db, everybody_by_name);
    return read_players(db, parse_player_filter(text));
}

std::vector<Line> read_players(Database &db, const PlayerFilter &filter)
{
    switch (filter.source) {
    case PlayerFilter::Everybody:
        // The reserve ticks narrow nothing here, yet if both are clear the list is empty all the
        // same.
        return chosen_players(db, filter);
    case PlayerFilter::InEvent:
        return chosen_players(db, filter, entrants(filter));
    case PlayerFilter::InFolder:
        return chosen_players(db, filter, filed_players(filter));
    default:
        return {};
    }
}

std::vector<Line> players_of_folder(Database &db, qint64 fid)
{
    return chosen_players(db, everybody_as_inserted, {{"fid=?"}, {fid}});
}
