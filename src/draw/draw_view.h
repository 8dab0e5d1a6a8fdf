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

    // The text boxes count from 0, three for each match: its score, then the points of its sides. -1: none.
    virtual int typed_box() const = 0;            // which has the cursor
    virtual int box_after(Qt::Key key) const = 0; // where Tab, Backtab and Return lead from there
    virtual void type_in(int box) = 0;            // what is typed next takes the place of its text
    virtual bool has_winner(int match) const = 0;

    // Asked before an edit is stored. False: the window has loaded the draw anew, and shows another view.
    std::function<bool()> may_edit = [] { return true; };
    // Asked when a winner is marked. True: his score has just been typed, and a key has led on from it.
    std::function<bool(int match)> stays_after_winner = [](int) { return false; };

signals:
    void edited(); // the draw has changed, and what was stored before follows it already
    void handle_clicked(int match);

protected:
    bool is_typed_in(int match) const { return typed_box() >= 0 && typed_box() / 3 == match; }

    // Whoever marks a winner types his score next, unless he has just typed it. Whoever takes him back goes
    // on where he was.
    void follow_winner(int match, bool is_marked);

    virtual void show_options() = 0; // the director has changed a setting: how draws look may be among them

private:
    struct Typing {
        int box = -1;
        bool is_amid = false; // else its text is selected
        int match = -1;       // for whose score it was left, once its winner was marked
    };
    Typing left_;
};
