/*
 * Reads what a picture says of an event with two queries: the event's row gives names, time and
 * pts, then the match record with the lowest sid gives the draw. The source's where() and values()
 * serve both, so placeholders and bound values stay in step.
 */
#include "pictures/picture_source.h"

#include "core/program.h"

PicturedEvent read_pictured_event(const PictureSource &source)
{
    const bool is_tournament = source.match_table == "schedule";
    // The event table is named after the match table: "old_schedule", for instance, would lead to
    // "old_events".
    const QString event_table =
        is_tournament ? "events" : QString(source.match_table).replace("schedule", "events");
    const auto read_event = [&](const Row &row) {
        PicturedEvent event;
        event.event_name = row.text("eventname");
        event.tournament_name = is_tournament ? program().tournament_name : row.text("tn");
        event.timestamp_text = row.text("timestamp_text");
        event.pts = row.number("pts");
        return event;
    };
    auto event = source.db.row("select * from " + event_table + source.where(), source.values(), read_event);
    if (!event)
        return {};
    // The records say what was drawn; the event may be configured for another draw since.
    source.db.each("select drawtype, ds from " + source.match_table + source.where() +
                       " order by sid limit 1",
                   source.values(), [&](const Row &match) {
                       // Runs at most once; without match records drawtype stays empty and
                       // drawsize 0.
                       event->drawtype = match.text("drawtype");
                       event->drawsize = static_cast<int>(match.number("ds"));
                   });
    return *event;
}
