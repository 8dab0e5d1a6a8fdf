// What the build tells, across all of its files: whom a player has met, when, and who won. The newest day
// comes first.
#pragma once

#include "platform/database.h"

#include <QStringList>

QStringList players_results(Database &peek_db, const QString &name);
QStringList players_opponents(Database &peek_db, const QString &name); // by name
QStringList head_to_head(Database &peek_db, const QString &name, const QString &opponent);

// Every match, with commas between its values, for other programs. False: nothing was written.
[[nodiscard]] bool write_build_results(Database &peek_db, const QString &path);
