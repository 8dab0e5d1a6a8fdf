#include "interchange/entries_texts.h"

#include "core/names.h"
#include "interchange/comma_lines.h"

#include <QHash>

namespace {

struct TextEntry {
    QString eid, event;
    Pair entrants;   // as written
    QString partner; // that a request asks for
    bool is_request;
};

using TextsOfPlayers = QHash<QString, QStringList>; // by name

// Requests come last: each player's texts begin with the entries.
template <class Visit>
void each_entry(const Records &records, Visit visit)
{
    const auto read = [&](const char *table, const QString &partner, const char *key, bool is_request) {
        records.db.each(
            QString("select eid, en, player, %1 from %2 order by eid, %3")
                .arg(partner, records.table(table), key),
            {}, [&](const Row &row) {
                visit(TextEntry{row.text(0), row.text(1), split_pair(row.text(2)), row.text(3), is_request});
            });
    };
    read("evententries", "''", "ent_idx", false);
    read("rawdoublesentries", "partnername", "rdidx", true);
}

template <class Visit>
void each_player_with_texts(const Records &records, const TextsOfPlayers &texts, Visit visit)
{
    records.db.each("select player from " + records.table("players") + " order by player, pid", {},
                    [&](const Row &row) {
                        const QString player = row.text(0);
                        const QStringList of_player = texts.value(name_key(player));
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
        events[name_key(entry.entrants.first)] << event;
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
            events[name_key(entrants.first)] << event + with(entrants.second);
            events[name_key(entrants.second)] << event + with(entrants.first);
        } else {
            events[name_key(entrants.first)] << (entry.is_request ? event + with(entry.partner) : event);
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
