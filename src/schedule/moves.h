// Moves matches between the courts of the days, the clipboard and the unscheduled matches. A draw's "winner"
// row is no match and stays where it is. Each move is one transaction and leaves the days numbered.
#pragma once

#include "core/program.h"
#include "schedule/days/courts_of_day.h"

struct Moved {
    std::vector<qint64> sids; // in the order given: so they follow each other on the court
    int ignored = 0;          // matches that are gone, or whose court the new day doesn't have
};

// Behind the matches that the court has. Times stay.
Moved move_to_court(Program &program, const std::vector<qint64> &sids, const DayCourt &to);
// The same, but each match keeps its court.
Moved move_to_day(Program &program, const std::vector<qint64> &sids, const QString &day);

// The ways off the courts. Day and live number always go.
struct Removal {
    enum class Number { Zero, Kept, Next };

    qint64 cid = 0; // or the clipboard
    bool clears_time = true;
    Number number = Number::Next; // on the clipboard: the order in which matches were put there
    bool marks_draw = true;       // even when the match had no day
};
Moved remove_from_day(Program &program, const std::vector<qint64> &sids, const Removal &removal);

qint64 highest_matchnumber(Database &db); // new matches on a court are numbered on from there
