/*
 * Turns the schedule table into a chart ready to be painted, and reads the choices of days and
 * events for it. make_day_chart() reads twice: first the courts, which become the bands, then the
 * timed matches, which are placed by the band of their court and by their minutes. The caller owns
 * the result, and nothing is kept between calls.
 */
#include "schedule/assistant/day_chart.h"

#include "core/courts.h"
#include "core/names.h"
#include "core/text.h"
#include "draw/match_rows.h"
#include "schedule/day_lines.h"

#include <QHash>

namespace {

constexpr int most_boxes = 1000;

ChartBand band_of(qint64 cid)
{
    switch (cid) {
    case cid_first_available:
        return {cid, cid_tag_text(cid), "first available"};
    case cid_clipboard:
        return {cid, cid_tag_text(cid), "clipboard"};
    case cid_to_be_confirmed:
        return {cid, cid_tag_text(cid), "to be confirmed"};
    case cid_day_clipboard:
        return {cid, cid_tag_text(cid), "day clipboard"};
    default:
        return {cid, cid_tag_text(cid), "court " + cid_tag_text(cid)};
    }
}

// A match at 10:30, minute 630, in band 2 starts at 615 + 10.5 * 314.4 + 10 = 3926.2 from the left
// and 2 * 285 + 60 = 630 from the top. Boxes are 240 wide, so two in one band overlap when they
// are less than about 46 minutes apart.
QRectF place_of(int band, qint64 minutes)
{
    constexpr int width = 240, height = 185;
    return {chart::label_width + minutes / 60.0 * chart::hour_width + 10, band * chart::band_height + 60.0,
            width, height};
}

// "(3) Ann Lee(1) lost to Bo Ray* at 10:30"
QString tip_of(const Row &match)
{
    const QString top = match.text("mtttt") + in_brackets(match.text("mtseeding"));
    const QString bottom = match.text("mbttt") + in_brackets(match.text("mbseeding"));
    const QString sides = match.text("match_state") == match_played
                              ? played_sides(top, bottom, winner_of_played(match))
                              : top + " v " + bottom;
    return "(" + match.text("eid") + ") " + sides + " " + match.text("nbat") + match.text("matchtime");
}

} // namespace

double chart::hour_line(int hour)
{
    // These lines lie 10 twips further left: hour 7 is at 2820.8, hour 8 at 3125.2 instead of
    // 3135.2.
    const bool stands_left = (hour >= 8 && hour <= 12) || hour >= 23;
    return 620 + hour * hour_width - (stands_left ? 10 : 0);
}

DayChart make_day_chart(Database &db, const QString &day, qint64 eid, const StateFilters &filters)
{
    DayChart chart;
    QHash<qint64, int> band_of_court;
    // The day and the event play no part in this first query, so the bands stay the same whatever
    // is chosen.
    db.each("select distinct cid from schedule where cid<>0 order by cid", {}, [&](const Row &row) {
        const qint64 cid = row.number("cid");
        band_of_court.insert(cid, static_cast<int>(chart.bands.size()));
        chart.bands.push_back(band_of(cid));
    });
    db.each("select * from schedule where matchtime<>'' and cid<>0 and ?1 in ('', scheduledate)"
            " and ?2 in (0, eid) order by sid",
            {day, eid}, [&](const Row &match) {
                if (chart.is_cut)
                    return;
                const QString state = match.text("match_state");
                // Counted before the filter, so hidden states count too.
                chart.counts.add(state);
                if (!filters.show(state))
                    return;
                // The thousandth box still fits; the next match that would be shown sets the flag,
                // and rows after it are neither counted nor drawn.
                chart.is_cut = chart.boxes.size() == most_boxes;
                if (chart.is_cut)
                    return;
                const int band = band_of_court.value(match.number("cid"));
                chart.boxes.push_back({match.number("sid"), match.number("eid"), listed_state_index(state),
                                       place_of(band, match.number("matchtime_int")), tip_of(match)});
            });
    return chart;
}

std::vector<Line> days_with_times(Database &db)
{
    std::vector<Line> days =
        day_lines(db, "sdate in (select scheduledate from schedule where matchtime<>'')");
    // DayChartTab::day() relies on this line being the first.
    if (!days.empty())
        days.insert(days.begin(), {"all days", -1});
    return days;
}

std::vector<Line> events_with_times(Database &db, const QString &day)
{
    std::vector<Line> events =
        db.rows("select eid, eventname from events where eid in (select eid from schedule where"
                " cid not in (0, -2) and matchtime<>'' and ?1 in ('', scheduledate)) order by eid",
                {day}, [](const Row &event) {
                    const qint64 eid = event.number("eid");
                    return Line{event_list_line(eid, event.text("eventname")), eid};
                });
    if (!events.empty())
        events.insert(events.begin(), {"all events", 0});
    return events;
}
