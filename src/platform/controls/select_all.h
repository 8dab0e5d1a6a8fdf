// The labels "*" and "-*" beside a list of several selected lines: a click selects every line, or none.
#pragma once

#include "platform/controls/line_list.h"

#include <functional>

class SelectAll : public QWidget {
    Q_OBJECT

public:
    explicit SelectAll(LineList *list, QWidget *parent = nullptr, const char *all_name = "star",
                       const char *none_name = "nostar");
    // For what is no list, or not always the same one.
    SelectAll(const std::function<void(bool all)> &select, QWidget *parent, const char *all_name = "star",
              const char *none_name = "nostar");

signals:
    void selected(bool all); // after the list's lines have changed
};

// Fills the list with every line selected but those that were there before and not selected. `key` tells
// which lines are the same.
void refill_selected(LineList &list, std::vector<Line> lines,
                     const std::function<QString(const Line &line)> &key);
