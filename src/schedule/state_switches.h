// The states of matches as filters of a list: each shows how many matches are in that state, and a click
// decides whether the list's next loading shows them.
#pragma once

#include "platform/controls/counts.h"
#include "platform/controls/switch.h"
#include "schedule/listed_states.h"

#include <vector>

struct StateFilterSetting {
    int state; // its place in `listed_states`
    QString name, key;
    QString tip = {}; // until it shows a count
};

void colour_caption(QLabel *caption, const QColor &colour); // black on that colour

class StateSwitches : public Counts {
    Q_OBJECT

public:
    // Without the names of the two further counts, all matches and listed lines, it has none of them.
    StateSwitches(const std::vector<StateFilterSetting> &settings, const char *total_name,
                  const char *lines_name, QWidget *parent);

    StateFilters filters() const;
    void set_filters(const StateFilters &filters); // and stores them
    void turn_on(const QString &match_state);      // does nothing for a bye
    void show_counts(const StateCounts &counts, int lines);
    void colour_captions(const QColor &colour);
    const std::vector<QLabel *> &captions() const { return captions_; } // of the states, then of all matches

private:
    struct Filter {
        Switch *label;
        QString key;
    };

    std::array<Filter, listed_states.size()> filters_ = {}; // a list may lack some
    QLabel *total_ = nullptr, *lines_ = nullptr;
    std::vector<QLabel *> captions_;
};
