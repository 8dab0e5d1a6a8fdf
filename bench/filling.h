// A new tournament, open and filled with as much as a figure needs.
#pragma once

#include "core/program.h"
#include "events/event_rules.h"

#include <QTemporaryDir>

QString player_name(int number);

struct FilledTournament {
    QString path;
    Program program;

    FilledTournament(const QTemporaryDir &folder, int players, int events, int matches);
};

// On 10 days with 20 courts each, with a match every quarter of an hour.
constexpr int filled_days = 10;
QString filled_day(int idx); // from 1
void spread_over_days(Database &db);

// A saved knock-out draw, played to its end.
Event add_played_draw(Database &db, const QString &name, int drawsize);
