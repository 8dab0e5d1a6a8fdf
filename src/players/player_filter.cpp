#include "players/player_filter.h"

#include "core/numbers.h"
#include "core/text.h"

namespace {

struct Query {
    QStringList conditions;
    Values values;
};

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

bool can_match(const PlayerFilter &filter)
{
    return filter.source >= PlayerFilter::Everybody && filter.source <= PlayerFilter::InFolder &&
           (filter.male || filter.female) && (filter.reserves || filter.non_reserves) &&
           (filter.players || filter.teams);
}

void add_entrants(Query &query, const PlayerFilter &filter)
{
    QString entries = "select e.player, e.p1name, e.partner, v.singdobs"
                      " from evententries e join events v on v.eid=e.eid where 1";
    if (filter.reserves != filter.non_reserves) {
        entries += " and e.reserve=?";
        query.values.push_back(filter.reserves);
    }
    if (filter.id > 0) {
        entries += " and e.eid=?";
        query.values.push_back(filter.id);
    }
    query.conditions << "trim(player) collate vmtext in (with entries as (" + entries +
                            ") select trim(player) from entries where singdobs='singles'"
                            " union all select trim(p1name) from entries where singdobs='doubles'"
                            " union all select trim(partner) from entries where singdobs='doubles')";
}

void add_folder_condition(Query &query, const PlayerFilter &filter)
{
    if (filter.id <= 0) {
        query.conditions << "fid>0";
        return;
    }
    query.conditions << "fid=?";
    query.values.push_back(filter.id);
}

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

std::vector<Line> read_names(Database &db, const QString &rest, const Values &values = {})
{
    return db.rows("select pid, player from players " + rest, values, [](const Row &row) {
        return Line{row.text("player"), row.number("pid")};
    });
}

} // namespace

PlayerFilter parse_player_filter(const QString &text)
{
    const QStringList fields = caret_fields(text);
    const auto number = [&](int field) { return to_long_or_zero(fields.value(field)); };
    const auto ticked = [&](int field) { return number(field) != 0; };
    return {number(0), number(1), ticked(2), ticked(3), ticked(4),
            ticked(5), ticked(6), ticked(7), number(8)};
}

QString player_filter_text(const PlayerFilter &filter)
{
    QString text;
    for (const qint64 field :
         {filter.source, filter.id, qint64(filter.male), qint64(filter.female), qint64(filter.reserves),
          qint64(filter.non_reserves), qint64(filter.players), qint64(filter.teams), filter.order})
        text += QString::number(field) + "^";
    return text;
}

QStringList player_filter_lines(const QString &text)
{
    const PlayerFilter filter = parse_player_filter(text);
    const auto flag = [](const char *label, bool on) { return QString("%1: %2").arg(label).arg(int(on)); };
    return {source_label(filter.source) + QString::number(filter.id),
            flag("male", filter.male),
            flag("female", filter.female),
            flag("reserve", filter.reserves),
            flag("non-reserve", filter.non_reserves),
            flag("players", filter.players),
            flag("teams", filter.teams),
            "order by: " + name_part_label(static_cast<int>(filter.order))};
}

std::vector<Line> filtered_players(Database &db, const QString &text)
{
    if (text.isEmpty())
        return read_names(db, "order by player, pid");
    const PlayerFilter filter = parse_player_filter(text);
    if (!can_match(filter))
        return {};

    Query query;
    if (filter.source == PlayerFilter::InEvent)
        add_entrants(query, filter);
    if (filter.source == PlayerFilter::InFolder)
        add_folder_condition(query, filter);
    if (filter.male != filter.female)
        query.conditions << (filter.male ? "sex='male'" : "sex='female'");
    if (filter.players != filter.teams)
        query.conditions << (filter.players ? "trim(pval)<>'0'" : "trim(pval)='0'");

    const QString where = query.conditions.isEmpty() ? QString() : "where " + query.conditions.join(" and ");
    return read_names(db, where + " order by " + order_columns(filter.order), query.values);
}

std::vector<Line> players_of_folder(Database &db, qint64 fid)
{
    return read_names(db, "where fid=? order by pid", {fid});
}
