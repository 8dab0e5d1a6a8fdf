/*
 * Draws raw entries as rows of three cells and turns mouse clicks into marks or signals about
 * names. Painting, hit testing and tool tips share row_area() and area(), so a change of layout
 * there reaches all three. Marks and states change in the grid's own copy of the entries and cause
 * a repaint; storing them is left to the caller. Rows are addressed by their position in entries_,
 * so a Name, a Cell or a found row loses its meaning once show_entries() brings other entries.
 */
#include "doubles/raw_entry_grid.h"

#include "core/names.h"
#include "platform/controls/tool_tip.h"

#include <QHelpEvent>
#include <QPaintEvent>
#include <QPainter>
#include <QTextDocument>
#include <QToolTip>

// Expects the sex in lower case, as read_raw_entries() delivers it; anything else, an empty text
// included, gives black.
QColor sex_colour(const RawPlayer &player)
{
    if (player.sex == "male")
        return Qt::blue;
    return player.sex == "female" ? Qt::red : Qt::black;
}

RawEntryGrid::RawEntryGrid(QWidget *parent) : Guarded(parent)
{
    setObjectName("slider");
}

void RawEntryGrid::show_entries(std::vector<RawEntry> entries)
{
    entries_ = std::move(entries);
    // Both refer to rows of the old entries and would point at strangers among the new ones.
    found_ = -1;
    pressed_ = {};
    // The top of the row after the last is the height of all rows: with rows of 20 pixels, 3
    // entries give 60. The minimum height is what makes a surrounding scroll area scroll.
    setMinimumHeight(row_area(static_cast<int>(entries_.size())).top());
    update();
}

// --- marks and states ------------------------------------------------------------------------------------

void RawEntryGrid::toggle_mark(int row)
{
    RawEntry &entry = entries_[row];
    // A mark can always be taken away, but is set just where can_be_marked() allows it.
    entry.marked = !entry.marked && entry.can_be_marked();
    update();
}

void RawEntryGrid::mark_all()
{
    // Adds marks and removes none: an entry marked by hand keeps its mark even if is_free() is
    // false for it.
    for (RawEntry &entry : entries_)
        entry.marked |= entry.is_free();
    update();
}

void RawEntryGrid::unmark(const std::function<bool(const RawEntry &)> &which)
{
    for (RawEntry &entry : entries_)
        entry.marked &= !which(entry);
    update();
}

std::vector<qint64> RawEntryGrid::marked() const
{
    std::vector<qint64> rdidxs;
    for (const RawEntry &entry : entries_)
        if (entry.marked)
            rdidxs.push_back(entry.rdidx);
    return rdidxs;
}

// The indexes are used unchecked, so the name must belong to the entries now on show.
const RawPlayer &RawEntryGrid::player(const Name &name) const
{
    return entries_[name.row].players[name.player];
}

void RawEntryGrid::set_state(const Name &name, RawPlayer::State state)
{
    entries_[name.row].players[name.player].state = state;
    update();
}

// Goes through every entry because a player may be entrant in one and partner in others.
void RawEntryGrid::take(const QString &name)
{
    for (RawEntry &entry : entries_)
        for (RawPlayer &player : entry.players)
            if (same_name(player.name, name))
                player.state = RawPlayer::Taken;
    update();
}

void RawEntryGrid::show_as_found(int row)
{
    found_ = row;
    update();
}

// --- where and how it stands -----------------------------------------------------------------------------

QRect RawEntryGrid::row_area(int row) const
{
    const int height = fontMetrics().height() + 5;
    return {0, row * height, width(), height};
}

QRect RawEntryGrid::area(const Cell &cell) const
{
    // The mark cell is a square and the two names share the rest. At a width of 320 and a height
    // of 20, each name gets 150 pixels, starting at 20 and 170. An odd rest leaves one pixel at
    // the right edge that belongs to no cell.
    const QRect row = row_area(cell.row);
    const int mark = row.height();
    const int name = (row.width() - mark) / 2;
    if (cell.column == 0)
        return {row.left(), row.top(), mark, row.height()};
    return {mark + (cell.column - 1) * name, row.top(), name, row.height()};
}

// Callers test for a negative row, which stands for no cell. With no entries even row 0 fails the
// size test.
RawEntryGrid::Cell RawEntryGrid::cell_at(const QPoint &point) const
{
    const int row = point.y() / row_area(0).height();
    if (row < static_cast<int>(entries_.size()))
        for (const int column : {0, 1, 2})
            if (area({row, column}).contains(point))
                return {row, column};
    return {};
}

QString RawEntryGrid::text(const Cell &cell) const
{
    const RawEntry &entry = entries_[cell.row];
    if (cell.column == 0)
        return entry.marked ? "*" : "";
    return entry.players[cell.column - 1].shown_name();
}

// The found row is shown by its mark cell alone, so the colours of the names keep telling their
// states. PartnerRequired looks like Free.
QColor RawEntryGrid::background(const Cell &cell) const
{
    if (cell.column == 0)
        return cell.row == found_ ? QColor(255, 255, 192) : QColor(Qt::white);
    switch (entries_[cell.row].players[cell.column - 1].state) {
    case RawPlayer::Taken:
        return {224, 224, 224};
    case RawPlayer::Picked:
        return Qt::green;
    default:
        return Qt::white;
    }
}

void RawEntryGrid::paintEvent(QPaintEvent *event)
{
    QPainter painter(this);
    const int height = row_area(0).height();
    // Paints just the rows that the exposed area touches: with rows of 20 pixels, an area from 45
    // to 99 needs rows 2 to 4. Without entries the last row is -1 and the loop doesn't run.
    const int last = std::min(event->rect().bottom() / height, static_cast<int>(entries_.size()) - 1);
    for (int row = event->rect().top() / height; row <= last; ++row)
        for (const int column : {0, 1, 2}) {
            const Cell cell{row, column};
            const QRect box = area(cell);
            painter.fillRect(box, background(cell));
            painter.setPen(Qt::lightGray);
            painter.drawLine(box.bottomLeft(), box.bottomRight());
            painter.drawLine(box.topRight(), box.bottomRight());
            painter.setPen(column == 0 ? Qt::black : sex_colour(entries_[row].players[column - 1]));
            const QRect room = box.adjusted(3, 0, -3, 0);
            painter.drawText(room, column == 0 ? Qt::AlignCenter : Qt::AlignLeft | Qt::AlignVCenter,
                             fontMetrics().elidedText(text(cell), Qt::ElideMiddle, room.width()));
        }
}

// Other events must go on to QWidget::event(), which hands painting and mouse events to the
// handlers below.
bool RawEntryGrid::handle_event(QEvent *event)
{
    if (event->type() != QEvent::ToolTip)
        return QWidget::event(event);
    const auto *help = static_cast<QHelpEvent *>(event);
    const Cell cell = cell_at(help->pos());
    if (cell.row < 0) {
        QToolTip::hideText();
        return true;
    }
    // The mark cell tells the row number counted from 1; a name cell repeats its text in full,
    // since painting may have shortened it.
    const QString tip = cell.column == 0 ? QString::number(cell.row + 1) : text(cell);
    QToolTip::showText(help->globalPos(), plain_tip(tip), this, area(cell));
    return true;
}

void RawEntryGrid::mousePressEvent(QMouseEvent *event)
{
    pressed_ = cell_at(event->pos());
}

// One click: its second half would take the mark away again.
void RawEntryGrid::mouseDoubleClickEvent(QMouseEvent *) {}

void RawEntryGrid::mouseReleaseEvent(QMouseEvent *event)
{
    const Cell cell = cell_at(event->pos());
    // Press and release must meet in the same cell, so dragging away cancels a click. Taking
    // pressed_ out leaves it without a row, and as a double click records no press, its second
    // release matches nothing and is dropped.
    if (cell.row < 0 || std::exchange(pressed_, {}) != cell)
        return;
    // For the mark cell the player would be -1, but both signals are sent for name cells alone.
    const Name name{cell.row, cell.column - 1};
    const bool is_left = event->button() == Qt::LeftButton;
    if (is_left && cell.column == 0)
        toggle_mark(cell.row);
    else if (is_left)
        emit name_clicked(name);
    else if (event->button() == Qt::RightButton && cell.column > 0)
        emit name_right_clicked(name);
}
