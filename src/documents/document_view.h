// A document of a page: its lines, each with the id of its match, as a list or as text that can be copied.
#pragma once

#include "platform/controls/line_list.h"

#include <QPlainTextEdit>
#include <QStackedWidget>

class DocumentView : public QStackedWidget {
    Q_OBJECT

public:
    DocumentView(const char *list_name, const char *text_name, QWidget *parent); // shows the list

    LineList *list() const { return list_; } // its texts are changed here alone: both show the same

    void show_document(std::vector<Line> lines);
    void replace_line(int at, const Line &line); // selection and scrolling stay
    void toggle_text();

private:
    void fill_text();

    LineList *list_;
    QPlainTextEdit *text_; // filled while it is shown
};
