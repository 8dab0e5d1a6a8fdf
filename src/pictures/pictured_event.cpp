/*
 * Collects an event's own data from its row and the draw from its match record with the lowest
 * sid. One condition made by of_event serves both queries, and its values are bound each time.
 */
#include "pictures/pictured_event.h"

PicturedEvent read_pictured_event(const Records &records, qint64 eid, const QString &tournament_name)
{
    const Conditions of_event = records.of_event(eid);
    const auto from = [&](const char *table) {
        return " from " + records.table(table) + " where " + of_event.all();
    };
    auto event = records.db.row("select *" + from("events"), of_event.values, [&](const Row &row) {
        PicturedEvent read;
        read.event_name = row.text("eventname");
        read.tournament_name = records.is_tournament() ? tournament_name : row.text("tn");
        read.timestamp_text = row.text("timestamp_text");
        read.pts = row.number("pts");
        return read;
    });
    // Without an event row the match records are not read, and the answer has empty texts and
    // zeros.
    if (!event)
        return {};
    // The records say what was drawn; the event may be configured for another draw since.
    records.db.each("select drawtype, ds" + from("schedule") + " order by sid limit 1", of_event.values,
                    [&](const Row &match) {
                        // With no match record this is not reached, so drawtype stays empty, which
                        // the caller can test.
                        event->drawtype = match.text("drawtype");
                        event->drawsize = static_cast<int>(match.number("ds"));
                    });
    return *event;
}
