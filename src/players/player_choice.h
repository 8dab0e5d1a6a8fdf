// Whom a filter lets through of all players and teams that it looks at, and in what order: as seven fields,
// as stored text and as lines to read. Every filter of players ends in these.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <QStringList>
#include <vector>

struct PlayerChoice {
    bool male = false, female = false;
    bool reserves = false, non_reserves = false; // of an event's entries
    bool players = false, teams = false;
    qint64 order = 0; // 0 by name, 1 by second name, 2 as inserted

    bool lets_through_anybody() const; // no pair of boxes is both clear
};

// The text has each field followed by "^"; an unfinished or missing one is 0.
PlayerChoice parse_player_choice(const QStringList &fields);
PlayerChoice parse_player_choice(const QString &text);
QString player_choice_text(const PlayerChoice &choice);
QStringList player_choice_lines(const PlayerChoice &choice);

// Who is looked at: conditions on `players`, with the values that stand in them as "?".
struct PlayerConditions {
    QStringList texts;
    Values values;
};
std::vector<Line> chosen_players(Database &db, const PlayerChoice &choice, PlayerConditions conditions = {});
