// What the tournament overview shows: the lines of its four lists and its status text.
#pragma once

#include "core/program.h"
#include "platform/line.h"

#include <vector>

std::vector<Line> player_lines(Database &db); // by first name; the id is the player's
std::vector<Line> event_lines(Database &db);  // drawn events end in "*"; the id is the event's

// The event's entries, then the doubles requests that wait for a pair.
std::vector<Line> entry_lines(Database &db, qint64 eid);

// The events that the player is entered in, alone, in a pair or by a doubles request.
std::vector<Line> player_event_lines(Database &db, qint64 pid);

// Default account and server, names and sizes of the three open databases.
QString status_text(const Program &program);
