// The widget that paints a draw and lets the director work in it: one kind for each draw type. It lies in the
// draw window, which scrolls it. The draw belongs to the window and outlives the view; an edit may end in a
// save, and the window then replaces both: it deletes the view by `deleteLater`, for that is still at work.
#pragma once

#include "draw/draw_painting.h"
#include "draw/event_draw.h"
#include "platform/controls/guarded.h"

#include <functional>

class DrawView : public Guarded<QWidget> {
    Q_OBJECT

public:
    explicit DrawView(QWidget *parent);

    virtual void show_titles(const DrawTitles &titles) = 0;
    virtual bool check_before_saving() { return true; } // false: said what is wrong, and went there

    // Matches count from 0, as `EventDraw::match_plays` has them.
    virtual QRect handle_place(int match) const = 0;
    virtual void mark_handle(int match) = 0; // this one alone; -1: none

    // The scroll bars' values that bring it into a viewport of this size, as near to the upper left corner of
    // the draw as can be.
    QPoint scrolling_to_handle(int match, const QSize &viewport) const;

    // Typing goes on without the mouse. False: there is nothing more to type on that way. The score that is
    // reached is selected.
    virtual bool type_beside(bool next) = 0; // from the text box that has the focus
    virtual int typed_score() const = 0;     // whose match that box belongs to; -1: it takes no score
    virtual bool type_score_after(int match) = 0;

    // Asked before an edit is stored. False: the window has loaded the draw anew, and shows another view.
    std::function<bool()> may_edit = [] { return true; };

signals:
    void edited(); // the draw has changed, and what was stored before follows it already
    void handle_clicked(int match);

protected:
    bool handle_event(QEvent *event) override;
    // After a click on a name of a match in which the cursor isn't. What is typed next is meant for that
    // match: until the next click elsewhere, the view keeps those keys from every score.
    void hold_keys();

    virtual void show_options() = 0; // the director has changed a setting: how draws look may be among them

private:
    bool has_ended_typing_ = false; // the cursor was in a box when the keys began to be held
};
