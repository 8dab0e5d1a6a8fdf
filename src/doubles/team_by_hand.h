// A team made by hand: two free names, picked in the grid one after the other.
#pragma once

#include "doubles/raw_entry_grid.h"
#include "platform/controls/switch.h"

#include <QCheckBox>
#include <QGridLayout>
#include <optional>

class TeamByHand : public QWidget {
    Q_OBJECT

public:
    TeamByHand(RawEntryGrid *grid, QWidget *parent);

    void set_event(qint64 eid) { eid_ = eid; }
    void pick(const RawEntryGrid::Name &name);
    void clear();

signals:
    void team_made(const QString &team);

private:
    struct Place {
        Switch *label = nullptr; // on: the next name goes here
        std::optional<RawEntryGrid::Name> name;
    };
    void add_place(int place, const char *caption, const char *clear, const char *details);
    bool holds(int place, const QString &name) const;
    QString name_in(int place) const;
    void fill(int place, const std::optional<RawEntryGrid::Name> &name);
    void set_next(int place);
    void make();

    qint64 eid_ = 0;
    RawEntryGrid *grid_;
    QGridLayout *layout_;
    std::array<Place, 2> places_;
    int next_ = 0;
    QCheckBox *auto_complete_;
};
