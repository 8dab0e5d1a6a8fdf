// Where the draw of a picture is stored: in the tournament, or among the results files that were opened.
#pragma once

#include "draw/event_draw.h"

struct PictureSource {
    Database &db;
    qint64 eid;
    QString match_table = "schedule"; // or one of the browse database
    QString results_file = {};        // in a table of many results files: the one that has the event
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
    const bool is_one_of_many = !source.results_file.isEmpty();
    Values values{source.eid};
    if (is_one_of_many)
        values.push_back(source.results_file);
    source.db.each("select " + match_columns(source.match_table) + " from " + source.match_table +
                       " where eid=?" + (is_one_of_many ? " and fn=?" : "") + " order by sid",
                   values, visit);
}
