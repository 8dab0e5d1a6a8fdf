// The window in which the raw entries of a doubles event become teams.
#pragma once

#include "doubles/team_by_hand.h"
#include "doubles/teams.h"
#include "events/event_rules.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "shell/dialog.h"

#include <QLabel>
#include <QScrollArea>
#include <QStackedWidget>

class ResolveDoubles : public Dialog {
    Q_OBJECT

public:
    explicit ResolveDoubles(QWidget *caller);

    bool init(qint64 eid);

    const RawEntryGrid &grid() const { return *grid_; }
    void search_call(int row); // scrolls to it and marks it as found
    void search_pos();         // beside the search window
    void restore_pos();
    void setVisible(bool visible) override;

private:
    QLayout *arrange_raw_entries();
    QLayout *arrange_teams();
    struct TeamList {
        LineList *list;
        QLabel *count;
    };
    TeamList add_team_list(const char *name, QLabel *heading, const char *count, const QString &text_name);
    void fill_menus();

    void load_rawdoubles();
    void load_evententries();
    void show_team_counts();

    void resolve();
    void remove();
    void restore();
    void report(const TeamBatch &batch, const QString &what, const QString &reserves = {});
    void scrape_text();

    LineList *shown_teams() const;
    void toggle();
    CommandMenu::After show_details();

    Event event_;
    RawEntryGrid *grid_;
    QScrollArea *area_;
    TeamByHand *by_hand_;
    CommandMenu *raw_menu_, *team_menu_;
    QLabel *raw_count_, *progress_;
    QStackedWidget *team_pages_;
    TeamList teams_, restorable_; // one of them is on show
};
