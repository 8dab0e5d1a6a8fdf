// Which players and teams a list shows: the filter as its nine fields, as stored text, as lines to read, and
// as the players that pass it.
#pragma once

#include "players/player_choice.h"

struct PlayerFilter : PlayerChoice {
    enum Source { Everybody = 1, InEvent = 2, InFolder = 3 };

    qint64 source = 0; // none of the three: nobody
    qint64 id = 0;     // of the event or folder, 0 for any
};

// The text has each field followed by "^"; an unfinished or missing one is 0.
PlayerFilter parse_player_filter(const QString &text);
QString player_filter_text(const PlayerFilter &filter);
QStringList player_filter_lines(const QString &text);

// An empty text is no filter at all: it lists everybody, by name.
std::vector<Line> filtered_players(Database &db, const QString &text);
std::vector<Line> read_players(Database &db, const PlayerFilter &filter);
std::vector<Line> players_of_folder(Database &db, qint64 fid); // all, as they were inserted
