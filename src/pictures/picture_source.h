// Where the draw of a picture is stored: in the tournament, or among the results files that were opened.
#pragma once

#include "draw/event_draw.h"

struct PictureSource {
    Database &db;
    qint64 eid;
    QString match_table = "schedule"; // or one of the browse database
    QString results_file = {};        // in a table of many results files: the one that has the event

    QString where() const { return results_file.isEmpty() ? " where eid=?" : " where eid=? and fn=?"; }
    Values values() const { return results_file.isEmpty() ? Values{eid} : Values{eid, results_file}; }
};

// What a picture says of the event itself.
struct PicturedEvent {
    QString event_name, tournament_name, timestamp_text;
    QString drawtype; // none: there are no match records
    int drawsize = 0;
    qint64 pts = 0;
};
PicturedEvent read_pictured_event(const PictureSource &source);

template <class Visit>
void each_match(const PictureSource &source, Visit visit)
{
    source.db.each("select " + match_columns(Records(source.db, source.match_table.chopped(8))) + " from " +
                       source.match_table + source.where() + " order by sid",
                   source.values(), visit);
}
