// Results in the order of play: day by day and court by court.
#pragma once

#include "documents/document.h"
#include "documents/match_texts.h"

struct ResultsLayout {
    ShownDetails shown;
    int blanks_before_score = 1;
};

QStringList days_played(Database &db, const QStringList &days); // those of them that have results

struct CourtResults {
    int matches = 0, courts = 0;
};
CourtResults add_results_of_day(Document &document, Database &db, const Words &words, const QString &day,
                                const ResultsLayout &layout);

// All the days that have results, each under its title, and how many results there are.
void add_results_of_days(Document &document, Database &db, const Words &words, const QStringList &days,
                         const ResultsLayout &layout);
