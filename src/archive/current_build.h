// The build: the archived results files that were compiled together. It stays until the next compilation,
// also when the program ends.
#pragma once

#include "platform/database.h"

#include <QStringList>
#include <functional>

struct Compilation {
    int compiled = 0, errors = 0;
    QStringList log;
};

// In place of the earlier build, whole or not at all; files that can't be read are left out. `starts` is told
// the number of each file, from 1, and 0 when the players are listed.
Compilation compile_build(Database &peek_db, const QString &folder, const QStringList &files,
                          const std::function<void(int file)> &starts);
void clear_build(Database &peek_db);

QStringList files_of_build(Database &peek_db);
