/*
 * Leads the cursor to the score when a winner is marked and back when he is unmarked, and works
 * out how far to scroll to a handle.
 */
#include "draw/draw_view.h"

#include "core/program.h"
#include "platform/controls/geometry.h"
#include "platform/controls/handler.h"

#include <QLineEdit>

DrawView::DrawView(QWidget *parent) : Guarded(parent)
{
    on(&program().changes, &Changes::setting_changed, this, [this] { show_options(); });
}

void DrawView::follow_winner(int match, bool is_marked)
{
    const auto box = [this] { return qobject_cast<QLineEdit *>(window()->focusWidget()); };
    // What was remembered serves for one call only.
    const Typing left = std::exchange(left_, {});
    const int typed = typed_box();
    const bool is_here = is_typed_in(match);
    if (is_marked && !is_here && (typed < 0 || !stays_after_winner(match))) {
        left_ = {typed, typed >= 0 && !box()->hasSelectedText(), match};
        // The score is the first of three boxes: match 2 has box 6.
        type_in(3 * match);
    } else if (!is_marked && is_here && !box()->isModified() && left.box >= 0 && left.match == match) {
        type_in(left.box);
        if (left.is_amid) {
            // `type_in` has selected the text, so typing would replace it.
            box()->end(false);
            box()->setModified(true);
        }
    }
}

QPoint DrawView::scrolling_to_handle(int match, const QSize &viewport) const
{
    const QRect handle = handle_place(match).adjusted(0, 0, pixels(40), pixels(100));
    // A right edge at 500 needs 101 in a viewport 400 wide.
    return {qMax(0, handle.right() + 1 - viewport.width()), qMax(0, handle.bottom() + 1 - viewport.height())};
}
