// The order of play as a chart: a band for each court, the hours from left to right, and a box for each match
// that has a time. Lengths are in twips, from the upper left corner of the bands.
#pragma once

#include "schedule/match_lines.h"

#include <QRectF>
#include <QStringList>

namespace chart {

constexpr int label_width = 615, hours = 25; // the last one for matches after midnight
constexpr double hour_width = 314.4;
constexpr int band_height = 285;

double hour_line(int hour);

} // namespace chart

struct ChartBand {
    qint64 cid = 0;
    QString label, tip;
};

struct ChartBox {
    qint64 sid = 0, eid = 0;
    int state = 0; // its place in `listed_states`
    QRectF place;
    QString tip;
};

struct DayChart {
    std::vector<ChartBand> bands;
    std::vector<ChartBox> boxes; // later ones lie on top
    StateCounts counts;          // of the matches read, whether shown or not
    bool is_cut = false;         // there are more matches than can be shown
};
// `day` empty: all days on the same bands. `eid` 0: all events.
DayChart make_day_chart(Database &db, const QString &day, qint64 eid, const StateFilters &filters);

std::vector<Line> days_with_times(Database &db); // "all days" first; nothing when no match has a time
std::vector<Line> events_with_times(Database &db, const QString &day); // likewise "all events", with the id 0
