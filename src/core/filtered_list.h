// A list to select several lines from, with its filter menu, its count, and the labels that select all lines
// or none.
#pragma once

#include "core/filter_menu.h"
#include "platform/controls/line_list.h"
#include "platform/database.h"

#include <QLabel>

class FilteredList : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *menu, *list, *count;
        QString setting; // that keeps the filter
    };
    using Read = std::function<std::vector<Line>(Database &db, const QString &filter)>;

    using CountAll = std::function<qint64(Database &db)>; // whom no filter hides

    FilteredList(const QString &heading, const Names &names, FilterMenu::Kind kind, Read read,
                 CountAll count_all, QWidget *parent);

    LineList *list() const { return list_; }
    void load(); // what passes the filter
    void show_lines(std::vector<Line> lines);
    const QString &hidden() const { return hidden_; } // " (3 hidden by filter)", also beside the count

signals:
    void filter_changed();

private:
    Read read_;
    CountAll count_all_;
    FilterMenu *menu_;
    LineList *list_;
    QLabel *count_;
    QString hidden_;
};
