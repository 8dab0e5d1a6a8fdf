// Lists matches across days, courts and events, or by a player's name, and changes those chosen there.
#pragma once

#include "platform/controls/guarded.h"
#include "platform/controls/text_boxes.h"
#include "schedule/assistant/match_selectors.h"
#include "schedule/assistant/move_strip.h"
#include "schedule/days/time_boxes.h"
#include "schedule/match_list.h"

// One page with selectors and a search box above, the list in the middle, and the actions below.
// The owner calls prepare to begin with an empty list and fresh choices, and load_days or
// load_events when those change. Each list is made through load, and made_ remembers by which way,
// so that the list can be made again when the page is shown.
class MatchListsTab : public Guarded<QWidget> {
    Q_OBJECT

public:
    explicit MatchListsTab(QWidget *parent);

    void prepare();
    void load_days();
    void load_events() { selectors_->load_events(); }

protected:
    void showEvent(QShowEvent *event) override;

private:
    enum class Made { NotYet, BySelectors, ByPartOfName, ByName }; // what the list shows

    void explain_counts();
    void arrange();
    QLayout *make_search_row();
    QLayout *make_match_row();
    QLayout *make_time_row();

    void load(Made by);
    void search(Made by);
    ListMatches choice(const StateFilters &filters);
    bool can_search_again() const;

    void set_time(const std::vector<qint64> &sids, const MatchTime &time);
    void set_chosen_time(const std::vector<qint64> &sids);
    void grab_time(qint64 sid);
    void distribute(const std::vector<qint64> &sids);
    void mark(const std::vector<qint64> &changed);

    // Members are initialised in this order: words_ is needed for the shape of the list, and
    // moves_ is given matches_.
    const Words words_;
    MatchSelectors *selectors_;
    TextBox *name_;
    MatchList *matches_;
    TimeBoxes *time_;
    MoveStrip *moves_;
    Made made_ = Made::NotYet;
};
