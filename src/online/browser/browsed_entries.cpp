/*
 * Stores an entries file in the tables that the given Records names, and turns their rows into
 * lines for lists. The same queries serve the peeked and the opened file, as the Records argument
 * alone decides which set they read. The ids put into the lines are the way from one list to the
 * next: the pid of a player line asks for his events, the eid of an event line asks for its
 * entries.
 */
#include "online/browser/browsed_entries.h"

#include "core/dates.h"
#include "core/text.h"
#include "interchange/load_entries.h"
#include "platform/clock.h"

namespace {

// Reads the columns by name, so a query that uses it must call its columns "text" and "id", as the
// aliases below do.
Line line_with_id(const Row &row)
{
    return {row.text("text"), row.number("id")};
}

QString with(const QString &partner)
{
    return " (with " + partner + ")";
}

std::vector<Line> entries_of_event(const Records &tables, qint64 eid, const QString &singdobs)
{
    // Singles come from the stored entries in entry order, doubles from the requests, where the
    // partner is a typed name. A value of singdobs other than these two gives an empty list.
    if (singdobs == "singles")
        return tables.db.rows("select player from " + tables.table("evententries") +
                                  " where eid=? order by ent_idx",
                              {eid}, [](const Row &entry) { return Line{entry.text(0)}; });
    if (singdobs == "doubles")
        return tables.db.rows("select player, partnername from " + tables.table("rawdoublesentries") +
                                  " where eid=? order by rdidx",
                              {eid}, [](const Row &request) {
                                  const QString partner = request.text(1);
                                  // A request of Ann with partner Bob becomes "Ann (with Bob)";
                                  // with a blank partner it is just "Ann".
                                  return Line{request.text(0) +
                                              (is_blank(partner) ? QString() : with(partner))};
                              });
    return {};
}

} // namespace

OrFault<QString> store_browsed_entries(const Records &tables, const QString &text)
{
    return tables.db.transaction([&] {
        // Reading the file and noting its origin share one transaction, so the info row can't name
        // another tournament than the one the tables hold. A fault returns before info is touched.
        const OrFault<QString> tname = read_entries_to_browse(tables, text);
        if (!tname)
            return tname;
        // Emptied first, so that info has one row: it is read back without a condition.
        tables.db.run("delete from " + tables.table("info"));
        tables.db.insert(tables.table("info"), {{"timestamp", browse_timestamp(now())}, {"tname", *tname}});
        return tname;
    });
}

std::optional<BrowsedFile> read_browsed_file(const Records &tables)
{
    return tables.db.row("select tname, timestamp from " + tables.table("info"), {}, [](const Row &row) {
        return BrowsedFile{row.text(0), row.text(1)};
    });
}

std::vector<Line> browsed_players(const Records &tables, const BrowsedPlayersFilter &filter)
{
    // Must come before the condition below, which tests male alone and would list the female
    // players when both switches are off.
    if (!filter.male && !filter.female)
        return {};
    Conditions wanted;
    // With both sexes wanted no condition is added, so players with another or no value for sex
    // are listed too.
    if (!filter.male || !filter.female)
        wanted.add("sex=?", {filter.male ? "male" : "female"});
    // The rowid settles ties, so players with the same name or time keep a fixed order.
    return tables.db.rows("select player as text, pid as id from " + tables.table("players") + " where " +
                              wanted.all() + " order by " + (filter.by_time ? "timestamp" : "fname, sname") +
                              ", rowid",
                          wanted.values, line_with_id);
}

std::vector<Line> players_with_message(const Records &tables)
{
    return tables.db.rows("select player as text, pid as id from " + tables.table("players") +
                              " where message<>'' order by player, rowid",
                          {}, line_with_id);
}

std::vector<Line> browsed_events(const Records &tables)
{
    return tables.db.rows("select eventname as text, eid as id from " + tables.table("events") +
                              " order by eid, rowid",
                          {}, line_with_id);
}

std::vector<Line> events_of_browsed_player(const Records &tables, qint64 pid)
{
    std::vector<Line> lines =
        tables.db.rows("select en as text, eid as id from " + tables.table("evententries") +
                           " where pid=? order by en, ent_idx",
                       {pid}, line_with_id);
    // A request knows the partner by name and not by pid, so his name is needed to find the
    // requests that others made.
    const QString name =
        tables.db.text("select player from " + tables.table("players") + " where pid=?", {pid});
    tables.db.each(
        "select en, eid, pid, player, partnername from " + tables.table("rawdoublesentries") +
            " where pid=? or partnername=? order by en, rdidx",
        {pid, name}, [&](const Row &request) {
            // Shows the other one of the pair. For Ann with pid 7, a row of pid 7 gives its
            // partnername; a row of pid 9 with player Bob and partnername Ann gives Bob.
            const QString partner = request.text(request.number("pid") == pid ? "partnername" : "player");
            lines.push_back({request.text("en") + (partner.isEmpty() ? "partner required" : with(partner)),
                             request.number("eid")});
        });
    return lines;
}

std::optional<BrowsedEvent> read_browsed_event(const Records &tables, qint64 eid)
{
    // The texts stand in the order of the select: 0 is eventname, 1 is singdobs.
    const auto event =
        tables.db.row("select eventname, singdobs from " + tables.table("events") + " where eid=?", {eid},
                      [](const Row &row) { return row.texts(); });
    if (!event)
        return {};
    return BrowsedEvent{event->at(0), entries_of_event(tables, eid, event->at(1))};
}
