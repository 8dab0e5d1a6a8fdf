/*
 * Finds a match's state in listed_states, whose positions also index the filters and the counts. A
 * state not found gets -1: it follows the filter for byes and is left out of the counts and their
 * total.
 */
#include "schedule/listed_states.h"

#include <algorithm>

int listed_state_index(const QString &match_state)
{
    const auto found = std::find_if(listed_states.begin(), listed_states.end(),
                                    [&](const ListedState &listed) { return match_state == listed.state; });
    return found == listed_states.end() ? -1 : static_cast<int>(found - listed_states.begin());
}

bool StateFilters::show(const QString &match_state) const
{
    const int index = listed_state_index(match_state);
    return index < 0 ? byes_shown : shown[index];
}

void StateCounts::add(const QString &match_state)
{
    const int index = listed_state_index(match_state);
    if (index < 0)
        return;
    ++of_state[index];
    ++total;
}
