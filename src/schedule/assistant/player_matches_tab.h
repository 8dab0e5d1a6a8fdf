// How much each player still has to play, and the matches of the chosen one.
#pragma once

#include "platform/controls/command_menu.h"
#include "platform/controls/guarded.h"
#include "schedule/assistant/move_strip.h"
#include "schedule/assistant/player_counts.h"
#include "schedule/match_list.h"

class PlayerMatchesTab : public Guarded<QWidget> {
    Q_OBJECT

public:
    explicit PlayerMatchesTab(QWidget *parent);

    void load_days() { moves_->load_days(); }
    void show_players_of(qint64 sid); // beside the list of all: a click there chooses one of them
    void forget();                    // the players are counted anew when the director wants it

protected:
    void showEvent(QShowEvent *event) override;

private:
    void arrange();
    QLayout *make_players();
    QLayout *make_matches();
    void fill_menu();

    void compile();
    void list_players();
    void choose_player(const QString &name);
    int line_of(const QString &player) const; // -1: he isn't listed
    QString player() const;                   // empty: none is chosen
    void load_matches();
    ListMatches choice(const StateFilters &filters);
    void show_count(const QString &player, const StateCounts &counts);

    const Words words_;
    std::vector<PlayerCount> counts_; // as they were compiled
    CommandMenu *players_menu_;
    QComboBox *player_order_;
    QCheckBox *players_descending_;
    WideList *players_;
    QLabel *player_count_;
    LineList *players_of_match_;

    QComboBox *match_order_;
    QCheckBox *matches_descending_;
    MatchList *matches_;
    MoveStrip *moves_;
};
