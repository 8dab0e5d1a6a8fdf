// A match as a line of the assistant's lists.
#pragma once

#include "core/words.h"
#include "platform/line.h"
#include "schedule/match_lines.h"

#include <optional>

// Both take a row of `schedule`: "sat12dec26", court, match, event, round, both sides, time, availability,
// score and details, with a TAB between them.
QString match_line(const Row &match);
QString players_match_line(const Row &match); // among the matches of one player: without the long score

// New lines of those of these matches that are still there, in the order given.
std::vector<Line> lines_anew(Database &db, const std::vector<qint64> &sids,
                             QString (*line)(const Row &match));

std::optional<QString> told_details(Database &db, const Words &words, qint64 sid); // none: it is gone
