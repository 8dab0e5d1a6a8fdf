// Which players and teams a list shows, and in what order: as fields, as stored text, as lines to read, and
// as the players themselves.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <QStringList>
#include <vector>

// Who passes, of all players and teams that are looked at.
struct PlayerTraits {
    bool male = false, female = false;
    bool reserves = false, non_reserves = false; // of an event's entries
    bool players = false, teams = false;
    qint64 order = 0; // 0 by name, 1 by second name, 2 as inserted

    bool let_anybody_pass() const; // no pair of boxes is both clear
};
inline constexpr PlayerTraits everybody_as_inserted{true, true, true, true, true, true, 2};

// And who is looked at.
struct PlayerFilter : PlayerTraits {
    enum Source { Everybody = 1, InEvent = 2, InFolder = 3 };

    qint64 source = 0; // none of the three: nobody
    qint64 id = 0;     // of the event or folder, 0 for any
};

// The texts have each field followed by "^"; an unfinished or missing one is 0.
PlayerTraits parse_player_traits(const QString &text);
QString player_traits_text(const PlayerTraits &traits);
QStringList player_traits_lines(const QString &text);
PlayerFilter parse_player_filter(const QString &text);
QString player_filter_text(const PlayerFilter &filter);
QStringList player_filter_lines(const QString &text);

// An empty text is no filter at all: it lists everybody, by name.
std::vector<Line> filtered_players(Database &db, const QString &text);
std::vector<Line> players_of_folder(Database &db, qint64 fid, const PlayerTraits &traits);

// Who is looked at, as conditions on `players`.
std::vector<Line> players_with(Database &db, const PlayerTraits &traits, Conditions conditions = {});
