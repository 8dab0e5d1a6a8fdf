// The courts that a day has, with their names and start times.
#pragma once

#include "platform/database.h"

#include <QString>
#include <vector>

std::vector<qint64> numbered_courts(Database &db, const QString &day);

struct DayCourt {
    QString day;
    qint64 cid = 0;
    bool operator==(const DayCourt &) const = default;
};

// Which courts of which days get a value given for one of them.
enum class CourtScope { ThisCourt, AllCourtsOnAllDays, AllCourtsOnThisDay, ThisCourtOnAllDays };

// "nb 09:30", or empty. The places without a court of their own are courts here, too.
void set_starttime(Database &db, const DayCourt &court, CourtScope scope, const QString &starttime);
void set_courtname(Database &db, const DayCourt &court, CourtScope scope, const QString &courtname);
