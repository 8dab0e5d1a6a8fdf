/*
 * Loads what a draw is made from into a DrawSetup, changes it in memory and writes it back.
 * read_draw_setup splits the entries into seeds, players and reserves; moves and swaps then work
 * on these lists alone until save_draw_setup stores them, while remove_entries deletes from the
 * database at once. The order of the seeds is their ranking, and players and reserves stay sorted
 * by name, which move_entries relies on to find a place. save_draw_setup checks nothing itself, so
 * refuse_draw_setup is to be asked first.
 */
#include "draw/making/draw_config_rules.h"

#include "core/numbers.h"
#include "events/event_rules.h"
#include "platform/collation.h"

#include <algorithm>

namespace {

bool is_before(const ConfiguredEntry &a, const ConfiguredEntry &b)
{
    return compare_text(a.name, b.name) < 0;
}

void number_seeds(ConfiguredEntries &seeds)
{
    qint64 seeding = 0;
    for (ConfiguredEntry &seed : seeds)
        seed.seeding = ++seeding;
}

// Reserves are left out, and so are seeds and players whose counts flag is false.
qint64 entries_drawn(const DrawSetup &setup)
{
    return std::ranges::count_if(setup.seeds, &ConfiguredEntry::counts) +
           std::ranges::count_if(setup.players, &ConfiguredEntry::counts);
}

} // namespace

DrawSetup read_draw_setup(Database &db, qint64 eid)
{
    DrawSetup setup;
    setup.eid = eid;
    db.each("select drawtype, pts, wildcards, qualifiers from events where eid=?", {eid},
            [&](const Row &event) {
                setup.drawtype = event.text("drawtype");
                setup.pts = setup.drawtype == "rr" ? event.number("pts") : 0;
                setup.wildcards = event.number("wildcards");
                setup.qualifiers = event.number("qualifiers");
            });
    // An entry from elsewhere may be a seed and a reserve at once: it stands in both lists.
    db.each("select ent_idx, player, seeding, reserve, " + can_be_drawn +
                " as counts from evententries where eid=? order by seeding, ent_idx",
            {eid}, [&](const Row &row) {
                const ConfiguredEntry entry{row.number("ent_idx"), row.text("player"), row.number("seeding"),
                                            row.flag("counts")};
                if (entry.seeding > 0)
                    setup.seeds.push_back(entry);
                if (row.flag("reserve"))
                    setup.reserves.push_back(entry);
                else if (entry.seeding == 0)
                    setup.players.push_back(entry);
            });
    // Stable, so players of one name stay in the order of ent_idx that the query gave.
    std::ranges::stable_sort(setup.players, is_before);
    std::ranges::stable_sort(setup.reserves, is_before);
    return setup;
}

void move_entries(DrawSetup &setup, EntryGroup from, EntryGroup to, const std::vector<int> &lines)
{
    ConfiguredEntries &source = setup.*from, &target = setup.*to;
    // Copies first and erases afterwards, as the line numbers are those of the source before the
    // move. from and to must be different groups: an insertion into the source would shift its
    // lines and could leave entry dangling.
    for (const int line : lines) {
        const ConfiguredEntry &entry = source.at(static_cast<size_t>(line));
        const auto place =
            to == &DrawSetup::seeds ? target.end() : std::ranges::upper_bound(target, entry, is_before);
        target.insert(place, entry);
    }
    // From the last line back, so the lines still to be erased keep their numbers: of 1 and 3, 3
    // goes first and 1 still means the same entry.
    for (auto line = lines.rbegin(); line != lines.rend(); ++line)
        source.erase(source.begin() + *line);
    if (from == &DrawSetup::seeds || to == &DrawSetup::seeds)
        number_seeds(setup.seeds);
}

void swap_seeds(DrawSetup &setup, int line, int other)
{
    ConfiguredEntry &one = setup.seeds.at(static_cast<size_t>(line));
    ConfiguredEntry &two = setup.seeds.at(static_cast<size_t>(other));
    std::swap(one, two);
    one.seeding = line + 1;
    two.seeding = other + 1;
}

QString drawsize_text(const DrawSetup &setup)
{
    if (setup.drawtype == "rr")
        return QString::number(entries_drawn(setup));
    const int drawsize = drawsize_for(entries_drawn(setup) + setup.wildcards + setup.qualifiers);
    return drawsize == 0 ? QString() : QString::number(drawsize);
}

QString refuse_draw_setup(const DrawSetup &setup)
{
    const bool is_round_robin = setup.drawtype == "rr";
    // In a knock-out, 120 entries, 6 wildcards and 2 qualifiers make 128 and still fit; one more
    // of any is refused.
    const qint64 most = is_round_robin ? 8 : 128;
    // Each by itself first: the sum of two numbers without limit has none either.
    const bool fits = setup.wildcards <= most && setup.qualifiers <= most &&
                      entries_drawn(setup) + setup.wildcards + setup.qualifiers <= most;
    if (fits)
        return {};
    return is_round_robin ? "round robin for 2-8 players" : "max drawsize is 128";
}

void save_draw_setup(Database &db, const DrawSetup &setup)
{
    db.transaction([&] {
        const auto store = [&](const ConfiguredEntry &entry, qint64 seeding, bool is_reserve) {
            db.run("update evententries set reserve=?, seeding=? where ent_idx=?",
                   {is_reserve, seeding, entry.ent_idx});
        };
        qint64 seeding = 0;
        for (const ConfiguredEntry &seed : setup.seeds)
            store(seed, ++seeding, false);
        for (const ConfiguredEntry &player : setup.players)
            store(player, 0, false);
        // Written last: an entry that stands among the seeds as well ends as a reserve with
        // seeding 0.
        for (const ConfiguredEntry &reserve : setup.reserves)
            store(reserve, 0, true);
        db.run("update events set drawtype=?, pts=?, wildcards=?, qualifiers=? where eid=?",
               {setup.drawtype, setup.pts, setup.wildcards, setup.qualifiers, setup.eid});
    });
}

void remove_entries(Database &db, DrawSetup &setup, const std::vector<qint64> &ent_idxs)
{
    db.transaction([&] {
        for (const qint64 ent_idx : ent_idxs)
            db.run("delete from evententries where ent_idx=?", {ent_idx});
    });
    // All three lists are searched, since an entry may stand in two of them.
    for (const EntryGroup group : {&DrawSetup::seeds, &DrawSetup::players, &DrawSetup::reserves})
        std::erase_if(setup.*group, [&](const ConfiguredEntry &entry) {
            return std::ranges::find(ent_idxs, entry.ent_idx) != ent_idxs.end();
        });
}
