// Which matches the assistant lists, and in what order: those that its selectors choose, those that a name
// plays in, or those of one player.
#pragma once

#include "core/words.h"
#include "draw/match_rows.h"
#include "schedule/match_lines.h"

#include <QStringList>

enum class MatchOrder { Event, Day, Court, Match, Round, Top, Bottom, DayAndTime, Time };
QStringList match_orders(const Words &words); // as the director chooses among them, in the same order

struct Ordering {
    MatchOrder by = MatchOrder::Event;
    bool descending = false; // the first key alone, of day and time both
};

struct MatchChoice {
    qint64 eid = 0;        // 0: all events
    QString drawtype = {}; // empty: every kind
    bool placed = false;
    QString day = {}; // of the placed ones; empty: all days
    qint64 cid = 0;   // likewise; 0: all courts
    bool unscheduled = false, clipboard = false;
    Ordering ordering = {};
};
ListedMatches chosen_matches(Database &db, const MatchChoice &choice, const StateFilters &filters);

// Takes no notice of anything but the filters. Finds the "winner" rows of the draws, too.
ListedMatches matches_with_name(Database &db, const QString &name, NameSearch search,
                                const StateFilters &filters);

ListedMatches matches_of_player(Database &db, const QString &player, const Ordering &ordering,
                                const StateFilters &filters);

// What the selectors offer. All events and all courts have the id 0.
std::vector<Line> event_choices(Database &db);
std::vector<Line> court_choices(Database &db, const Words &words, const QString &day); // empty: all days
