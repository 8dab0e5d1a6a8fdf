// A match as the director loads it by its id to enter its result.
#pragma once

#include "draw/results/match_result.h"
#include "draw/results/points.h"

struct LoadedMatch {
    qint64 sid = 0;
    bool is_winners_record = false; // no match: it holds the winner of the event
    bool is_singles = false;
    QString details; // in several lines
    // The match's own draw decides: "force draw" makes a knock-out draw of any event.
    bool is_round_robin = false;
    Scoring scoring = Scoring::None;
    Side top, bottom;
    MatchResult result; // as stored
    std::optional<FollowingMatch> following;

    bool can_win(Half half) const;
    bool can_have_result() const;  // with two players
    bool has_fixed_winner() const; // the following match is played
};

std::optional<LoadedMatch> load_match(Database &db, qint64 sid, const Words &words);
