// A new tournament, open and filled with as much as a figure needs.
#pragma once

#include "core/program.h"

#include <QTemporaryDir>

QString player_name(int number);

struct FilledTournament {
    QString path;
    Program program;

    FilledTournament(const QTemporaryDir &folder, int players, int events, int matches);
};
