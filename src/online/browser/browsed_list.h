// One list of the entries browser: below its heading and the number of its lines, with a button that searches
// it.
#pragma once

#include "platform/controls/line_list.h"

#include <QLabel>

class BrowsedList : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *list, *heading, *count, *search;
    };
    BrowsedList(const Names &names, const QString &heading, QWidget *parent);

    LineList *list() const { return list_; }
    void show_lines(std::vector<Line> lines, const QString &heading = {}); // empty: its first one
    void remove_line(int line);

private:
    const QString first_heading_;
    LineList *list_;
    QLabel *heading_, *count_;
};
