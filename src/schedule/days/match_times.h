// When matches are played.
#pragma once

#include "core/program.h"

#include <QString>
#include <vector>

// Both texts as they are stored: "nb " or "at ", its blank included, and "10:30". Empty: no time.
struct MatchTime {
    QString nbat, matchtime;
    bool operator==(const MatchTime &) const = default;
};

Fields time_fields(const MatchTime &time); // as a match's record holds it

// The first match gets the time, each further one so many minutes more; after "24:00" it stands still. The
// order of play stays as it is, even against the clock. A match that has lost its day gets no time.
// Played matches and byes are passed over.
void set_consecutive_times(Program &program, const std::vector<qint64> &sids, MatchTime time, int minutes);
