// Stored draws as lines of text.
#pragma once

#include "core/config.h"
#include "core/records.h"

#include <QStringList>

struct DrawTextOptions {
    bool with_countries = false;
    bool with_pointers = false; // to the match that the winner plays next
};
DrawTextOptions draw_text_options(const Config &config); // as the director has chosen

// A draw without match records gives the event's name and an empty line.
QStringList draw_text(const Records &records, qint64 eid, const DrawTextOptions &options);
