// What a picture says of the event itself.
#pragma once

#include "draw/event_draw.h"

struct PicturedEvent {
    QString event_name, tournament_name, timestamp_text;
    QString drawtype; // none: there are no match records
    int drawsize = 0;
    qint64 pts = 0;
};
// A results file names its own tournament; the open one's name is given.
PicturedEvent read_pictured_event(const Records &records, qint64 eid, const QString &tournament_name);
