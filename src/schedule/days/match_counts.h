// How many matches of each state a day has, and each of its courts. Moves and results leave these counts as
// they are; the director has them made anew.
#pragma once

#include "core/program.h"

#include <QStringList>

void count_matches_of_days(Database &db);     // inside the caller's transaction
void live_match_counts_all(Program &program); // announces the days as changed

QString day_court_map_title(const Words &words);
QStringList day_court_map(Database &db, const Words &words); // lines of text: the marks of every court
