// A round robin: every player of a group of 2 to 8 meets every other once. Players and matches count from 1.
#pragma once

#include "draw/event_draw.h"
#include "draw/making/generator.h"
#include "draw/results/points.h"
#include "draw/side.h"

#include <array>
#include <optional>

struct RoundRobinMatch {
    int top = 0, bottom = 0; // the players' numbers
    std::optional<Half> winner;
    std::array<QString, 2> points{"0", "0"}; // as typed, the top side's first
    QString score, long_score;
    MatchPlay play;
};

// Marks, wins and points, as they were when the draw was last saved.
struct Standings {
    struct Place {
        int player;
        double points;
    };
    std::vector<std::vector<bool>> has_beaten; // by player, then by opponent
    std::vector<int> wins;                     // by player
    std::vector<Place> places;                 // the most points first
};

class RoundRobin : public EventDraw {
public:
    // Nothing was played yet. The players have their short names.
    RoundRobin(std::vector<Side> players, Scoring scoring);

    QString drawtype() const override { return "rr"; }
    int drawsize() const override { return static_cast<int>(players_.size()); }
    std::vector<MatchPlay> match_plays() const override;
    QStringList names() const override;
    std::vector<Side *> sides() override;
    void create_records(Database &db, const Event &event) const override;
    bool has_unstored_edits() const override; // points that are no number can't be stored

    Scoring scoring() const { return scoring_; } // None: the event names no scoring that we know
    const Side &player(int number) const { return players_[number - 1]; }
    int matches() const { return static_cast<int>(matches_.size()); }
    RoundRobinMatch &match(int number) { return matches_[number - 1]; }
    const RoundRobinMatch &match(int number) const { return matches_[number - 1]; }
    const Side &side(int match_number, Half half) const;
    QString caption(int match_number, Half half) const; // of a side, with "*" behind the winner

    const Standings &standings() const { return standings_; }
    void count_standings(); // of the matches as they are now

private:
    std::vector<Side> players_;
    std::vector<RoundRobinMatch> matches_;
    Scoring scoring_;
    Standings standings_;
};

// "do draw": all entries but reserves, by name. Stores nothing but their countries, if those are refreshed.
MadeDraw make_round_robin(Database &db, const Event &event, Countries countries);

// A match record of a round robin, of the tournament or of a results file.
struct RoundRobinRow {
    int match, top, bottom; // `match` counts from 1
    Side top_side, bottom_side;
    QString winner, winner_tag, score, long_score; // a results file has the winner's tag alone
    double points1, points2;
    MatchPlay play;
};
RoundRobinRow round_robin_row(const Row &match);
// As it is stored. None: there are no matches, or not those of 2 to 8 players.
std::unique_ptr<RoundRobin> read_round_robin(const Records &records, qint64 eid, Scoring scoring);
// Of what may be incomplete or wrong: rows that name no player or match of the group are left out.
std::unique_ptr<RoundRobin> round_robin_of(int players, const std::vector<RoundRobinRow> &rows,
                                           Scoring scoring);

// As last saved.
std::unique_ptr<RoundRobin> load_round_robin(Database &db, const Event &event);
