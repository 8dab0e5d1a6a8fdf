/*
 * Puts another side, or other short names, into one first-round place and saves the draw with it.
 * The three public edits each prepare a Side and pass it to put_in, which works on a copy of the
 * sheet, updates entries and open places if the name has changed, and then stores everything in
 * one transaction. The result tells the caller whether entries were touched.
 */
#include "draw/edits/first_round_edits.h"

#include "draw/making/countries.h"
#include "draw/making/display_names.h"
#include "draw/saved_draws.h"

#include <algorithm>

namespace {

// The entry may have been deleted since the reserve was chosen. The exception then ends the edit
// before put_in is reached.
Side side_of_reserve(Database &db, qint64 ent_idx)
{
    const auto side = db.row("select * from evententries where ent_idx=?", {ent_idx}, side_of_entry);
    if (!side)
        throw DatabaseError("This reserve is no longer an entry of the event.");
    return *side;
}

// The names of the side that leaves are still in use.
void give_short_names(Side &side, const FirstRoundEdit &edit)
{
    // All names of the entries and of the drawn sides are registered before the new ones are made,
    // so that they can't clash. The side still in the place counts as well.
    DisplayNames names(entry_names(edit.db, edit.event.eid), edit.sheet.last_name_number);
    for (int place = 1; place <= edit.sheet.drawsize(); ++place) {
        const Side &drawn = edit.sheet.side(1, place);
        for (const QString &name : {drawn.name, drawn.first_round_name, drawn.sub_round_name})
            names.use(name);
    }
    names.make(side);
}

// Entries are found by name, without regard to blanks around it. Whoever leaves loses his seeding,
// so he doesn't bring it along as a reserve. With a bye coming in there is normally no entry to
// match, and the one leaving is enough for a true result.
bool swap_reserves(Database &db, qint64 eid, const QString &leaving, const QString &coming)
{
    const QString where = "eid=? and trim(player)=trim(?) collate vmtext";
    const qint64 left = db.update("evententries", {{"reserve", 1}, {"seeding", 0}}, where, {eid, leaving});
    const qint64 come = db.update("evententries", {{"reserve", 0}}, where, {eid, coming});
    return left + come > 0;
}

// The next draw keeps as many places open as this one has left.
void count_open_places(Database &db, qint64 eid, const KnockoutSheet &sheet)
{
    // Counted from the changed sheet: replacing a wildcard by a player lowers that count by one.
    const QStringList names = sheet.names();
    const auto places = [&](Placeholder kind) {
        return std::ranges::count_if(names,
                                     [&](const QString &name) { return placeholder_kind(name) == kind; });
    };
    db.update("events",
              {{"wildcards", places(Placeholder::Wildcard)}, {"qualifiers", places(Placeholder::Qualifier)}},
              "eid=?", {eid});
}

bool put_in(const FirstRoundEdit &edit, const Side &side)
{
    KnockoutSheet sheet = edit.sheet;
    const SheetPlace place{1, edit.place};
    const QString leaving = std::exchange(sheet.side(place), side).name;
    // New short names leave the name as it was. The score, the reserves and the open places then
    // stay untouched, and the result is false.
    const bool is_another = !same_name(leaving, side.name);
    if (is_another) { // a match that has begun isn't his successor's
        SheetMatch &match = sheet.match(place.round, place.match());
        match.score.clear();
        match.long_score.clear();
    }
    // Entries, counts and sheet belong together; stored separately, a failure could leave a player
    // both drawn and in reserve.
    return edit.db.transaction([&] {
        const bool entries_changed = is_another && swap_reserves(edit.db, edit.event.eid, leaving, side.name);
        if (is_another)
            count_open_places(edit.db, edit.event.eid, sheet);
        store_sheet_edits(edit.db, edit.event.eid, sheet, {place}, false);
        save_draw(edit.db, edit.event, sheet);
        return entries_changed;
    });
}

} // namespace

bool put_in_reserve(const FirstRoundEdit &edit, qint64 ent_idx, Countries countries)
{
    return edit.db.transaction([&] {
        // The country has to be refreshed before the entry is read, or the side would carry the
        // old one into the draw.
        if (countries == Countries::Refreshed)
            pull_ar_country(edit.db, ent_idx);
        Side side = side_of_reserve(edit.db, ent_idx);
        give_short_names(side, edit);
        // The seeding belongs to the place here, so it replaces whatever the reserve's own entry
        // holds.
        side.seeding = edit.sheet.side(1, edit.place).seeding;
        return put_in(edit, side);
    });
}

bool put_in_placeholder(const FirstRoundEdit &edit, Placeholder kind)
{
    return put_in(edit, side_of_placeholder(kind));
}

bool change_short_names(const FirstRoundEdit &edit, const QString &first_round_name,
                        const QString &sub_round_name)
{
    // A copy of the present side, so its name, seeding and country go back unchanged.
    Side side = edit.sheet.side(1, edit.place);
    side.first_round_name = first_round_name;
    side.sub_round_name = sub_round_name;
    return put_in(edit, side);
}
