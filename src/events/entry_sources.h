// From where names are taken to be added to an event: another event's entries, players by the draws they play
// in.
#pragma once

#include "events/event_rules.h"
#include "platform/line.h"
#include "players/player_query.h"

// Which of an event's entries.
struct EntryCriterion {
    enum Kind { Entered, Reserves, InDraw, Seeds, Qualifiers, Wildcards, LostFirstRound, InRound };

    Kind kind = Entered;
    QString text;
    qint64 rid = 0; // of the round
};

// A draw offers more than a list of entries does.
std::vector<EntryCriterion> entry_criteria(Database &db, const Event &event);

// The names, best first, have their points behind them: "Ann Lee(4.5)".
bool is_standing(const Event &event, const EntryCriterion &criterion);
std::vector<Line> entries_of_event(Database &db, const Event &event, const EntryCriterion &criterion);

// Each pair gives its two players; any other name stays.
QStringList split_pairs(const QStringList &names);

// "all players", and those in, or not in, a draw of some kind.
QStringList player_set_names();
std::vector<Line> players_of_set(Database &db, int set, const PlayerTraits &traits);
