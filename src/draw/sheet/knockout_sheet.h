// A knock-out draw: who stands on which place of which round, and the scores. Rounds, places and matches
// count from 1. Round 1 has as many places as the draw, each later round half as many; the winner stands on
// the only place of the last one, which is no match.
#pragma once

#include "draw/event_draw.h"
#include "draw/side.h"

struct SheetMatch {
    QString score, long_score;
    MatchPlay play;
};

class KnockoutSheet : public EventDraw {
public:
    explicit KnockoutSheet(const std::vector<Side> &first_round); // 2, 4, 8, 16, 32, 64 or 128 sides

    QString drawtype() const override { return "ko"; }
    int drawsize() const override { return places(1); }
    std::vector<MatchPlay> match_plays() const override;
    void create_records(Database &db, const Event &event) const override;

    int rounds() const { return static_cast<int>(matches_.size()); } // with matches
    int winner_round() const { return rounds() + 1; }
    int places(int round) const { return static_cast<int>(sides_[round - 1].size()); }

    Side &side(int round, int place) { return sides_[round - 1][place - 1]; }
    const Side &side(int round, int place) const { return sides_[round - 1][place - 1]; }

    // Match m of a round is played by the places 2m - 1 and 2m; its winner takes place m of the next round.
    SheetMatch &match(int round, int number) { return matches_[round - 1][number - 1]; }
    const SheetMatch &match(int round, int number) const { return matches_[round - 1][number - 1]; }
    static int match_of_place(int place) { return (place + 1) / 2; }

    int last_name_number = 0; // given to a display name that had no other way to be unique; 0 after a load

private:
    std::vector<std::vector<Side>> sides_;         // by round, the winner's last
    std::vector<std::vector<SheetMatch>> matches_; // by round
};
