/*
 * Holds a hand-made first round in memory as positions and waiting entries, and moves entries
 * between the two. Reading fills the positions first, because the waiting are those drawable
 * entries whose `ent_idx` stands on none of them. Edits change only the memory; saving replaces
 * all the event's rows at once.
 */
#include "draw/making/force_draw_config.h"

#include "core/names.h"
#include "core/numbers.h"
#include "events/event_rules.h"

#include <algorithm>

namespace {

ForcedEntry entry_of_row(const Row &row)
{
    return {row.number("ent_idx"), row.text("player"), row.text("country"), row.text("ar"), row.text("psex")};
}

ForcedPosition position_of_row(const Row &row)
{
    ForcedPosition position{to_long_or_zero(row.text("seed")), {}};
    const Placeholder kind = placeholder_kind(row.text("player"));
    if (kind != Placeholder::Bye && kind != Placeholder::Empty)
        position.entry = entry_of_row(row);
    return position;
}

} // namespace

qint64 ForceDrawConfig::placed() const
{
    return std::ranges::count_if(positions,
                                 [](const ForcedPosition &position) { return position.entry.has_value(); });
}

void ForceDrawConfig::place(int entry, int position)
{
    ForcedEntry &placed = waiting.at(static_cast<size_t>(entry));
    std::optional<ForcedEntry> &place = positions.at(static_cast<size_t>(position)).entry;
    // An entry still in the event trades places with the new one, so the waiting list keeps its
    // length. One with `ent_idx` 0 has left the event: it is overwritten and doesn't go back to
    // the waiting.
    if (place && place->ent_idx != 0)
        return std::swap(placed, *place);
    // `placed` refers into `waiting`, so it has to be copied before the erase.
    place = placed;
    waiting.erase(waiting.begin() + entry);
}

void ForceDrawConfig::clear(int position)
{
    // Only the entry goes; the position keeps its seed and becomes a bye. Whoever stood there
    // joins the end of the waiting, unless they have left the event.
    const auto former = std::exchange(positions.at(static_cast<size_t>(position)).entry, {});
    if (former && former->ent_idx != 0)
        waiting.push_back(*former);
}

void ForceDrawConfig::place_in_order()
{
    // With 8 positions and 5 waiting the first 5 positions are filled; with 10 waiting, 2 remain.
    // Positions are overwritten unseen, so call this only while all are byes, or those placed
    // would vanish from both lists.
    const size_t count = std::min(positions.size(), waiting.size());
    for (size_t k = 0; k < count; ++k)
        positions[k].entry = waiting[k];
    waiting.erase(waiting.begin(), waiting.begin() + static_cast<std::ptrdiff_t>(count));
}

ForceDrawConfig read_force_draw_config(Database &db, qint64 eid)
{
    ForceDrawConfig config;
    config.eid = eid;
    // The table keeps no `ent_idx`, so it is looked up by name: the lowest if several entries
    // match, 0 if none does.
    config.positions = db.rows("select force_draw.*, coalesce((select min(ent_idx) from evententries where "
                               "evententries.eid=force_draw.eid and "
                               "trim(evententries.player)=trim(force_draw.player) collate vmtext and " +
                                   can_be_drawn +
                                   "), 0) as ent_idx "
                                   "from force_draw where eid=? order by pos, rowid",
                               {eid}, position_of_row);
    list_waiting(db, config, EntryOrder::ByName);
    return config;
}

void list_waiting(Database &db, ForceDrawConfig &config, EntryOrder order)
{
    config.waiting = db.rows("select * from evententries where eid=? and " + can_be_drawn + " order by " +
                                 (order == EntryOrder::ByName ? "player, ent_idx" : "ent_idx"),
                             {config.eid}, entry_of_row);
    // Goes by `ent_idx` and not by name, so the namesake of a placed entry keeps waiting.
    std::erase_if(config.waiting, [&](const ForcedEntry &entry) {
        return std::ranges::any_of(config.positions, [&](const ForcedPosition &position) {
            return position.entry && position.entry->ent_idx == entry.ent_idx;
        });
    });
}

void lay_out_byes(Database &db, ForceDrawConfig &config, const Seeds &seeds)
{
    config.positions.clear();
    for (const qint64 seed : seeds)
        config.positions.push_back({seed, {}});
    // Read again after the positions are emptied, so that everybody who stood on one is waiting
    // once more.
    list_waiting(db, config, EntryOrder::ByName);
}

void save_force_draw_config(Database &db, const ForceDrawConfig &config, PositionSeeds seeds)
{
    // One transaction, so that the old rows don't go without the new ones taking their place.
    db.transaction([&] {
        db.run("delete from force_draw where eid=?", {config.eid});
        qint64 pos = 0;
        for (const auto &[seed, entry] : config.positions) {
            const bool has_seed = seed != 0 && seeds == PositionSeeds::Stored;
            // Byes get a row too: the number of rows is the draw size when the configuration is
            // read back or drawn.
            const ForcedEntry stored = entry.value_or(ForcedEntry{0, "bye", {}, {}, {}});
            db.run("insert into force_draw (eid, pos, seed, player, country, psex, ar) "
                   "values (?, ?, ?, ?, ?, ?, ?)",
                   {config.eid, ++pos, has_seed ? QString::number(seed) : "", stored.name, stored.country,
                    stored.sex, stored.availability});
        }
    });
}
