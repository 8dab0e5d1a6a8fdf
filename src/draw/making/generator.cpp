/*
 * Makes a first round by chance. draw_first_round() counts entries, wildcards and qualifiers,
 * refuses none or too many, and passes the rest to place_by_chance() with the pattern for their
 * number. There `Draw` places the seeds and their byes, then one entrant in each pair still empty,
 * then everything left. Through all three steps the waiting entrants and the byes left add up to
 * the open positions, which is why the last step comes out even.
 */
#include "draw/making/generator.h"

#include "core/names.h"
#include "core/numbers.h"
#include "draw/making/countries.h"
#include "draw/making/display_names.h"
#include "platform/random.h"

#include <algorithm>
#include <deque>

namespace {

constexpr qint64 most_places = 128;

struct Places {
    qint64 entries = 0, wildcards = 0, qualifiers = 0;
    qint64 all() const { return entries + wildcards + qualifiers; }
};

// Uses the same conditions as entries_to_draw(). The draw size is chosen by this count, so if the
// two differed, the entries might not fit.
Places count_places(Database &db, qint64 eid)
{
    return {
        db.number("select count(*) from evententries where eid=? and reserve=0 and " + can_be_drawn, {eid}),
        db.number("select wildcards from events where eid=?", {eid}),
        db.number("select qualifiers from events where eid=?", {eid})};
}

// Seeds are numbered anew in their order: one who has left the event leaves no gap.
std::vector<DrawEntry> entries_to_draw(Database &db, qint64 eid)
{
    qint64 seeds = 0;
    // The numbering depends on this order. Entries with seeding 0 come first and leave the counter
    // alone; after them seedings 1, 3 and 4 become 1, 2 and 3.
    return db.rows("select * from evententries where eid=? and reserve=0 and " + can_be_drawn +
                       " order by seeding, ent_idx",
                   {eid}, [&](const Row &entry) {
                       return DrawEntry{side_of_entry(entry), entry.number("seeding") > 0 ? ++seeds : 0};
                   });
}

template <class List>
void shuffle(List &list)
{
    // A Fisher-Yates shuffle: each round picks one of the first `left` items, possibly the last of
    // them, and moves it to their end. A list of one or none is left alone.
    for (int left = static_cast<int>(list.size()); left > 1; --left)
        std::swap(list[static_cast<size_t>(left - 1)], list[static_cast<size_t>(random_below(left))]);
}

// Fills the positions of a first round in three steps.
class Draw {
public:
    Draw(const std::vector<DrawEntry> &entries, qint64 wildcards, qint64 qualifiers, size_t drawsize)
        : entrants_(entries.begin(), entries.end()), sides_(drawsize)
    {
        // Shuffled before the placeholders are added, so that these stay behind all the entries in
        // the queue.
        shuffle(entrants_);
        entrants_.insert(entrants_.end(), static_cast<size_t>(wildcards),
                         {side_of_placeholder(Placeholder::Wildcard)});
        entrants_.insert(entrants_.end(), static_cast<size_t>(qualifiers),
                         {side_of_placeholder(Placeholder::Qualifier)});
        // 11 entrants on 16 positions leave 5 byes. The subtraction is unsigned, so the draw size
        // must not be smaller than the number of entrants.
        byes_ = sides_.size() - entrants_.size();
    }

    // A seed without an entry is passed over, as is one whose place has gone to the bye of another.
    void place_seeds(const Seeds &pattern)
    {
        std::vector<std::pair<qint64, size_t>> seeds; // with their positions, counted from 0
        for (size_t position = 0; position < pattern.size(); ++position)
            if (pattern[position] != 0)
                seeds.emplace_back(pattern[position], position);
        // Sorting by seed number gives the byes to the best seeds first: with 2 byes, seeds 1 and
        // 2 get them and seed 3 meets an opponent.
        std::ranges::sort(seeds);
        for (const auto &[seed, position] : seeds) {
            const auto entrant = std::ranges::find(entrants_, seed, &DrawEntry::seed);
            if (entrant == entrants_.end() || !sides_[position].is_open())
                continue;
            sides_[position] = entrant->side;
            sides_[position].seeding = QString::number(seed);
            entrants_.erase(entrant);
            // Flipping the lowest bit gives the other position of the pair: 6 and 7 lead to each
            // other.
            Side &opponent = sides_[position ^ 1];
            if (byes_ > 0 && opponent.is_open()) {
                opponent = side_of_placeholder(Placeholder::Bye);
                --byes_;
            }
        }
    }

    // With somebody in every pair, no two byes can meet. Entries come before wildcards and qualifiers.
    void place_one_in_each_free_pair()
    {
        // There are enough entrants for this when the draw is the smallest that holds them: 5 need
        // 8 positions, which make only 4 pairs.
        for (size_t top = 0; top < sides_.size() && !entrants_.empty(); top += 2)
            if (sides_[top].is_open() && sides_[top + 1].is_open()) {
                sides_[top] = entrants_.front().side;
                entrants_.pop_front();
            }
    }

    void place_the_others()
    {
        // Pointers into `sides_` stay valid because its size doesn't change here. Shuffling them
        // decides where the byes fall, which are dealt first, and where each remaining entrant
        // goes.
        std::vector<Side *> free;
        for (Side &side : sides_)
            if (side.is_open())
                free.push_back(&side);
        shuffle(free);
        for (Side *side : free) {
            if (byes_ > 0) {
                *side = side_of_placeholder(Placeholder::Bye);
                --byes_;
                continue;
            }
            *side = entrants_.front().side;
            // Needs no check for an empty queue: once the byes are used up, one entrant is left
            // for each free position.
            entrants_.pop_front();
        }
    }

    const std::vector<Side> &sides() const { return sides_; }

private:
    std::deque<DrawEntry> entrants_; // not placed yet
    std::vector<Side> sides_;
    size_t byes_; // likewise
};

} // namespace

std::vector<Side> place_by_chance(const std::vector<DrawEntry> &entries, qint64 wildcards, qint64 qualifiers,
                                  const Seeds &pattern)
{
    Draw draw(entries, wildcards, qualifiers, pattern.size());
    draw.place_seeds(pattern);
    draw.place_one_in_each_free_pair();
    draw.place_the_others();
    return draw.sides();
}

FirstRound draw_first_round(Database &db, Database &init_db, qint64 eid, Countries countries)
{
    FirstRound round;
    const Places places = count_places(db, eid);
    if (places.all() == 0)
        round.refusal = "no players";
    if (places.all() > most_places)
        round.refusal = QString("max 128 players, you have %1,edit in draw config").arg(places.all());
    if (!round.refusal.isEmpty())
        return round;
    // Comes after the refusals, so that a refused draw stores nothing, and before the entries are
    // read, so that their sides carry the new countries.
    if (countries == Countries::Refreshed)
        pull_ar_countries(db, eid);

    round.sides = place_by_chance(entries_to_draw(db, eid), places.wildcards, places.qualifiers,
                                  default_seeds(init_db, drawsize_for(places.all())));
    round.last_name_number = name_knockout(round.sides, entry_names(db, eid));
    return round;
}
