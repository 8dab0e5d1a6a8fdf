// What the board's lists hold: the unscheduled matches, those on the clipboard, and those of a day's court;
// and the events to choose from.
#pragma once

#include "schedule/days/courts_of_day.h"
#include "schedule/match_lines.h"

std::vector<Line> board_events(Database &db); // "all events" with the id 0, then "(3) ladies singles"
// The day clipboard counts as a court, first available and to be confirmed don't.
int count_courts(const std::vector<Line> &court_lines);

// `eid` 0: of all events.
ListedMatches unscheduled_matches(Database &db, qint64 eid, const StateFilters &filters);
ListedMatches clipboard_matches(Database &db, qint64 eid, const StateFilters &filters);
ListedMatches clipboard_as_added(Database &db, const StateFilters &filters); // of all events
// With a filter off, the court's byes are listed.
ListedMatches court_matches(Database &db, const DayCourt &court, StateFilters filters);

// The three lists as places. Both of the upper ones have no day.
extern const DayCourt unscheduled_place, clipboard_place;

// New lines for those of these matches that stand there, whatever the filters, in the order given. What a
// list has and this doesn't return has left it.
std::vector<Line> lines_at(Database &db, const DayCourt &place, const std::vector<qint64> &sids);

// What a clicked line of the list tells. None: the match is gone.
std::optional<QString> listed_match_details(Database &db, const Words &words, const DayCourt &place,
                                            qint64 sid);

// All of them, also those that the list doesn't show, in the order in which they are placed.
std::vector<qint64> whole_clipboard(Database &db);
