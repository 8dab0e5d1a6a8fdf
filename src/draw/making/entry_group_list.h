// The seeds, the players or the reserves of an event in its draw configuration, with the buttons that belong
// to their list.
#pragma once

#include "draw/making/draw_config_rules.h"
#include "platform/controls/line_list.h"

#include <QBoxLayout>
#include <QLabel>

class EntryGroupList : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *list, *count, *all, *none, *details, *search;
    };
    EntryGroupList(const QString &heading, EntryGroup group, const Names &names, QWidget *parent);

    const QString &heading() const { return heading_; }
    EntryGroup group() const { return group_; }
    LineList *list() const { return list_; }
    void show_entries(const DrawSetup &setup);
    void add_button(QWidget *button);
    bool is_any_selected() const; // says so when none is

private:
    void show_details() const;

    QString heading_;
    EntryGroup group_;
    QStringList names_; // of the entries, line for line
    LineList *list_;
    QLabel *count_;
    QVBoxLayout *buttons_;
};
