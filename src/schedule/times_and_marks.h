// What the director tells of a match that has its place: when it is played, and that it was left unfinished.
#pragma once

#include "schedule/days/match_times.h"

#include <optional>

// An empty time clears theirs. A match without a day gets none. Returns the matches changed.
std::vector<qint64> set_match_times(Program &program, const std::vector<qint64> &sids, const MatchTime &time);
std::optional<MatchTime> match_time(Database &db, qint64 sid); // none: the match is gone

// Of live matches, or of unfinished ones; others stay as they are. A match of a group with level points
// counts as played, unless it is marked as unfinished, which takes no other match beside it. Returns the
// matches changed.
std::vector<qint64> mark_live_unf(Program &program, const std::vector<qint64> &sids);
std::vector<qint64> mark_unf_live(Program &program, const std::vector<qint64> &sids);
