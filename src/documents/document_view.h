// A document of a page: its lines, each with the id of its match, as a list or as text that can be copied.
#pragma once

#include "platform/controls/guarded.h"
#include "platform/controls/line_list.h"

#include <QPlainTextEdit>
#include <QStackedWidget>
#include <functional>

class DocumentView : public Guarded<QStackedWidget> {
    Q_OBJECT

public:
    DocumentView(const char *list_name, const char *text_name, QWidget *parent); // shows the list

    LineList *list() const { return list_; } // its texts are changed here alone: both show the same

    void show_document(std::vector<Line> lines);
    // Shows what `make` returns, and makes it anew whenever the director comes back to it: results, moves and
    // replacements are entered elsewhere meanwhile. Selection and scrolling stay.
    void show_made(std::function<std::vector<Line>()> make);
    void renew();                                // what is on show, now
    void replace_line(int at, const Line &line); // selection and scrolling stay
    void toggle_text();

protected:
    void showEvent(QShowEvent *event) override;

private:
    void fill_text();
    void fill_text_again(); // scrolling stays

    LineList *list_;
    QPlainTextEdit *text_; // filled while it is shown
    std::function<std::vector<Line>()> make_;
};
