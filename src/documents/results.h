// The played matches of the tournament: by event, by day or by round, or in the order of play.
#pragma once

#include "documents/document.h"
#include "documents/match_texts.h"

#include <QStringList>

enum class ResultsStyle { ByEvent, BySchedule, ByDay, ByRound };
const QStringList &results_styles(); // their titles, in the same order

// An empty day stands for the matches without one. With no day at all every played match is listed, but none
// by schedule.
Document results(Database &db, const Words &words, ResultsStyle style, const QStringList &days,
                 const ShownDetails &shown);
Conditions matches_of_results(ResultsStyle style, const QStringList &days); // among which it looks for them

// Ends a page of results that looks complete while group matches are missing: "7 matches have points but no
// winner". Those marked as unfinished are known to be missing.
void add_undecided(Document &results, Database &db, const Words &words, Conditions matches);
