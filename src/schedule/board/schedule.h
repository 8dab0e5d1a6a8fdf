// The order of play: unscheduled matches, the clipboard, and the matches of each court of each day
#pragma once

#include "schedule/board/court_label.h"
#include "schedule/board/top_lists.h"
#include "schedule/days/time_boxes.h"
#include "schedule/lost_places.h"
#include "schedule/match_buttons.h"
#include "schedule/moves.h"
#include "shell/list_menu.h"
#include "shell/shell.h"

class Schedule : public FeatureWindow {
    Q_OBJECT

public:
    explicit Schedule(QWidget *parent);

    void prepare() override;
    void about_to_show() override;

    void loadschedule(); // the unscheduled matches, of the chosen event
    // Both bring the board to the front, if the draw that is there may be left.
    void load_events_matches(qint64 eid);
    void findmatch(qint64 sid);

private:
    void lay_out();
    QLayout *make_top_buttons();
    QLayout *make_court_buttons();
    QLayout *make_court_row();
    QLayout *make_top_arrows();
    QLayout *make_court_arrows();
    QLayout *make_bottom_strip();
    void fill_day_menu();
    void fill_court_menu();

    void load_days();
    void load_court();

    void place_chosen();
    void place_clipboard();
    void take_off_court(MatchList &to, const std::vector<qint64> &sids);
    void put_on_clipboard(const std::vector<qint64> &sids);
    void take_from_clipboard();
    void take_whole_clipboard();
    void move_to_destination(const std::vector<qint64> &sids);
    void distribute();

    void nudge(qint64 sid, int step);
    void order_by_time();
    void set_times(const std::vector<qint64> &sids, const MatchTime &time);
    void set_chosen_time(const std::vector<qint64> &sids);
    void grab_time();

    bool may_take_off_days(const QString &match_state = {}); // the director may be asked; or all
    bool may_lose(const LostPlaces &lost);                   // likewise, about more than one
    void free_every_day();
    void gather(const QString &match_state);
    void show_map();

    const Words words_;
    CommandMenu *day_menu_, *court_menu_;
    TopLists *top_;
    DayCourtLists *places_;
    CourtLabel *court_label_;
    MatchList *court_matches_;
    ListMenu *court_list_menu_;
    QComboBox *to_day_, *to_court_;
    TimeBoxes *time_;
    bool was_shown_ = false;
};
