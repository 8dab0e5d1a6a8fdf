// Who is entered in events: whoever is named in an entry, alone or in a pair, or in a doubles request, even
// as partner only.
#pragma once

#include "platform/database.h"

#include <QSet>
#include <QString>

std::vector<qint64> events_entered(Database &db, const QString &name); // their ids, ascending
bool is_in_event(Database &db, const QString &name);
QSet<QString> names_in_events(Database &db); // the `name_key` of each, for many tests in a row
