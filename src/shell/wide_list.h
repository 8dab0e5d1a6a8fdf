// A list whose lines are wider than its place. The titles of the columns scroll along, and a double click on
// a line jumps to the columns on the right and back.
#pragma once

#include "platform/controls/line_list.h"

struct ColumnTitle {
    QString text;
    int stop; // in dialog units
};

struct WideListShape {
    enum class KeyOpens { ByAnyClick, ByRightClick };

    const char *list_name, *heading_name;
    std::vector<int> tab_stops;
    std::vector<ColumnTitle> titles;
    QString heading_tip, key; // the key explains the titles; empty: nothing does
    KeyOpens key_opens;
    int jump; // in twips
    LineList::Selection selection = LineList::Selection::Multiple;
};

class WideList : public QWidget {
    Q_OBJECT

public:
    WideList(const WideListShape &shape, QWidget *parent);

    LineList *list() const { return list_; }

private:
    void jump(int distance);

    LineList *list_;
};
