/*
 * Turns the positions an event has stored by hand into a first round. A number of positions that
 * is no draw size is refused, and so is a placed name that can't be drawn any more, the latter
 * with a report. Otherwise each stored row becomes a side in the order of `pos`, and the naming
 * step then works on all the sides together.
 */
#include "draw/making/force_draw.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "draw/making/countries.h"
#include "draw/making/display_names.h"

namespace {

// Names that have left the event since the draw was laid out.
QStringList missing_entries(Database &db, qint64 eid)
{
    // Positions refer to entries by name only, so names are compared without outer blanks. A name
    // that stands on two positions is listed twice.
    QStringList names;
    db.each("select player from force_draw where eid=?1 and trim(player) collate vmtext not in ('', 'bye')"
            " and not exists (select 1 from evententries"
            "   where eid=?1 and trim(evententries.player)=trim(force_draw.player) collate vmtext and " +
                can_be_drawn + ") order by pos",
            {eid}, [&](const Row &row) { names.append(trim_blanks(row.text("player"))); });
    return names;
}

QStringList ambiguity_report(const Event &event, const QStringList &missing)
{
    // The first line also serves as the short refusal in force_first_round(), so it has to make
    // sense alone.
    QStringList lines = {"Force Draw Ambiguity", "",
                         "1) Your force draw configuration contains players that are not in your event "
                         "entries (non-reserve) for this draw",
                         "2) All players that are in your force draw configuration must be in your event "
                         "entries (non-reserve)"};
    if (event.singdobs == "doubles")
        lines += "3) Players were restored/removed using the 'resolve doubles' tool";
    if (event.singdobs == "singles")
        lines += "3) Players were removed using the 'draw configuration' tool,'remove' function";
    lines += "4) The following players are in your force draw configuration but not in your event entries "
             "(non-reserve)";
    lines += "";
    for (const QString &name : missing)
        lines += "  " + name;
    lines += "";
    lines += "5)You can reset your force draw configuration using the 'force draw config'. tool";
    return lines;
}

Side placed_side(const Row &row)
{
    // A blank name becomes a bye just as "bye" does, and the seed stored for such a position is
    // dropped.
    const Placeholder kind = placeholder_kind(row.text("player"));
    if (kind == Placeholder::Bye || kind == Placeholder::Empty)
        return side_of_placeholder(Placeholder::Bye);
    Side side = side_of_entry(row);
    // Set after side_of_entry(), so that the position's own seed is the one that counts.
    side.seeding = trim_blanks(row.text("seed"));
    return side;
}

} // namespace

FirstRound force_first_round(Database &db, const Event &event)
{
    FirstRound round;
    const qint64 positions = db.number("select count(*) from force_draw where eid=?", {event.eid});
    if (rounds_for_drawsize(static_cast<int>(positions)) == 0) {
        round.refusal = "No force draw configuration defined";
        return round;
    }
    const QStringList missing = missing_entries(db, event.eid);
    if (!missing.isEmpty()) {
        round.report = ambiguity_report(event, missing);
        round.refusal = round.report.first();
        return round;
    }
    // Waits until nothing can be refused any more, because it stores what it finds. It must
    // precede the select below, or the sides would carry the former countries.
    pull_ar_countries_fd(db, event.eid);
    round.sides = db.rows("select * from force_draw where eid=? order by pos", {event.eid}, placed_side);
    round.last_name_number = name_knockout(round.sides, entry_names(db, event.eid));
    return round;
}
