/*
 * Ties each type of draw to the functions that make, load and show it, so that callers can work
 * through a `DrawType` without asking which kind they have. `draw_type` finds the entry by its
 * short text, while `force_draw` goes past the table and builds a knock-out draw for whatever
 * event it gets.
 */
#include "draw/draw_types.h"

#include "core/program.h"
#include "draw/making/force_draw.h"
#include "draw/making/generator.h"
#include "draw/results/sheet_results.h"
#include "draw/roundrobin/round_robin_view.h"
#include "draw/sheet/knockout_view.h"

namespace {

MadeDraw make_knockout(Database &db, const Event &event)
{
    MadeDraw made = new_knockout(
        draw_first_round(db, program().init_db, event.eid, countries_for_a_new_draw()), MadeBy::Chance);
    // There may be no draw, so this is tested before it is used.
    if (made.draw && program().config.on("draw.byes_thru_on_do_draw"))
        send_byes_through(static_cast<KnockoutSheet &>(*made.draw));
    return made;
}

const DrawType knockout = {
    .make = make_knockout,
    .load = [](Database &db, const Event &event) { return load_knockout(db, event.eid); },
    .make_view =
        [](EventDraw &draw, const Event &event, const DrawTitles &titles, QWidget *parent) {
            // The cast isn't checked at run time: the draw has to come from `make` or `load` of
            // the same type.
            return new KnockoutView(static_cast<KnockoutSheet &>(draw), event, titles, parent);
        },
};

const DrawType round_robin = {
    .make = [](Database &db,
               const Event &event) { return make_round_robin(db, event, countries_for_a_new_draw()); },
    .load = load_round_robin,
    .make_view =
        [](EventDraw &draw, const Event &event, const DrawTitles &titles, QWidget *parent) {
            return new RoundRobinView(static_cast<RoundRobin &>(draw), event, titles, parent);
        },
};

} // namespace

Countries countries_for_a_new_draw()
{
    return program().config.on("refresh_ac_on_do_draw") ? Countries::Refreshed : Countries::AsStored;
}

const DrawType *draw_type(const QString &drawtype)
{
    // Compared letter by letter, so "KO" gives nullptr.
    return drawtype == "ko" ? &knockout : drawtype == "rr" ? &round_robin : nullptr;
}

MadeDraw force_draw(Database &db, const Event &event)
{
    return new_knockout(force_first_round(db, event), MadeBy::Hand);
}
