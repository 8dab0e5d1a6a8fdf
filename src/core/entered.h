// Who is entered in events: whoever is named in an entry, alone or in a pair, or in a doubles request, even
// as partner only.
#pragma once

#include "core/records.h"

#include <QSet>
#include <QString>

struct Entrant {
    QString name;
    qint64 eid = 0, id = 0;  // of the event; of the entry or the request
    bool in_request = false; // for doubles, not yet made a pair
    bool reserve = false;
    QString key = {}; // the `name_key` of the name
};
// One for each name in an entry or a request: the entries first, both by event and id, a pair's first player
// before the second. A partner still to be found is nobody.
std::vector<Entrant> entrants(const Records &records);

// An older tournament may hold several players of one name, and an entry then knows whose it is. SQL for his
// `pid` beside a row of `evententries` or `rawdoublesentries`; 0: it is that of everybody with its name.
QString sole_entrant(const QString &table);

std::vector<qint64> events_entered(Database &db, const QString &name); // their ids, ascending
bool is_in_event(Database &db, const QString &name);
QSet<QString> names_in_events(Database &db); // the `name_key` of each, for many tests in a row
