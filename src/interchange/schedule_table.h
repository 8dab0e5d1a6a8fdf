// The matches that are or were played, as a table for other tools.
#pragma once

#include "core/words.h"
#include "platform/database.h"

#include <QStringList>

QStringList schedule_table(Database &db, const Words &words);
