// Folders that players and teams are filed in: at most one each, 0 for none.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <optional>
#include <vector>

std::vector<Line> folder_lines(Database &db); // the names, in the order they were made

// Two folders never have the same name. None and false: the name is taken, nothing was changed.
std::optional<qint64> add_folder(Database &db, const QString &name); // the new folder's id
bool rename_folder(Database &db, qint64 fid, const QString &name);

qint64 players_filed(Database &db, const std::vector<qint64> &fids);
// What the director is asked before so many leave their folders. Empty: nothing, a single one is soon put
// back.
QString question_before_taking_out(qint64 players);
void delete_folders(Database &db, const std::vector<qint64> &fids); // their players stay, filed nowhere
void assign_folder(Database &db, const std::vector<qint64> &pids, qint64 fid);
