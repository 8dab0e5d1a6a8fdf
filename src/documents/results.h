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
