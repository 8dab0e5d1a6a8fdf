// Matches as the lists of board and assistant show them. Each window has its own columns; what several of
// them show alike is made here.
#pragma once

#include "core/words.h"
#include "draw/side.h"
#include "platform/line.h"
#include "schedule/listed_states.h"

#include <QSet>
#include <vector>

// All take a row of `schedule`.
QString side_text(const Row &match, Half half); // "Zir Lee(1)^*": seeded, unfinished, the winner
QString availability_text(const Row &match);    // a "." for each player who can't play at all times

// What a clicked line tells: "(r2,round of 16,ds=32),mid=1041,position=-5,Zir Lee vs Bo Kim".
enum class Position { Left, Told };
QString match_details(const Row &match, const Words &words, Position position);
QString round_and_id(const Row &match, const Words &words); // "(r2,round of 16,ds=32),mid=1041,"

struct CountedMatch {
    qint64 sid = 0;
    QString match_state;
};
StateCounts count_states(const std::vector<CountedMatch> &matches);

struct ListedMatches {
    std::vector<Line> lines;
    std::vector<CountedMatch> counted; // all matches read, whether shown or not
};
// Each match a line, made by `line`. The condition ends in the order.
ListedMatches list_matches(Database &db, const QString &condition, const Values &values,
                           const StateFilters &filters, QString (*line)(const Row &match));

QSet<qint64> stored_matches(Database &db);
QSet<qint64> seeded_matches(Database &db);                                  // those with a seeded side
QSet<qint64> played_matches(Database &db, const std::vector<qint64> &sids); // of these
