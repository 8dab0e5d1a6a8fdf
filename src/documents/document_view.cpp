#include "documents/document_view.h"

#include <QScrollBar>

DocumentView::DocumentView(const char *list_name, const char *text_name, QWidget *parent)
    : QStackedWidget(parent), list_(new LineList(list_name, this)), text_(new QPlainTextEdit(this))
{
    text_->setObjectName(text_name);
    text_->setReadOnly(true);
    text_->setTextInteractionFlags(Qt::TextSelectableByMouse | Qt::TextSelectableByKeyboard);
    text_->setLineWrapMode(QPlainTextEdit::NoWrap);
    addWidget(list_);
    addWidget(text_);
}

void DocumentView::show_document(std::vector<Line> lines)
{
    list_->set_lines(std::move(lines));
    if (currentWidget() == text_)
        fill_text();
}

void DocumentView::replace_line(int at, const Line &line)
{
    list_->replace_line(at, line);
    if (currentWidget() != text_)
        return;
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
