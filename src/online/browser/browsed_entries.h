// What the entries browser shows: players, events and entries of a file, which lie in the browse database and
// touch no tournament.
#pragma once

#include "core/faults.h"
#include "core/records.h"
#include "platform/line.h"

#include <optional>
#include <vector>

inline Records peeked_entries(Database &peek_db) // the last download that was only looked at
{
    return {peek_db, "peek_"};
}
inline Records opened_entries(Database &peek_db) // the last file that was opened
{
    return {peek_db, "browse_"};
}

// Replaces what the tables hold by the file, and answers the name of its tournament. None: it holds what
// can't be stored, and nothing has changed.
[[nodiscard]] OrFault<QString> store_browsed_entries(const Records &tables, const QString &text);

struct BrowsedFile {
    QString tname, timestamp; // of its tournament; when it was read
};
std::optional<BrowsedFile> read_browsed_file(const Records &tables);

struct BrowsedPlayersFilter {
    bool male = true, female = true;
    bool by_time = false; // of their entering, not by name
};
std::vector<Line> browsed_players(const Records &tables, const BrowsedPlayersFilter &filter);
std::vector<Line> players_with_message(const Records &tables);

// Lines for events, with their eid.
std::vector<Line> browsed_events(const Records &tables);
// The entries, then the doubles requests: the player's own, and those that name him as partner.
std::vector<Line> events_of_browsed_player(const Records &tables, qint64 pid);

struct BrowsedEvent {
    QString eventname;
    std::vector<Line> entries;
};
std::optional<BrowsedEvent> read_browsed_event(const Records &tables, qint64 eid);
