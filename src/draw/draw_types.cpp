#include "draw/draw_types.h"

#include "core/program.h"
#include "draw/making/force_draw.h"
#include "draw/making/generator.h"
#include "draw/sheet/knockout_view.h"

const DrawType *draw_type(const QString &drawtype)
{
    static const DrawType knockout = {
        .make =
            [](Database &db, const Event &event) {
                const bool refresh = program().config.on("refresh_ac_on_do_draw");
                return new_knockout(draw_first_round(db, program().init_db, event.eid,
                                                     refresh ? Countries::Refreshed : Countries::AsStored),
                                    MadeBy::Chance);
            },
        .load = [](Database &db, const Event &event) { return load_knockout(db, event.eid); },
        .make_view =
            [](EventDraw &draw, const Event &event, const DrawTitles &titles, QWidget *parent) {
                return new KnockoutView(static_cast<KnockoutSheet &>(draw), event, titles, parent);
            },
    };
    return drawtype == "ko" ? &knockout : nullptr;
}

MadeDraw force_draw(Database &db, const Event &event)
{
    return new_knockout(force_first_round(db, event), MadeBy::Hand);
}
