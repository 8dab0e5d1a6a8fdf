// A knock-out draw: who stands on which place of which round, and the scores. Rounds, places and matches
// count from 1. Round 1 has as many places as the draw, each later round half as many; the winner stands on
// the only place of the last one, which is no match.
#pragma once

#include "draw/event_draw.h"
#include "draw/making/first_round.h"
#include "draw/side.h"

struct SheetMatch {
    QString score, long_score;
    MatchPlay play;
};

// A match sends its winner to the place in the next round that has the match's own number.
struct SheetPlace {
    int round, place;
    bool operator==(const SheetPlace &) const = default;

    int match() const { return (place + 1) / 2; }
    Half half() const { return place % 2 == 1 ? Half::Top : Half::Bottom; }
    SheetPlace next() const { return {round + 1, match()}; }
    SheetPlace opponent() const { return {round, half() == Half::Top ? place + 1 : place - 1}; }
    QString text() const { return QString("%1.%2").arg(round).arg(place); } // as match records have it
};

class KnockoutSheet : public EventDraw {
public:
    explicit KnockoutSheet(const std::vector<Side> &first_round); // 2, 4, 8, 16, 32, 64 or 128 sides

    QString drawtype() const override { return "ko"; }
    int drawsize() const override { return places(1); }
    std::vector<MatchPlay> match_plays() const override;
    QStringList names() const override;
    std::vector<Side *> sides() override; // of all rounds
    void create_records(Database &db, const Event &event) const override;

    int rounds() const { return static_cast<int>(matches_.size()); } // with matches
    int winner_round() const { return rounds() + 1; }
    int places(int round) const { return static_cast<int>(sides_[round - 1].size()); }

    Side &side(int round, int place) { return sides_[round - 1][place - 1]; }
    const Side &side(int round, int place) const { return sides_[round - 1][place - 1]; }
    Side &side(SheetPlace at) { return side(at.round, at.place); }
    const Side &side(SheetPlace at) const { return side(at.round, at.place); }

    // Match m of a round is played by the places 2m - 1 and 2m.
    SheetMatch &match(int round, int number) { return matches_[round - 1][number - 1]; }
    const SheetMatch &match(int round, int number) const { return matches_[round - 1][number - 1]; }

    // Where `match_plays` has it, counted from 0.
    int match_index(int round, int number) const { return drawsize() - places(round) + number - 1; }
    SheetPlace top_of_match(int index) const;

    int last_name_number = 0; // given to a display name that had no other way to be unique; 0 after a load

private:
    std::vector<std::vector<Side>> sides_;         // by round, the winner's last
    std::vector<std::vector<SheetMatch>> matches_; // by round
};

enum class MadeBy { Chance, Hand };
MadeDraw new_knockout(const FirstRound &first_round, MadeBy made_by);

// Takes what the match record says; one that names no place of the sheet is left out.
void read_match(KnockoutSheet &sheet, const Row &match);

// As last saved. None: the event has no match records.
std::unique_ptr<KnockoutSheet> load_knockout(Database &db, qint64 eid);

// When and where the matches are played by now, and how far they are. The draw was saved.
void read_plays(Database &db, qint64 eid, KnockoutSheet &sheet);

// Stores edits that the sheet holds already: each names a place whose side, winner or score has changed. The
// winner goes on to the next match. Nothing is stored of a draw that was never saved.
void store_sheet_edits(Database &db, qint64 eid, const KnockoutSheet &sheet,
                       const std::vector<SheetPlace> &edited, bool save_as_you_go);
