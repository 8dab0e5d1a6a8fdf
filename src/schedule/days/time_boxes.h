// The three lists "nb/at", hour and minute, of which a time of play is put together.
#pragma once

#include "schedule/days/match_times.h"

#include <QComboBox>
#include <array>

class TimeBoxes : public QWidget {
    Q_OBJECT

public:
    enum class Without { Excluded, Offered }; // a time. Offered: each list begins with an empty entry
    using Texts = std::array<const char *, 3>;

    // The boxes' names and, where there is room, a caption before each.
    TimeBoxes(const Texts &names, Without without, QWidget *parent, const Texts &captions = {});

    const std::array<QComboBox *, 3> &boxes() const { return boxes_; }

    MatchTime time() const;
    // A box without the entry keeps its own.
    void show_time(const MatchTime &time);
    bool has_minute() const;
    // "enter hour", for example; empty: a time is chosen, or none where that is offered.
    QString missing_part() const;

private:
    Without without_;
    std::array<QComboBox *, 3> boxes_;
};
