/*
 * Shows a knock-out sheet and passes presses and clicks on to the slots in knockout_clicks();
 * edits come back through take_edited(). The look is worked out from settings and titles and the
 * layout from the look, and painting, tool tips and the search for the cell under the pointer
 * share that layout. After a change of either, lay_out() has to run, since it replaces the cells.
 * Matches are known to the outside by their running index over all rounds, and score boxes by
 * three times that index.
 */
#include "draw/sheet/knockout_view.h"

#include "core/colours.h"
#include "core/names.h"
#include "core/program.h"
#include "core/text.h"
#include "platform/controls/geometry.h"
#include "platform/controls/text_boxes.h"
#include "platform/controls/tool_tip.h"

#include <QHelpEvent>
#include <QMouseEvent>
#include <QPaintEvent>
#include <QToolTip>

namespace {

SheetLayout layout_for(const KnockoutSheet &sheet, const SheetLook &look)
{
    return {sheet.drawsize(), program().config.on("draw.icc"), look.title_heights};
}

SheetLook look_of(const KnockoutSheet &sheet, const DrawTitles &titles)
{
    const Config &config = program().config;
    SheetLook look;
    look.titles = titles;
    look.title_heights = title_heights(titles, sheet.drawsize());
    look.words = config.words();
    if (config.on("draw.ihilightscorebox"))
        look.score_colour = colour_from_number(config.number("ko_score_highlite_color"));
    look.with_handles = config.on("draw.imatch_handle_state");
    return look;
}

// Runs a slot that may be empty.
template <class Slot, class... Arguments>
void run(const Slot &slot, Arguments &&...arguments)
{
    if (slot)
        slot(arguments...);
}

} // namespace

KnockoutClicks &knockout_clicks()
{
    static KnockoutClicks clicks;
    return clicks;
}

// The layout is computed from look_, so look_ must stay declared before layout_. The sheet is held
// by reference, so edits reach its owner, while the event is a copy.
KnockoutView::KnockoutView(KnockoutSheet &sheet, const Event &event, const DrawTitles &titles,
                           QWidget *parent)
    : DrawView(parent),
      sheet_(sheet),
      event_(event),
      look_(look_of(sheet, titles)),
      layout_(layout_for(sheet, look_))
{
    setObjectName("Picture2");
    lay_out();
}

void KnockoutView::lay_out()
{
    // pressed_ points into the cells of the old layout, which the next line replaces.
    pressed_ = nullptr;
    layout_ = layout_for(sheet_, look_);
    resize(in_pixels({{}, layout_.size()}).size());
    update();
}

void KnockoutView::show_options()
{
    SheetLook look = look_of(sheet_, look_.titles);
    if (look.with_handles == look_.with_handles) // shown or hidden anew, none is marked
        look.marked_handle = look_.marked_handle;
    look_ = look;
    lay_out();
}

void KnockoutView::show_titles(const DrawTitles &titles)
{
    look_.titles = titles;
    look_.title_heights = title_heights(titles, sheet_.drawsize());
    lay_out();
}

QRect KnockoutView::handle_place(int match) const
{
    // A match without a handle cell gives an empty rectangle.
    for (const SheetCell &cell : layout_.cells())
        if (cell.part == SheetPart::Handle && sheet_.match_index(cell.round, cell.number) == match)
            return in_pixels(cell.area);
    return {};
}

void KnockoutView::mark_handle(int match)
{
    look_.marked_handle = match;
    update();
}

int KnockoutView::typed_box() const
{
    // typed_match_ keeps its value after typing has ended, so the focus decides: only while it is
    // inside this view does the number count.
    return isAncestorOf(window()->focusWidget()) ? 3 * typed_match_ : -1;
}

int KnockoutView::box_after(Qt::Key key) const
{
    // Backtab walks back and other keys walk forward, over matches that lack two real names and
    // across rounds: in a draw of 8, match 3 ends round 1 and match 4 opens round 2. Past either
    // end the answer is -1.
    const int step = key == Qt::Key_Backtab ? -1 : 1;
    if (typed_box() >= 0)
        for (int match = typed_match_ + step; match >= 0 && match < sheet_.drawsize() - 1; match += step)
            if (has_players(match))
                return 3 * match;
    return -1;
}

void KnockoutView::type_in(int box)
{
    // Box 12 is match 4, which in a draw of 8 is the first match of round 2. The number is noted
    // before the slot runs, so typed_box() is right as soon as the text box has the focus.
    typed_match_ = box / 3;
    const SheetPlace top = sheet_.top_of_match(typed_match_);
    run(knockout_clicks().score_pressed, *this, top.round, top.match());
}

bool KnockoutView::has_winner(int match) const
{
    // The winner stands in the next round on the place with the match's number; while that side is
    // open, nobody has won.
    return !sheet_.side(sheet_.top_of_match(match).next()).is_open();
}

void KnockoutView::follow_winner(SheetPlace place, bool is_marked)
{
    // The base class works with the running index, so the place is converted first. A match
    // without two real names is passed over.
    const int match = sheet_.match_index(place.round, place.match());
    if (has_players(match))
        DrawView::follow_winner(match, is_marked);
}

bool KnockoutView::has_players(int match) const
{
    const SheetPlace top = sheet_.top_of_match(match);
    return is_real_name(sheet_.side(top).name) && is_real_name(sheet_.side(top.opponent()).name);
}

void KnockoutView::mark_first_round_match(int place)
{
    // Place 5 belongs to match 3, which has index 2 in round 1.
    mark_handle(sheet_.match_index(1, SheetPlace{1, place}.match()));
}

QPoint KnockoutView::scrolling_to_place(int first_round_place, const QSize &viewport) const
{
    // Scrolls just far enough to show the name with a little room below it. If that ends at 900 in
    // a view 600 high, the result is 300; if it fits without scrolling, 0. The 1 is added because
    // QRect::bottom() is the last row inside.
    const QRect name = name_place(first_round_place).adjusted(0, 0, 0, pixels(40));
    return {0, qMax(0, name.bottom() + 1 - viewport.height())};
}

void KnockoutView::mark_cell(SheetPart part, int first_round_place)
{
    look_.marked_cell = {part, first_round_place};
    update();
}

void KnockoutView::unmark_cell()
{
    look_.marked_cell.reset();
    update();
}

QRect KnockoutView::name_place(int first_round_place) const
{
    return in_pixels(layout_.name(1, first_round_place));
}

QRect KnockoutView::score_place(int round, int match) const
{
    return in_pixels(layout_.score(round, match));
}

void KnockoutView::take_edited(const KnockoutSheet &edited_sheet, const std::vector<SheetPlace> &places)
{
    // If editing is not allowed, the edited copy is dropped and the sheet stays as it was.
    if (!may_edit())
        return;
    const bool save_as_you_go = program().config.on("draw.isaveasugo");
    // Storing comes before the assignment, so if it throws, the view still shows the old sheet.
    store_sheet_edits(program().db, event_.eid, edited_sheet, places, save_as_you_go);
    sheet_ = edited_sheet;
    if (save_as_you_go && !sheet_.never_saved)
        read_plays(program().db, event_.eid, sheet_); // a match may have become a bye, or is none any more
    // The sheet is repainted but not laid out again, so an edit must not change the draw size.
    update();
    emit edited();
}

const SheetCell *KnockoutView::cell_at(const QPoint &point) const
{
    const auto &cells = layout_.cells();
    // Cells overlap, and those listed later lie in front, so the search runs backwards: a name is
    // found before the connector around it. Handles count only while they are shown. The pointer
    // holds until the next lay_out().
    for (auto cell = cells.rbegin(); cell != cells.rend(); ++cell)
        if (in_pixels(cell->area).contains(point) && (cell->part != SheetPart::Handle || look_.with_handles))
            return &*cell;
    return nullptr;
}

bool KnockoutView::handle_event(QEvent *event)
{
    if (event->type() != QEvent::ToolTip)
        return DrawView::handle_event(event);
    const auto *help = static_cast<QHelpEvent *>(event);
    const SheetCell *cell = cell_at(help->pos());
    const QString text = cell ? tool_tip(*cell, sheet_, look_.words) : QString();
    // Given the cell's rectangle, Qt hides the tip once the pointer leaves it.
    QToolTip::showText(help->globalPos(), plain_tip(text), this, cell ? in_pixels(cell->area) : QRect());
    return true;
}

void KnockoutView::paintEvent(QPaintEvent *event)
{
    QPainter painter(this);
    painter.fillRect(event->rect(), draw_background);
    paint_sheet(painter, event->rect(), sheet_, layout_, look_);
}

void KnockoutView::mousePressEvent(QMouseEvent *event)
{
    pressed_ = cell_at(event->pos());
    if (!pressed_)
        return;
    // A copy, because a slot may cause a new layout, which would take the cell away during the
    // call.
    const SheetCell cell = *pressed_;
    const bool is_right = event->button() == Qt::RightButton;
    // This case must come before the general one for names, which would otherwise take the right
    // press too. Names and scores act on the press, the other parts on release.
    if (cell.part == SheetPart::Name && cell.round == 1 && is_right) {
        run(knockout_clicks().first_round_name_right_pressed, *this, cell.number);
    } else if (cell.part == SheetPart::Name) {
        run(knockout_clicks().name_pressed, *this, SheetPlace{cell.round, cell.number}, event->button());
    } else if (cell.part == SheetPart::Score && !is_right) {
        type_in(3 * sheet_.match_index(cell.round, cell.number));
        // If the slot has put the focus into a text box, the cursor goes to the character under
        // the pointer, as if the box had been there already.
        if (auto *box = qobject_cast<TextBox *>(window()->focusWidget()))
            box->setCursorPosition(box->cursorPositionAt(box->mapFrom(this, event->pos())));
    }
}

void KnockoutView::mouseReleaseEvent(QMouseEvent *event)
{
    const SheetCell *released = cell_at(event->pos());
    // A click counts only if the left button is released on the cell where it was pressed. The
    // exchange empties pressed_, so one press cannot give two clicks.
    if (!released || std::exchange(pressed_, nullptr) != released || event->button() != Qt::LeftButton)
        return;
    const SheetCell cell = *released;
    switch (cell.part) {
    case SheetPart::Position:
        return run(knockout_clicks().position_clicked, *this, cell.number);
    case SheetPart::Country:
        return run(knockout_clicks().country_clicked, *this, cell.number);
    case SheetPart::Seed:
        return run(knockout_clicks().seed_clicked, *this, cell.number);
    case SheetPart::Handle:
        emit handle_clicked(sheet_.match_index(cell.round, cell.number));
        return;
    default:
        return;
    }
}

void KnockoutView::mouseDoubleClickEvent(QMouseEvent *event)
{
    // Qt sends this event in place of the second press. Handing it on also sets pressed_, without
    // which the second release would not count as a click.
    const SheetCell *cell = cell_at(event->pos());
    if (cell && cell->part == SheetPart::Score && event->button() == Qt::LeftButton)
        run(knockout_clicks().score_double_clicked, *this, cell->round, cell->number);
    else
        mousePressEvent(event); // two quick clicks on names are two clicks
}
