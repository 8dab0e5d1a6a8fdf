// The widget that paints a draw and lets the director work in it: one kind for each draw type. It lies in the
// draw window, which scrolls it. The draw belongs to the window and outlives the view.
#pragma once

#include "draw/event_draw.h"
#include "platform/controls/guarded.h"

// What stands above and below a draw.
struct DrawTitles {
    QString tournament, event;
    QString timestamp; // when it was last saved; of a new draw, when it was made
};

class DrawView : public Guarded<QWidget> {
    Q_OBJECT

public:
    using Guarded::Guarded;

    virtual void show_options() = 0; // the director has changed how draws look
    virtual void show_titles(const DrawTitles &titles) = 0;
    virtual bool check_before_saving() { return true; } // false: said what is wrong, and went there

    // Matches count from 0, as `EventDraw::match_plays` has them.
    virtual QRect handle_place(int match) const = 0;
    virtual void mark_handle(int match) = 0; // this one alone; -1: none

signals:
    void edited(); // the draw has changed, and what was stored before follows it already
    void handle_clicked(int match);
};
