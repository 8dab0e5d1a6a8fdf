#include "interchange/entries_texts.h"

#include "core/names.h"
#include "interchange/comma_lines.h"

#include <QHash>

namespace {

struct TextEntry {
    QString eid, event;
    QString player;  // the key of the first entrant
    Pair entrants;   // as written
    QString partner; // that a request asks for
    bool is_request;
};

using TextsOfPlayers = QHash<QString, QStringList>; // by their keys

// In a file that is only browsed two players may have one name, and each entry is that of a single player,
// whose name may hold a "/".
QString player_key(const Records &records, const QString &name, const QString &pid)
{
    return records.is_tournament() ? name_key(name) : pid;
}

// Requests come last: each player's texts begin with the entries.
template <class Visit>
void each_entry(const Records &records, Visit visit)
{
    const auto read = [&](const char *table, const QString &partner, const char *key, bool is_request) {
        records.db.each(QString("select eid, en, player, pid, %1 from %2 order by eid, %3")
                            .arg(partner, records.table(table), key),
                        {}, [&](const Row &row) {
                            const Pair entrants =
                                records.is_tournament() ? split_pair(row.text(2)) : Pair{row.text(2), ""};
                            visit(TextEntry{row.text(0), row.text(1),
                                            player_key(records, entrants.first, row.text(3)), entrants,
                                            row.text(4), is_request});
                        });
    };
    read("evententries", "''", "ent_idx", false);
    read("rawdoublesentries", "partnername", "rdidx", true);
}

template <class Visit>
void each_player_with_texts(const Records &records, const TextsOfPlayers &texts, Visit visit)
{
    records.db.each("select player, pid from " + records.table("players") + " order by player, pid", {},
                    [&](const Row &row) {
                        const QString player = row.text(0);
                        const QStringList of_player = texts.value(player_key(records, player, row.text(1)));
                        if (!of_player.isEmpty())
                            visit(player, of_player);
                    });
}

QString with(const QString &partner)
{
    return "(with " + partner + ")";
}

} // namespace

QStringList brief_entries(const Records &records, const QString &heading)
{
    QStringList lines;
    records.db.each("select eid, eventname from " + records.table("events") + " order by eid", {},
                    [&](const Row &event) { lines << event.text(0) + "," + event.text(1); });
    if (lines.isEmpty())
        return {};

    TextsOfPlayers events;
    each_entry(records, [&](const TextEntry &entry) {
        const QString event = (entry.is_request ? "r" : "") + entry.eid;
        events[entry.player] << event;
        if (entry.entrants.is_pair)
            events[name_key(entry.entrants.second)] << event;
    });
    lines << "" << heading << "";
    each_player_with_texts(records, events, [&](const QString &player, const QStringList &entered) {
        lines << player + "(" + entered.join(',') + ")";
    });
    return lines;
}

QStringList expanded_entries(const Records &records)
{
    TextsOfPlayers events;
    each_entry(records, [&](const TextEntry &entry) {
        const QString event = (entry.is_request ? "r:" : "") + entry.event;
        const Pair &entrants = entry.entrants;
        if (entrants.is_pair) {
            events[entry.player] << event + with(entrants.second);
            events[name_key(entrants.second)] << event + with(entrants.first);
        } else {
            events[entry.player] << (entry.is_request ? event + with(entry.partner) : event);
        }
    });
    QStringList lines = {"players events,r:=raw doubles", ""};
    each_player_with_texts(records, events, [&](const QString &player, const QStringList &entered) {
        lines << player << entered << "";
    });
    return lines;
}

QStringList formatted_entries(Database &db, DoublesForm doubles)
{
    QStringList lines = {"------events--------",
                         "event id,eventname,singles/doubles,event sex,player/team/either,"};
    lines << comma_lines(db, "select eid, eventname, singdobs, sex, pte from events order by eid") << "";
    lines << "------event entries--------"
          << "event id,player first name,player second name,partner first name,partner second name,";

    const QString names = "select eid, playerfname, playersname, partnerfname, partnersname from ";
    if (doubles == DoublesForm::Resolved)
        return lines << comma_lines(db, names + "evententries order by eid, ent_idx") << "";
    return lines << comma_lines(db, "select eid, playerfname, playersname from evententries"
                                    " where sd='singles' order by eid, ent_idx")
                 << "------raw doubles event entries (preq preq=partner required)--------"
                 << comma_lines(db, names + "rawdoublesentries order by eid, rdidx") << "";
}
