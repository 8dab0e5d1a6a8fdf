/*
 * Shows the lines of a document as a list or as plain text; the list holds the lines, and the text
 * is written from them. A document comes either as finished lines or as a function that is kept,
 * so that renew() can call it again whenever the view is shown. Changes reach the text only while
 * it is on show, and toggle_text() fills it just before it appears.
 */
#include "documents/document_view.h"

#include "platform/controls/busy_pointer.h"
#include "platform/controls/key_command.h"

#include <QScrollBar>

DocumentView::DocumentView(const char *list_name, const char *text_name, QWidget *parent)
    : Guarded(parent), list_(new LineList(list_name, this)), text_(new QPlainTextEdit(this))
{
    text_->setObjectName(text_name);
    text_->setReadOnly(true);
    text_->setTextInteractionFlags(Qt::TextSelectableByMouse | Qt::TextSelectableByKeyboard);
    text_->setLineWrapMode(QPlainTextEdit::NoWrap);
    ignore_enter(list_);
    addWidget(list_);
    addWidget(text_);
}

void DocumentView::show_made(std::function<std::vector<Line>()> make)
{
    const BusyPointer busy;
    show_document(make());
    // Stored last, because show_document() clears make_; set earlier, it would be lost and renew()
    // would do nothing.
    make_ = std::move(make);
}

void DocumentView::show_document(std::vector<Line> lines)
{
    make_ = nullptr;
    list_->set_lines(std::move(lines));
    if (currentWidget() == text_)
        fill_text();
}

void DocumentView::replace_line(int at, const Line &line)
{
    list_->replace_line(at, line);
    if (currentWidget() == text_)
        fill_text_again();
}

void DocumentView::showEvent(QShowEvent *event)
{
    Guarded::showEvent(event);
    renew();
}

// Where a line stands now. Several lines of a document may have one match, and many have none: the same text
// tells them apart, or else their order.
static int line_again(const Line &line, int before, const std::vector<Line> &lines)
{
    int found = -1;
    // Pairs compare from left to right, and false comes before true, so an equal text beats any
    // nearness. For a line that stood at 5, the same text at 9 wins over a changed text at 5. Of
    // two equal ranks the earlier line stays.
    const auto rank = [&](int at) { return std::pair(lines[at].text != line.text, std::abs(at - before)); };
    for (int at = 0; at < static_cast<int>(lines.size()); ++at)
        if (lines[at].id == line.id && (found < 0 || rank(at) < rank(found)))
            found = at;
    return found;
}

void DocumentView::renew()
{
    if (!make_ || !isVisible())
        return;
    const BusyPointer busy;
    // A copy, since reload() replaces the lines by which the old places are found again.
    const std::vector<Line> before = list_->lines();
    const int current = list_->current(), top = list_->verticalScrollBar()->value();
    list_->reload(make_());
    const auto now_at = [&](int line) {
        const bool was_there = line >= 0 && line < static_cast<int>(before.size());
        return was_there ? line_again(before[line], line, list_->lines()) : -1;
    };
    list_->select_quietly(now_at(current));
    const int same_top = now_at(top);
    // The value of the scroll bar is used as the index of the top line. If that line is gone, the
    // bar returns to its old value.
    list_->verticalScrollBar()->setValue(same_top < 0 ? top : same_top);
    if (currentWidget() == text_)
        fill_text_again();
}

void DocumentView::fill_text_again()
{
    // Read before filling, because setPlainText() goes back to the beginning of the text.
    const int top = text_->verticalScrollBar()->value();
    fill_text();
    text_->verticalScrollBar()->setValue(top);
}

void DocumentView::toggle_text()
{
    if (currentWidget() == text_)
        return setCurrentWidget(list_);
    fill_text();
    setCurrentWidget(text_);
}

void DocumentView::fill_text()
{
    QString text;
    for (const Line &line : list_->lines())
        text += line.text + "\n";
    text_->setPlainText(text);
}
