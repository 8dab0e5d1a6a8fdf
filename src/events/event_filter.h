// Which events a list shows, and in what order: the filter as its six choices, as stored text, as lines to
// read, and as the events that pass it.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <QStringList>
#include <vector>

// Each field is the text of the choice in the filter's dialog; "*" is any.
struct EventFilter {
    QString singdobs, sex, type, draw, entries;
    QString order;
};

// The text has each field followed by "^"; an unfinished or missing one is empty.
EventFilter parse_event_filter(const QString &text);
QString event_filter_text(const EventFilter &filter);
QStringList event_filter_lines(const QString &text);

// The filter that every event passes.
inline const QString every_event = "*^*^*^*^*^event number^";

enum class DrawnMark { Hidden, Shown }; // "*" behind the names of drawn events

// An empty text lists the events without entries.
std::vector<Line> filtered_events(Database &db, const QString &text, DrawnMark mark);
