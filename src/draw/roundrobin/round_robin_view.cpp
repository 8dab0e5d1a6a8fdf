/*
 * Shows a round robin in the window and takes its results. The grid is painted by paint_grid; over
 * it stand three text boxes for each match, kept in boxes_ as score, first points, second points,
 * so box 3 * m + k belongs to match m counted from 0. Typing, the score dialog and a click on a
 * side each change a copy of the match and hand it to take_result, which puts it into the draw,
 * stores it and shows it again. Boxes and handles count matches from 0, the draw and the layout
 * from 1.
 */
#include "draw/roundrobin/round_robin_view.h"

#include "core/box_checks.h"
#include "core/program.h"
#include "core/text.h"
#include "draw/results/addlongscore.h"
#include "draw/roundrobin/fitting_score_box.h"
#include "draw/roundrobin/round_robin_edits.h"
#include "platform/controls/handler.h"
#include "platform/controls/tool_tip.h"

#include <QHelpEvent>
#include <QPaintEvent>
#include <QToolTip>

namespace {

using Column = RoundRobinLayout::Column;
using Mark = RoundRobinLayout::Mark;

// Built anew from the configuration, with no handle marked; show_options carries an earlier mark
// over.
GridLook look_of(const RoundRobin &draw, const DrawTitles &titles)
{
    GridLook look;
    look.titles = titles;
    look.title_heights = title_heights(titles, draw.drawsize());
    look.words = program().config.words();
    look.with_handles = program().config.on("draw.imatch_handle_state");
    look.with_typed_texts = false;
    return look;
}

// Disabled, but what it says is a result that must be read.
void lock(TextBox *box)
{
    QPalette colours;
    colours.setBrush(QPalette::Disabled, QPalette::Text,
                     box->palette().brush(QPalette::Active, QPalette::Text));
    box->setPalette(colours);
    // Being disabled also takes the box out of box_after and has_score, which pass over such
    // boxes.
    box->setEnabled(false);
}

} // namespace

// layout_ needs the title heights of look_, so look_ must stay declared before it. The draw is
// held by reference and must outlive the view; the event is copied.
RoundRobinView::RoundRobinView(RoundRobin &draw, const Event &event, const DrawTitles &titles,
                               QWidget *parent)
    : DrawView(parent),
      draw_(draw),
      event_(event),
      look_(look_of(draw, titles)),
      layout_(draw.drawsize(), look_.title_heights)
{
    setObjectName("Picture2");
    for (int match = 1; match <= draw_.matches(); ++match) {
        add_boxes(match);
        show_result(match);
    }
    lay_out();
}

void RoundRobinView::add_boxes(int match)
{
    const auto name = [match](const char *column) { return (column + QString("_%1").arg(match)).toLatin1(); };
    const Scoring scoring = draw_.scoring();

    auto *score = new FittingScoreBox(name("rr_score"), this);
    // Here the score follows from the points; below, under WinIsPoint, the points follow from the
    // winner. What is derived can't be typed.
    if (scoring == Scoring::PointsAlone)
        lock(score);
    // Qt emits textEdited for typing and not for setText, so a text set by the program isn't taken
    // for a typed result.
    on(score, &QLineEdit::textEdited, this, [this, match](const QString &text) {
        RoundRobinMatch changed = draw_.match(match);
        changed.score = text;
        take_result(match, changed);
    });
    on(score, &ScoreBox::double_clicked, this, [this, match] { edit_both_scores(match); });
    boxes_.push_back(score);
    for (int which : {0, 1}) {
        auto *points = new PointsBox(name(which == 0 ? "rr_points1" : "rr_points2"), this);
        if (scoring == Scoring::WinIsPoint)
            lock(points);
        on(points, &PointsBox::points_typed, this, [this, match, which, points] {
            RoundRobinMatch changed = draw_.match(match);
            changed.points[which] = points->text();
            take_result(match, changed);
        });
        boxes_.push_back(points);
    }
}

void RoundRobinView::lay_out()
{
    layout_ = RoundRobinLayout(draw_.drawsize(), look_.title_heights);
    resize(in_pixels({{}, layout_.size()}).size());
    const Column columns[] = {Column::Score, Column::Points1, Column::Points2};
    // Box 4, for example, is in match 4 / 3 + 1 = 2 and column 4 % 3 = 1, its first points.
    for (int box = 0; box < 3 * draw_.matches(); ++box) {
        const QRect area = layout_.match(box / 3 + 1, columns[box % 3]);
        boxes_[box]->setGeometry(in_pixels(area).adjusted(0, 0, 1, 1));
    }
    update();
}

void RoundRobinView::show_options()
{
    const bool had_handles = look_.with_handles;
    const int marked = look_.marked_handle;
    look_ = look_of(draw_, look_.titles);
    if (look_.with_handles == had_handles) // shown or hidden anew, none is marked
        look_.marked_handle = marked;
    update();
}

void RoundRobinView::show_titles(const DrawTitles &titles)
{
    look_.titles = titles;
    look_.title_heights = title_heights(titles, draw_.drawsize());
    lay_out();
}

bool RoundRobinView::check_before_saving()
{
    // Score boxes pass unchecked. all_of stops at the first points that fail, so the boxes after
    // them aren't validated in this round.
    return std::ranges::all_of(
        boxes_, [](TextBox *box) { return !qobject_cast<PointsBox *>(box) || validate_double(*box); });
}

QRect RoundRobinView::handle_place(int match) const
{
    return in_pixels(layout_.handle(match + 1));
}

void RoundRobinView::mark_handle(int match)
{
    look_.marked_handle = match;
    update();
}

int RoundRobinView::typed_box() const
{
    // Qt remembers the focus widget of a window while another window is active, so the box is
    // still found then; -1 means that none of the boxes has the focus.
    const auto typed = std::ranges::find(boxes_, window()->focusWidget());
    return typed == boxes_.end() ? -1 : static_cast<int>(typed - boxes_.begin());
}

// Enter in a score leads to the next one. Whoever types points without scores does so in the next match, too.
int RoundRobinView::box_after(Qt::Key key) const
{
    // If no box has the focus, typed is -1, so a step forward starts at box 0 and a step back
    // finds none.
    const int typed = typed_box(), step = key == Qt::Key_Backtab ? -1 : 1;
    int box = typed + step;
    // The score box of the same match: from box 5, 5 - 5 % 3 = 3.
    const int score = typed - typed % 3;
    // From the points, a marked winner has led him to the score: he may type none.
    const bool ends_points =
        typed % 3 == 2 || (typed == score && !boxes_[score]->isModified() && boxes_[score + 2]->isModified());
    // From box 5 this goes to 6, the next score, or past it to 7, the next points, if the score in
    // box 3 is blank.
    if (step > 0 && ends_points)
        box = score + (is_blank(boxes_[score]->text()) ? 4 : 3);
    else if (key == Qt::Key_Return && typed == score)
        box = typed + 3;
    // Locked boxes are passed over in the direction of the step; beyond either end there is none.
    for (; box >= 0 && box < 3 * draw_.matches(); box += step)
        if (boxes_[box]->isEnabled())
            return box;
    return -1;
}

void RoundRobinView::type_in(int box)
{
    if (!is_typed_in(box / 3)) // what was typed there before isn't being typed any more
        for (TextBox *each : boxes_)
            each->setModified(false);
    const bool is_locked = !boxes_[box]->isEnabled(); // a score, which follows from the points behind it
    // A locked score adds 1 to the index, which leads to the first points. The mark of
    // modification is cleared last, so that it tells what is typed from here on.
    boxes_[box + is_locked]->type_anew();
    boxes_[box + is_locked]->setModified(false);
}

bool RoundRobinView::has_score(int match) const
{
    const auto first = boxes_.begin() + 3 * match;
    // Locked boxes hold what the program has derived, so they don't count; nor does "0".
    return std::any_of(first, first + 3, [](const TextBox *box) {
        return box->isEnabled() && !is_blank(box->text()) && box->text() != "0";
    });
}

bool RoundRobinView::goes_on_to_score(int match) const
{
    const TextBox *score = boxes_[3 * match], *last_points = boxes_[3 * match + 2];
    return score->isEnabled() && last_points->hasFocus() && last_points->isModified();
}

// A box that shows the same text keeps its cursor.
void RoundRobinView::show_result(int number)
{
    const RoundRobinMatch &match = draw_.match(number);
    auto box = boxes_.begin() + 3 * (number - 1);
    (*box)->setToolTip(plain_tip(match.long_score));
    for (const QString &text : {match.score, match.points[0], match.points[1]}) {
        if ((*box)->text() != text)
            (*box)->set_value(text);
        ++box;
    }
}

void RoundRobinView::edit_both_scores(int number)
{
    const RoundRobinMatch &match = draw_.match(number);
    const MatchScores scores{draw_.caption(number, Half::Top), draw_.caption(number, Half::Bottom),
                             match.winner, match.score, match.long_score};
    edit_scores(this, scores, [this, number](const QString &score, const QString &long_score) {
        // Read when the dialog hands over its scores, not when it opened, so a winner or points
        // changed in between aren't overwritten.
        RoundRobinMatch changed = draw_.match(number);
        changed.score = score;
        changed.long_score = long_score;
        take_result(number, changed);
        boxes_[3 * (number - 1)]->selectAll();
    });
}

void RoundRobinView::take_result(int number, RoundRobinMatch changed)
{
    if (!may_edit())
        return;
    // A draw that was never saved keeps what was typed; create_records applies the scoring when it
    // is saved.
    if (!draw_.never_saved)
        apply_scoring(changed, draw_.scoring());
    RoundRobinMatch &match = draw_.match(number);
    // The new result goes into the draw first, because store_result reads it from there. If
    // storing fails, the catch puts the earlier one back into the draw and its boxes before the
    // error goes on.
    const RoundRobinMatch earlier = std::exchange(match, changed);
    const bool save_as_you_go = program().config.on("draw.isaveasugo");
    try {
        store_result(program().db, event_.eid, draw_, number, save_as_you_go);
    } catch (...) {
        match = earlier;
        show_result(number);
        throw;
    }
    // While edits wait to be saved, the standings stay those of the last count, and so do the
    // marks painted from them.
    if (save_as_you_go && !draw_.never_saved && !draw_.has_unstored_edits())
        draw_.count_standings();
    show_result(number);
    update();
    emit edited();
}

QString RoundRobinView::tool_tip_at(const QPoint &point) const
{
    const auto is_at = [&](const QRect &area) { return in_pixels(area).contains(point); };
    for (int player = 1; player <= draw_.drawsize(); ++player)
        if (is_at(layout_.mark(player, Mark::Name)))
            return draw_.player(player).name;
    for (int match = 1; match <= draw_.matches(); ++match) {
        if (look_.with_handles && is_at(layout_.handle(match)))
            return handle_text(draw_.match(match).play, look_.words);
        if (is_at(layout_.match(match, Column::Time)))
            return time_texts(draw_.match(match).play, look_.words).tool_tip;
        for (const auto &[column, half] :
             {std::pair(Column::Top, Half::Top), std::pair(Column::Bottom, Half::Bottom)})
            if (is_at(layout_.match(match, column)))
                return draw_.side(match, half).name;
    }
    return {};
}

bool RoundRobinView::handle_event(QEvent *event)
{
    if (event->type() != QEvent::ToolTip)
        return DrawView::handle_event(event);
    const auto *help = static_cast<QHelpEvent *>(event);
    const QString text = tool_tip_at(help->pos());
    QToolTip::showText(help->globalPos(), plain_tip(text), this);
    return true;
}

void RoundRobinView::paintEvent(QPaintEvent *event)
{
    QPainter painter(this);
    // The grid is painted over the background, so this must come first.
    painter.fillRect(event->rect(), draw_background);
    paint_grid(painter, draw_, layout_, look_);
}

void RoundRobinView::mousePressEvent(QMouseEvent *event)
{
    pressed_ = event->pos();
}

// Its second click would take back the win that the first one has brought.
void RoundRobinView::mouseDoubleClickEvent(QMouseEvent *)
{
    // Qt sends a double click in place of the second press, so without this the first press would
    // still count at the second release. The point lies outside the widget.
    pressed_ = {-1, -1};
}

void RoundRobinView::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->button() != Qt::LeftButton)
        return;
    const auto is_at = [&](const QRect &area) { // a press that was dragged away is no click
        return in_pixels(area).contains(event->pos()) && in_pixels(area).contains(pressed_);
    };
    for (int match = 1; match <= draw_.matches(); ++match) {
        if (look_.with_handles && is_at(layout_.handle(match))) {
            mark_handle(match - 1);
            emit handle_clicked(match - 1);
            return;
        }
        for (const auto &[column, half] :
             {std::pair(Column::Top, Half::Top), std::pair(Column::Bottom, Half::Bottom)})
            if (is_at(layout_.match(match, column))) {
                RoundRobinMatch changed = draw_.match(match);
                click_side(changed, half);
                // Who comes back to a score corrects it, though his click takes the winner away.
                const bool corrects = !is_typed_in(match - 1) && has_score(match - 1);
                // The questions about the boxes and the move of the focus come before take_result,
                // which may rewrite the boxes.
                if (goes_on_to_score(match - 1))
                    type_in(3 * (match - 1));
                else
                    follow_winner(match - 1, changed.winner.has_value() || corrects);
                return take_result(match, changed);
            }
    }
}
