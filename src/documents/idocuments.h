// The tournament's documents: the day's order of play, player times, results, and lists to look things up in
#pragma once

#include "documents/lists_page.h"
#include "documents/player_times_page.h"
#include "documents/results_page.h"
#include "documents/schedule_page.h"
#include "shell/shell.h"

#include <QTabWidget>
#include <array>

class IDocuments : public FeatureWindow {
    Q_OBJECT

public:
    explicit IDocuments(QWidget *parent);

    void prepare() override;
    void about_to_show() override;

private:
    void load_days();
    void refresh_days();
    void load_players();
    std::array<DocumentView *, 3> matches_documents() const;
    void forget_gone_matches();

    QTabWidget *tabs_;
    SchedulePage *schedule_;
    PlayerTimesPage *player_times_;
    ResultsPage *results_;
    ListsPage *lists_;
};
