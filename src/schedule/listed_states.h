// The four states in which lists of matches count and filter their matches. A bye is in none of them.
#pragma once

#include "core/match_states.h"

#include <QString>
#include <array>

struct ListedState {
    const char *state; // as `schedule.match_state` holds it
    const char *word;  // as settings, controls and columns name it: "schedule.unf_top", "unf_cnt"
    const char *mark;  // behind the days and courts that have such matches
};
constexpr std::array<ListedState, 4> listed_states = {{
    {match_open, "empty", "+"},
    {match_live, "live", "?"},
    {match_unfinished, "unf", "^"},
    {match_played, "dead", "¿"},
}};
int listed_state_index(const QString &match_state); // -1: a bye

struct StateFilters {
    std::array<bool, listed_states.size()> shown = {};
    bool byes_shown = false;

    bool show(const QString &match_state) const;
};

struct StateCounts {
    std::array<int, listed_states.size()> of_state = {};
    int total = 0; // without byes

    void add(const QString &match_state);
    bool operator==(const StateCounts &) const = default;
};
