// A tournament whose matches are written as a test needs them.
#pragma once

#include "schedule/match_lines.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

// Gives the schedule assistant's tests an empty tournament to fill, and reduces listed lines to
// their ids or texts so that results compare in one expression. Tests that need rows for the two
// days call add_days themselves; Saturday's ind there is +?.
struct PlacedMatches : testing::Test, TestTournament {
    void add_days()
    {
        db.run("insert into scheduledays (idx, sdate, ind) values (1, 'sat12dec26', '+?'), (2, 'sun13dec26', "
               "'')");
    }
};

inline std::vector<qint64> ids(const std::vector<Line> &lines)
{
    std::vector<qint64> all;
    for (const Line &line : lines)
        all.push_back(line.id);
    return all;
}

inline QStringList texts(const std::vector<Line> &lines)
{
    QStringList all;
    for (const Line &line : lines)
        all << line.text;
    return all;
}

constexpr StateFilters every_state = {.shown = {true, true, true, true}};
using Sids = std::vector<qint64>;
