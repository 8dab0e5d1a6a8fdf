#include "pictures/picture_source.h"

#include "core/program.h"

PicturedEvent read_pictured_event(const PictureSource &source)
{
    const bool is_tournament = source.match_table == "schedule";
    const bool is_one_of_many = !source.results_file.isEmpty();
    Values values{source.eid};
    if (is_one_of_many)
        values.push_back(source.results_file);
    const QString where = QString(" where eid=?") + (is_one_of_many ? " and fn=?" : "");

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
    auto event = source.db.row("select * from " + event_table + where, values, read_event);
    if (!event)
        return {};
    // The records say what was drawn; the event may be configured for another draw since.
    source.db.each("select drawtype, ds from " + source.match_table + where + " order by sid limit 1", values,
                   [&](const Row &match) {
                       event->drawtype = match.text("drawtype");
                       event->drawsize = static_cast<int>(match.number("ds"));
                   });
    return *event;
}
