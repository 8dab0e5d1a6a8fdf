/*
 * A list view over lines of tabbed text: the model holds the lines, the delegate draws them and
 * remembers the widest. Changes go through LineList, which tells the delegate before the model, so
 * that a remembered width fits the lines by the next layout. Clicks, and keys that change the
 * current line or the selection, end in line_clicked; code selects without that signal, except
 * through `choose`. Typed letters gather in the model as one search until a pause or Enter ends
 * it.
 */
#include "platform/controls/line_list.h"

#include "platform/clock.h"
#include "platform/controls/columns.h"
#include "platform/controls/held_key.h"

#include <QAbstractItemDelegate>
#include <QDateTime>
#include <QMetaMethod>
#include <QMouseEvent>
#include <QPainter>
#include <QScopedValueRollback>
#include <QScrollBar>
#include <QSet>
#include <algorithm>
#include <optional>
#include <unordered_set>

class LineList::Model : public QAbstractListModel {
public:
    int rowCount(const QModelIndex &parent = {}) const override
    {
        // Lines have no children, so below a valid parent there are no rows.
        return parent.isValid() ? 0 : lines.size();
    }

    QVariant data(const QModelIndex &index, int role) const override
    {
        return role == Qt::DisplayRole && index.isValid() ? lines.at(index.row()).text : QVariant();
    }

    Qt::ItemFlags flags(const QModelIndex &index) const override
    {
        return disabled.contains(index.row()) ? Qt::NoItemFlags : QAbstractListModel::flags(index);
    }

    void set(std::vector<Line> new_lines)
    {
        beginResetModel();
        // Disabled lines are known by their numbers, which mean nothing for the new lines.
        disabled.clear();
        lines = std::move(new_lines);
        endResetModel();
    }

    void insert(int at, const Line &line)
    {
        // Qt has to hear of the change before and after it, so that the selection and the current
        // line move along with their rows.
        beginInsertRows({}, at, at);
        lines.insert(lines.begin() + at, line);
        endInsertRows();
    }

    void replace(int at, const Line &line)
    {
        lines.at(at) = line;
        emit dataChanged(index(at), index(at));
    }

    void remove(int at)
    {
        beginRemoveRows({}, at, at);
        lines.erase(lines.begin() + at);
        endRemoveRows();
    }

    // From this line on, and then from the first. -1: none.
    int line_with_typed(int from) const
    {
        // `section` takes all from this column to the line's end. With column 1, "12, TAB, Kim
        // Lang" is compared as "Kim Lang"; with column 0 the whole line is, and the search for an
        // exact match is left out.
        const int column = searched_column;
        const int same = column == 0 ? -1 : find_line(from, [&](const QString &text) {
            return text.section('\t', column).compare(typed.trimmed(), Qt::CaseInsensitive) == 0;
        });
        if (same >= 0) // "Kim Lang" isn't Kim Langer
            return same;
        const int line = find_line(from, [&](const QString &text) {
            return text.section('\t', column).startsWith(typed, Qt::CaseInsensitive);
        });
        // A search in a later column ends here, found or not. From column 0 it may go on to texts
        // behind a TAB.
        if (line >= 0 || column > 0)
            return line;
        // In many lists numbers stand before the names.
        return find_line(from, [next_column = '\t' + typed](const QString &text) {
            return text.contains(next_column, Qt::CaseInsensitive);
        });
    }

    std::vector<Line> lines;
    QSet<int> disabled;
    int searched_column = 0;
    QString typed; // to choose a line
    QDateTime typed_at;

private:
    template <class Fits>
    int find_line(int from, const Fits &fits) const
    {
        // Starting from 3 of 5 lines, the order is 3, 4, 0, 1, 2. `from` may equal the count,
        // which wraps to 0; an empty list never gets to the division.
        const int count = rowCount();
        for (int passed = 0; passed < count; ++passed)
            if (const int line = (from + passed) % count; !disabled.contains(line) && fits(lines[line].text))
                return line;
        return -1;
    }
};

// Draws a line's columns at their tab stops, and knows how wide the widest line is.
class LineList::Delegate : public QAbstractItemDelegate {
public:
    Delegate(const LineList *list, const Model *model) : list_(list), model_(model) {}

    void set_stops(const std::vector<int> &stops)
    {
        stops_ = stops;
        measure_again();
    }
    const std::vector<int> &stops() const { return stops_; }
    int x_of_stop(int dialog_units) const { return margin + columns().x_of_stop(dialog_units); }

    void measure_again()
    {
        // The columns keep the font's metrics and the stops, so they must be made anew when either
        // changes. A width of -1 means unknown.
        columns_.reset();
        widest_ = -1;
    }

    // For a line that comes, or goes. True when the list's width changes by it.
    bool came(const Line &line)
    {
        // An unknown width stays unknown, as sizeHint will measure this line with the others. With
        // 200 as the widest, a line of 180 changes nothing and one of 230 becomes the widest.
        if (widest_ < 0 || columns().width(line.text) <= widest_)
            return false;
        widest_ = columns().width(line.text);
        return true;
    }
    bool goes(const Line &line)
    {
        // A line narrower than the widest can go without effect. When one of the greatest width
        // goes, another may be as wide or not, so the width becomes unknown.
        if (widest_ < 0 || columns().width(line.text) < widest_)
            return false;
        widest_ = -1;
        return true;
    }

    QSize sizeHint(const QStyleOptionViewItem &, const QModelIndex &) const override
    {
        // All lines are measured here, but only after the width was forgotten; otherwise the
        // remembered one serves.
        if (widest_ < 0) {
            widest_ = 0;
            for (const Line &line : model_->lines)
                widest_ = std::max(widest_, columns().width(line.text));
        }
        // The same size for whichever line is asked, as the list's uniform item sizes require.
        return {widest_ + 2 * margin, list_->fontMetrics().height() + 1};
    }

    void paint(QPainter *painter, const QStyleOptionViewItem &option, const QModelIndex &index) const override
    {
        const QPalette &colours = option.palette;
        const auto group = !(option.state & QStyle::State_Enabled)  ? QPalette::Disabled
                           : !(option.state & QStyle::State_Active) ? QPalette::Inactive
                                                                    : QPalette::Active;
        const bool is_selected = option.state & QStyle::State_Selected;
        painter->save();
        if (is_selected)
            painter->fillRect(option.rect, colours.brush(group, QPalette::Highlight));
        painter->setPen(colours.color(group, is_selected ? QPalette::HighlightedText : QPalette::Text));
        painter->setFont(option.font);
        columns().draw(painter, option.rect.adjusted(margin, 0, 0, 0), model_->lines[index.row()].text);
        painter->restore();
        if (option.state & QStyle::State_HasFocus)
            draw_focus(painter, option, is_selected);
    }

private:
    static constexpr int margin = 2;

    const Columns &columns() const
    {
        // Made at first use after measure_again, from the font that the list has by then.
        if (!columns_)
            columns_.emplace(list_->fontMetrics(), stops_);
        return *columns_;
    }

    void draw_focus(QPainter *painter, const QStyleOptionViewItem &option, bool is_selected) const
    {
        QStyleOptionFocusRect focus;
        // Copies the common part of the option, such as rectangle, state and palette, into the one
        // for the focus frame.
        static_cast<QStyleOption &>(focus) = option;
        focus.backgroundColor = option.palette.color(is_selected ? QPalette::Highlight : QPalette::Base);
        list_->style()->drawPrimitive(QStyle::PE_FrameFocusRect, &focus, painter, list_);
    }

    const LineList *list_;
    const Model *model_;
    std::vector<int> stops_;
    mutable std::optional<Columns> columns_;
    mutable int widest_ = -1;
};

LineList::LineList(const char *name, QWidget *parent, Selection selection)
    : QListView(parent),
      model_(std::make_unique<Model>()),
      delegate_(std::make_unique<Delegate>(this, model_.get()))
{
    setObjectName(name);
    setModel(model_.get());
    setItemDelegate(delegate_.get());
    // Qt then takes one line's size for all, which keeps long lists quick. It works because
    // sizeHint answers with the widest line.
    setUniformItemSizes(true);
    setEditTriggers(NoEditTriggers);
    setHorizontalScrollMode(ScrollPerPixel);
    horizontalScrollBar()->setSingleStep(20); // Qt's step is a whole line
    setSelectionMode(selection == Selection::Single ? SingleSelection : ExtendedSelection);
}

// Defined here, where Model and Delegate are complete types, as the unique_ptr members need that
// to delete them.
LineList::~LineList() = default;

void LineList::set_tab_stops(const std::vector<int> &stops)
{
    delegate_->set_stops(stops);
    // No line has changed, so the model gives Qt no reason to lay out again.
    scheduleDelayedItemsLayout();
}

const std::vector<int> &LineList::tab_stops() const
{
    return delegate_->stops();
}

int LineList::x_of_stop(int dialog_units) const
{
    // From the viewport's place to the list's own: with the viewport at 1, the stop at 82 and the
    // list scrolled by 20, the answer is 63.
    return viewport()->x() + delegate_->x_of_stop(dialog_units) - horizontalScrollBar()->value();
}

void LineList::set_searched_column(int column)
{
    model_->searched_column = column;
}

// Starts over: the model's reset drops the selection, and the list is back at its beginning. In a
// single selection no line is current afterwards, since make_current leaves such lists alone.
void LineList::set_lines(std::vector<Line> lines)
{
    delegate_->measure_again();
    is_pressed_ = false; // the line under the mouse is another now
    model_->set(std::move(lines));
    verticalScrollBar()->setValue(0);
    make_current(0); // "select all" and keys start from there
}

void LineList::set_texts(const QStringList &texts)
{
    std::vector<Line> lines;
    for (const QString &text : texts)
        lines.push_back({text});
    set_lines(std::move(lines));
}

void LineList::reload(std::vector<Line> lines)
{
    // Selection, current line and scroll position are taken down before set_lines discards them,
    // and by id, because a line's number may belong to another one afterwards. Id 0 stands for no
    // id and can't be found again.
    std::vector<qint64> selected = selected_ids();
    std::erase(selected, 0);
    const qint64 current = current_id();
    const int top = verticalScrollBar()->value();
    const qint64 top_id = top > 0 && top < count() ? id(top) : 0; // a list at its beginning stays there

    set_lines(std::move(lines));
    // Without the test for 0, the first line that has no id would be taken for the earlier one.
    const auto line_again = [this](qint64 id) { return id ? line_of(id) : -1; };
    if (selectionMode() == SingleSelection) {
        // When the chosen line is gone, -1 leaves nothing chosen.
        select_quietly(line_again(current));
    } else {
        select_ids(selected);
        const int same = line_again(current);
        make_current(same < 0 ? first_selected() : same);
    }
    executeDelayedItemsLayout(); // which tells how far the list can be scrolled
    const int same_top = line_again(top_id);
    verticalScrollBar()->setValue(same_top < 0 ? top : same_top);
}

void LineList::clear()
{
    set_lines({});
}

void LineList::disable_line(int line)
{
    // To be called after set_lines, which forgets what was disabled.
    model_->disabled.insert(line);
}

void LineList::add_line(const Line &line)
{
    insert_line(count(), line);
}

void LineList::insert_line(int at, const Line &line)
{
    delegate_->came(line);
    model_->insert(at, line);
    // The first line to come is made current, as set_lines does for a list that isn't empty.
    if (count() == 1)
        make_current(0);
}

void LineList::replace_line(int at, const Line &line)
{
    // Both are asked beforehand, as `||` would skip the second. The order matters: when the old
    // line was the widest, `goes` forgets the width and `came` leaves it so, until sizeHint
    // measures the new line with the rest.
    const bool narrower = delegate_->goes(lines().at(at));
    const bool wider = delegate_->came(line);
    model_->replace(at, line);
    // The number of rows is the same, so a changed width needs a layout of its own.
    if (narrower || wider)
        scheduleDelayedItemsLayout();
}

void LineList::remove_line(int at)
{
    delegate_->goes(lines().at(at));
    if (selectionMode() == SingleSelection && current() == at) // or Qt would select its neighbour
        select_quietly(-1);
    model_->remove(at);
}

void LineList::make_current(int line)
{
    // NoUpdate moves the current line without selecting it. A number outside the list, as 0 in an
    // empty one, does nothing.
    if (selectionMode() == ExtendedSelection && line >= 0 && line < count())
        selectionModel()->setCurrentIndex(model_->index(line), QItemSelectionModel::NoUpdate);
}

int LineList::count() const
{
    return model_->lines.size();
}

const std::vector<Line> &LineList::lines() const
{
    return model_->lines;
}

const QString &LineList::text(int line) const
{
    // `at` throws std::out_of_range for a number outside the list; `id` does the same.
    return lines().at(line).text;
}

qint64 LineList::id(int line) const
{
    return lines().at(line).id;
}

QStringList LineList::texts() const
{
    QStringList texts;
    for (const Line &line : lines())
        texts += line.text;
    return texts;
}

int LineList::line_of(qint64 id) const
{
    // The first line with this id, searched from the top; -1 if there is none.
    const auto found = std::ranges::find(lines(), id, &Line::id);
    return found == lines().end() ? -1 : found - lines().begin();
}

int LineList::line_of_text(const QString &text) const
{
    const auto found = std::ranges::find(lines(), text, &Line::text);
    return found == lines().end() ? -1 : found - lines().begin();
}

int LineList::current() const
{
    const QModelIndex index = currentIndex();
    // Qt makes a line current, but not selected, when the list gets the focus.
    if (selectionMode() == SingleSelection && !selectionModel()->isSelected(index))
        return -1;
    // An invalid index has row -1, which is the answer for no current line.
    return index.row();
}

qint64 LineList::current_id() const
{
    return current() < 0 ? 0 : id(current());
}

bool LineList::is_selected(int line) const
{
    return selectionModel()->isSelected(model_->index(line));
}

std::vector<int> LineList::selected() const
{
    std::vector<int> selected;
    for (const QItemSelectionRange &range : selectionModel()->selection())
        for (int line = range.top(); line <= range.bottom(); ++line)
            selected.push_back(line);
    // Qt keeps the ranges in the order in which they were selected, so the lines have to be
    // sorted.
    std::ranges::sort(selected);
    return selected;
}

std::vector<qint64> LineList::selected_ids() const
{
    std::vector<qint64> ids;
    for (const int line : selected())
        ids.push_back(id(line));
    return ids;
}

int LineList::first_selected() const
{
    const std::vector<int> lines = selected();
    // Also -1 when no line is current, even if some are selected.
    return lines.empty() || current() < 0 ? -1 : lines.front();
}

void LineList::choose(int line)
{
    // Selects before the signal, so that handlers find the line chosen. With -1 the choice is
    // taken back and no signal comes.
    select_quietly(line);
    if (line >= 0 && line < count())
        emit line_clicked(line);
}

void LineList::select_quietly(int line)
{
    if (line < 0) {
        // In an extended selection the current line stays, and keys go on from there. In a single
        // one it would look like a choice, so it is cleared too.
        selectionModel()->clearSelection();
        if (selectionMode() == SingleSelection)
            selectionModel()->clearCurrentIndex();
        return;
    }
    // Replaces the earlier selection: Qt asks selectionCommand without an event, which gives
    // ClearAndSelect in a single selection and here as well in an extended one.
    setCurrentIndex(model_->index(line));
    if (isVisible()) // otherwise Qt scrolls when the list is shown and has its size
        scrollTo(currentIndex());
}

void LineList::set_selected(int line, bool selected)
{
    if (selected == is_selected(line)) // a list is often gone through whole
        return;
    selectionModel()->select(model_->index(line),
                             selected ? QItemSelectionModel::Select : QItemSelectionModel::Deselect);
}

void LineList::select_ids(const std::vector<qint64> &ids)
{
    const std::unordered_set<qint64> wanted(ids.begin(), ids.end());
    QItemSelection selection;
    for (int line = 0; line < count(); ++line) {
        const int first = line;
        while (line < count() && wanted.contains(id(line)))
            ++line;
        if (line > first)
            selection.append({model_->index(first), model_->index(line - 1)});
    }
    // Not in one step: Qt would compare each line selected before with each one selected now.
    selectionModel()->clearSelection();
    selectionModel()->select(selection, QItemSelectionModel::Select);
}

void LineList::select_all(bool selected)
{
    if (selected)
        selectAll();
    else
        clearSelection();
}

QItemSelectionModel::SelectionFlags LineList::selectionCommand(const QModelIndex &index,
                                                               const QEvent *event) const
{
    // Code selects alike whatever keys are held down, and in a single selection Ctrl deselects nothing.
    if (!event || selectionMode() == SingleSelection)
        return index.isValid() ? QItemSelectionModel::ClearAndSelect : QItemSelectionModel::NoUpdate;
    // Reached with an event in an extended selection; what Qt answers is kept unless it extends a
    // range.
    const auto command = QListView::selectionCommand(index, event);
    if (command != QItemSelectionModel::SelectCurrent || !event->isInputEvent())
        return command;
    // Shift selects a range in place of what was selected, Ctrl and Shift add it.
    const bool adds = static_cast<const QInputEvent *>(event)->modifiers() & Qt::ControlModifier;
    return adds ? command : command | QItemSelectionModel::Clear;
}

void LineList::mousePressEvent(QMouseEvent *event)
{
    // Qt hears of a press only with the left button on a line. A click on the empty space below
    // therefore leaves the selection as it is.
    is_pressed_ = event->button() == Qt::LeftButton && indexAt(event->pos()).isValid();
    if (is_pressed_)
        QListView::mousePressEvent(event);
}

void LineList::mouseMoveEvent(QMouseEvent *event)
{
    // Dragging that began beside the lines, or before they were replaced, selects nothing.
    if (is_pressed_)
        QListView::mouseMoveEvent(event);
}

void LineList::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->button() == Qt::RightButton) {
        emit right_clicked();
        return;
    }
    // Reads the flag and resets it in one step. If set_lines ran while the button was down, this
    // release is no click on the new line.
    if (!std::exchange(is_pressed_, false))
        return;
    QListView::mouseReleaseEvent(event);
    if (currentIndex().isValid())
        emit line_clicked(currentIndex().row());
}

void LineList::mouseDoubleClickEvent(QMouseEvent *event)
{
    // The second press of a double click comes here and doesn't set `is_pressed_`, so its release
    // sends no second line_clicked.
    if (event->button() != Qt::LeftButton)
        return;
    if (const QModelIndex index = indexAt(event->pos()); index.isValid())
        emit line_double_clicked(index.row());
    emit double_clicked_anywhere();
}

void LineList::contextMenuEvent(QContextMenuEvent *event)
{
    // The mouse's right button is reported on its release, so a menu event from the mouse would
    // report it twice.
    if (event->reason() == QContextMenuEvent::Keyboard)
        emit right_clicked();
}

bool LineList::event(QEvent *event)
{
    // Enter ends a search. This comes before the press, which the window may take for a command of its own.
    if (event->type() == QEvent::ShortcutOverride && is_enter(*static_cast<QKeyEvent *>(event)))
        model_->typed.clear();
    return QListView::event(event);
}

void LineList::keyboardSearch(const QString &letter)
{
    QString &typed = model_->typed;
    if (model_->typed_at.msecsTo(now()) > 1000) // a name that is typed without haste is still one name
        typed.clear();
    const bool is_new = typed.isEmpty();
    const bool selects_current = is_new && letter == " ";
    // A space belongs to a search under way, as in "Kim Lang", but doesn't begin one. Characters
    // that can't be printed are no part of a name.
    if (selects_current || !letter.at(0).isPrint())
        return;
    model_->typed_at = now();
    typed += letter;
    const bool searches_one_column = model_->searched_column > 0;
    const int next = currentIndex().row() + 1, here = std::max(next - 1, 0);
    int line = model_->line_with_typed(is_new && !searches_one_column ? next : here);
    // The same letter again and again goes from name to name, unless one begins so, as "Aaron" does.
    if (line < 0 && !searches_one_column && typed.count(letter) == typed.size()) {
        // Typed "aa" without such a name: the letter occurs twice in two characters, so the search
        // falls back to "a" and goes on behind the current line.
        typed = letter;
        line = model_->line_with_typed(next);
    }
    // The typed text is kept even when nothing fits, so the next letter within the pause is added
    // to it.
    if (line < 0)
        emit nothing_found();
    else
        setCurrentIndex(model_->index(line));
}

void LineList::keyPressEvent(QKeyEvent *event)
{
    if (event->key() == Qt::Key_Left || event->key() == Qt::Key_Right) {
        // Left and Right scroll sideways by the step set in the constructor and leave the current
        // line alone.
        horizontalScrollBar()->triggerAction(event->key() == Qt::Key_Left ? QScrollBar::SliderSingleStepSub
                                                                          : QScrollBar::SliderSingleStepAdd);
        return;
    }
    // The focus may have made a line current that isn't selected, which `current` reports as none.
    const bool is_first_choice = selectionMode() == SingleSelection && current() < 0;
    if (is_first_choice)
        selectionModel()->clearCurrentIndex(); // so that the first key chooses the first line
    const QModelIndex earlier_current = currentIndex();
    const QItemSelection earlier_selection = selectionModel()->selection();
    if (is_first_choice && event->key() == Qt::Key_End)
        setCurrentIndex(model()->index(count() - 1, 0)); // Qt would choose the first line
    else
        QListView::keyPressEvent(event);
    // Both are compared: in an extended selection a key can move the current line alone, or change
    // the selection on the same line.
    const bool changed =
        currentIndex() != earlier_current || selectionModel()->selection() != earlier_selection;
    if (changed && currentIndex().isValid()) {
        // Set while the handlers of line_clicked run, and put back afterwards even if one throws.
        const QScopedValueRollback moved_by_key(is_moved_by_key_, true);
        emit line_clicked(currentIndex().row());
    }
    // Qt hands Enter on to the window even where the list has just acted on it.
    if (is_enter(*event) && currentIndex().isValid() &&
        isSignalConnected(QMetaMethod::fromSignal(&LineList::activated)))
        event->accept();
}

void LineList::changeEvent(QEvent *event)
{
    QListView::changeEvent(event);
    if (event->type() != QEvent::FontChange && event->type() != QEvent::StyleChange)
        return;
    // Another font or style can change the width of characters, so neither the columns nor the
    // widest line hold any longer.
    delegate_->measure_again();
    scheduleDelayedItemsLayout();
}
