// What the two kinds of draw do each in their own way.
#pragma once

#include "draw/draw_view.h"
#include "draw/making/generator.h"

#include <functional>

struct DrawType {
    std::function<MadeDraw(Database &db, const Event &event)> make; // "do draw"; stores nothing of the draw
    // As last saved. None: never saved.
    std::function<std::unique_ptr<EventDraw>(Database &db, const Event &event)> load;
    std::function<DrawView *(EventDraw &draw, const Event &event, const DrawTitles &titles, QWidget *parent)>
        make_view;
};

const DrawType *draw_type(const QString &drawtype); // "ko" or "rr"; nullptr: unknown

// "force draw": the first round as the director has laid it out, a knock-out draw of any event.
MadeDraw force_draw(Database &db, const Event &event);

Countries countries_for_a_new_draw(); // as the director has it
