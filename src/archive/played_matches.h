// Matches of results files that were played, other than byes, and how a line tells of them.
#pragma once

#include "core/match_states.h"
#include "core/records.h"
#include "documents/result_lines.h"

#include <functional>

inline const QString has_result = "(mwtag<>'' or " + is_level + ")"; // byes, too

void each_played(const Records &records, const Conditions &wanted, const QString &order,
                 const std::function<void(const Row &match)> &visit);

ResultTexts full_result(const Row &match);                       // with all that is known
QString result_of_player(const Row &match, const QString &name); // himself first
