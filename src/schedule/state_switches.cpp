/*
 * Holds one switch for each state that a list offers and translates between the switches, the
 * stored settings and a StateFilters value. The array is indexed by state, and a state the list
 * lacks keeps a null label, which the loops check. turn_on goes through filters() and
 * set_filters(), so switch and setting change together.
 */
#include "schedule/state_switches.h"

#include "core/setting_box.h"
#include "platform/controls/make.h"

StateSwitches::StateSwitches(const std::vector<StateFilterSetting> &settings, const char *total_name,
                             const char *lines_name, QWidget *parent)
    : Counts(parent)
{
    for (const auto &[state, name, key, tip] : settings) {
        Switch *label = make_setting_switch(name.toUtf8(), {}, Switch::Look::Filter, key, this);
        label->setToolTip(tip);
        filters_[state] = {label, key};
        captions_.push_back(add(label, listed_states[state].word));
    }
    // Follows the states in captions_, and so is coloured with them; the count of lines below is
    // left out.
    if (total_name)
        captions_.push_back(add(total_ = make_label(total_name, {}, this), "total"));
    if (lines_name)
        add(lines_ = make_label(lines_name, {}, this), "cnt")->setToolTip("count");
}

StateFilters StateSwitches::filters() const
{
    StateFilters filters;
    // A state without a switch reads as not shown.
    for (size_t state = 0; state < filters_.size(); ++state)
        filters.shown[state] = filters_[state].label && filters_[state].label->is_on();
    return filters;
}

void StateSwitches::set_filters(const StateFilters &filters)
{
    for (size_t state = 0; state < filters_.size(); ++state) {
        const auto &[label, key] = filters_[state];
        const bool on = filters.shown[state];
        // Switches that already stand right are skipped, so only changed settings are written.
        if (!label || label->is_on() == on)
            continue;
        label->set_on(on);
        program().change_setting(key, on ? "1" : "0");
    }
}

void StateSwitches::turn_on(const QString &match_state)
{
    // A negative index means the state has no place among the listed ones.
    const int state = listed_state_index(match_state);
    if (state < 0)
        return;
    StateFilters with_it = filters();
    with_it.shown[state] = true;
    set_filters(with_it);
}

void StateSwitches::show_counts(const StateCounts &counts, int lines)
{
    for (size_t state = 0; state < filters_.size(); ++state)
        if (filters_[state].label)
            show_count(filters_[state].label, counts.of_state[state]);
    if (total_)
        show_count(total_, counts.total);
    if (lines_)
        show_count(lines_, lines);
}

void colour_caption(QLabel *caption, const QColor &colour)
{
    QPalette colours;
    colours.setColor(QPalette::Window, colour);
    colours.setColor(QPalette::WindowText, Qt::black);
    caption->setPalette(colours);
    // A label doesn't paint its Window colour by itself; without this only the text colour would
    // show.
    caption->setAutoFillBackground(true);
}

void StateSwitches::colour_captions(const QColor &colour)
{
    for (QLabel *caption : captions_)
        colour_caption(caption, colour);
}
