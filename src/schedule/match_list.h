// A list of matches with the filters of their states and the switch "hfr": whether a change has the whole
// list loaded anew, or the changed lines alone.
#pragma once

#include "platform/controls/guarded.h"
#include "schedule/match_lines.h"
#include "schedule/state_switches.h"
#include "shell/wide_list.h"

#include <functional>
#include <optional>

// Lists the same choice of matches each time, as the records are then.
using ListMatches = std::function<ListedMatches()>;

// What a list shows, read from the records whenever it is needed.
struct MatchSource {
    std::function<ListMatches(const StateFilters &filters)> choice; // what the director has chosen by now
    // New lines of these matches, in this order. One without a line has left the list.
    std::function<std::vector<Line>(const std::vector<qint64> &sids)> lines;
    std::function<std::optional<QString>(qint64 sid)> details; // none: the match is gone
    // False: what the list was made from is no more, and changed lines are refreshed in place.
    std::function<bool()> can_load = [] { return true; };
};

struct MatchListShape {
    WideListShape list;
    std::vector<StateFilterSetting> states;
    const char *total_name, *lines_name;
    const char *hold_name;
    QString hold_tip, hold_key;
    QString hold_refusal; // of a very long list; empty: none is too long
    QString gone;         // behind the sport's word, when a clicked match is gone
};

class MatchList : public Guarded<WideList> {
    Q_OBJECT

public:
    MatchList(const MatchListShape &shape, const MatchSource &source, QWidget *parent);

    // Beside the list, wherever its window has room for them.
    StateSwitches *states() const { return states_; }
    Switch *hold() const { return hold_; }

    void load();
    void load(const ListMatches &matches); // another choice than the source's
    // For the director who comes back to the list: repeats the last loading, whatever is chosen by now, or
    // refreshes the lines in place. Selection and scrolling stay, but matches that were played meanwhile are
    // no longer selected.
    void load_again();
    bool is_loaded() const { return static_cast<bool>(loaded_); }
    void clear();
    void clear_lines();                                    // the counts stay
    void matches_changed(const std::vector<qint64> &sids); // loads the list, or refreshes these lines
    // Whatever the filters say. Lines that stay keep their places, but stand in the order given; new ones
    // come last. Counts and the order of the list wait for the next loading.
    void refresh_lines(const std::vector<qint64> &sids);
    void result_saved(qint64 sid, bool hold_refresh);

    std::vector<qint64> chosen() const { return list()->selected_ids(); }
    std::vector<qint64> listed() const;
    void select_seeds(bool selected);

protected:
    void hideEvent(QHideEvent *event) override;

private:
    void show_matches(ListedMatches matches,
                      void (LineList::*fill)(std::vector<Line>) = &LineList::set_lines);
    void show_details();
    void hold_switched(bool on, const QString &key, const QString &refusal);
    void drop_gone_matches();

    const MatchSource source_;
    ListMatches loaded_;
    std::vector<CountedMatch> counted_; // as they were when the list was loaded
    QSet<qint64> played_;               // of the selected ones, when the list was left
    const QString gone_;
    StateSwitches *states_;
    Switch *hold_;
};
