// The events or days that a part of the website may cover. All are chosen until the director takes some out,
// and again once draws or days were saved.
#pragma once

#include "platform/controls/line_list.h"
#include "platform/database.h"

#include <functional>

struct OfferedLinesShape {
    const char *list, *all, *none; // the names of the controls
    QString title;
    std::function<std::vector<Line>()> read;
    std::function<QString(const Line &line)> key; // tells which lines are the same
};
OfferedLinesShape offered_days(const char *list, const char *all, const char *none,
                               std::vector<Line> (*read)(Database &db));

class OfferedLines : public QWidget {
    Q_OBJECT

public:
    OfferedLines(OfferedLinesShape shape, QWidget *parent);

    void load();    // all are chosen then
    void refresh(); // what the director took out stays out

    QStringList chosen() const; // their keys
    std::vector<qint64> chosen_ids() const { return list_->selected_ids(); }
    qint64 left_out() const { return list_->count() - std::ssize(chosen_ids()); } // how many

private:
    const OfferedLinesShape shape_;
    LineList *list_;
};
