// The scheduling assistant: matches across days and players, time conflicts, statistics, and a day as a chart
#pragma once

#include "schedule/assistant/conflicts_tab.h"
#include "schedule/assistant/day_chart_tab.h"
#include "schedule/assistant/match_lists_tab.h"
#include "schedule/assistant/player_matches_tab.h"
#include "schedule/assistant/statistics_tab.h"
#include "shell/shell.h"

#include <QTabWidget>

class AssistantNew : public FeatureWindow {
    Q_OBJECT

public:
    explicit AssistantNew(QWidget *parent);

    void prepare() override;
    void show_players(qint64 sid); // of a match, to look up what else they play

private:
    void load_days();

    QTabWidget *tabs_;
    MatchListsTab *lists_;
    ConflictsTab *conflicts_;
    PlayerMatchesTab *players_;
    StatisticsTab *statistics_;
    DayChartTab *chart_;
};
