// vm4 result files: the archive of results files, and who met whom in those that were compiled together
#pragma once

#include "archive/archive_tab.h"
#include "archive/build_players.h"
#include "archive/draw_on_show.h"
#include "archive/results_panel.h"
#include "shell/dialog.h"

#include <QTabWidget>

class Vm4Multiple : public Dialog {
    Q_OBJECT

public:
    explicit Vm4Multiple(QWidget *caller);

private:
    enum Tab { Available, CurrentBuild, Query, Draws, Draw };

    QWidget *make_build_page();
    QWidget *make_query_page();
    QWidget *make_draws_page();

    void load_build();
    void build_cleared();
    void show_players_results(const QString &player);
    void compare_players();
    void save_all_results();
    void show_aliases();

    QTabWidget *tabs_;
    ArchiveTab *archive_;
    LineList *build_files_, *files_of_draws_; // both the files of the build
    QLabel *file_count_;
    BuildPlayers *left_, *right_;
    ResultsPanel *results_;
    DrawsPanel *draws_;
    DrawOnShow *draw_;
};
