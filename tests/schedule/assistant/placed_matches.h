// A tournament whose matches are written as a test needs them.
#pragma once

#include "core/match_states.h"
#include "schedule/match_lines.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

struct Place {
    QString day = {};
    qint64 cid = 0;
    QString time = {};
};

struct PlacedMatches : testing::Test, TestTournament {
    // A pair is written "A/B". Days are known by their first letters: "sat" is sat12dec26, "sun" sun13dec26.
    void add_match(qint64 sid, const QString &top, const QString &bottom, const Place &place = {},
                   const QString &match_state = match_live, const Fields &others = {})
    {
        const int minutes =
            place.time.isEmpty() ? -1 : place.time.left(2).toInt() * 60 + place.time.right(2).toInt();
        Fields fields = {{"sid", sid},
                         {"match", sid},
                         {"match_state", match_state},
                         {"mtttt", top},
                         {"mtfrn", top},
                         {"p1", top.section('/', 0, 0)},
                         {"p2", top.section('/', 1)},
                         {"mbttt", bottom},
                         {"mbfrn", bottom},
                         {"p3", bottom.section('/', 0, 0)},
                         {"p4", bottom.section('/', 1)},
                         {"scheduledate", day_key(place.day)},
                         {"day_idx", place.day == "sat"   ? 1
                                     : place.day == "sun" ? 2
                                                          : 0},
                         {"cid", place.cid},
                         {"nbat", place.time.isEmpty() ? "" : "at "},
                         {"matchtime", place.time},
                         {"matchtime_int", minutes}};
        fields.insert(fields.end(), others.begin(), others.end());
        db.insert("schedule", fields);
    }

    static QString day_key(const QString &day)
    {
        return day == "sat" ? "sat12dec26" : day == "sun" ? "sun13dec26" : day;
    }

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
