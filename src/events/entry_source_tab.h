// What every tab of the add-to-event window has: a list of names, what searches it and selects in it, and the
// button that adds the selected names to the target event.
#pragma once

#include "events/entry_batch.h"
#include "platform/controls/line_list.h"

#include <QCheckBox>
#include <QHBoxLayout>
#include <QLabel>

class EntrySourceTab : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *list, *count, *all, *none, *search, *details, *reserve, *add, *progress;
    };
    EntrySourceTab(const Names &names, QWidget *parent);

    void show_names(std::vector<Line> names, bool with_points = false); // "Ann Lee(4.5)"
    void show_hidden(qint64 all); // beside the count: how many of these the filter hides
    const QString &hidden() const { return hidden_; }
    void clear_names();
    QStringList names() const; // without points
    QStringList selected_names() const;

    BatchResult add_selected_to(qint64 eid);
    void put_beside_search(QWidget *button);

signals:
    void add_wanted();

protected:
    LineList *list() const { return list_; }
    void put_above_list(QLayout *row);

    virtual BatchResult add(const EntryBatch &batch);

private:
    QString name(int line) const;
    void show_details();

    LineList *list_;
    QLabel *count_;
    QHBoxLayout *buttons_;
    QCheckBox *as_reserve_;
    QLabel *progress_;
    QString hidden_; // by the filter
    bool with_points_ = false;
};
