// vm4 file: one results file with its players, results and draws
#pragma once

#include "archive/draw_on_show.h"
#include "archive/results_file.h"
#include "archive/results_panel.h"
#include "shell/dialog.h"

#include <QPageLayout>
#include <QTabWidget>

// Keeps no copy of the results: the widgets show what was read from the tables of file_, and
// commands query these again. init() may be called repeatedly, once for each file opened.
class Vm4Single : public Dialog {
    Q_OBJECT

public:
    explicit Vm4Single(QWidget *caller);
    using Dialog::init;
    bool init(const QString &path, const QString &name); // with this file; it shows without it, too

private:
    // In the order in which the constructor adds the pages.
    enum Tab { Tournament, Analysis, Draws, Draw };

    QWidget *make_tournament_page();
    QWidget *make_analysis_page();
    QWidget *make_draws_page();
    void fill_players_menu();
    void fill_events_menu();

    void choose_file();
    // A Fault carries the text that init() puts in its message.
    OrFault<ResultsHeader> read_file(const QString &path, const QString &name);
    void print_header(QPageLayout::Orientation orientation);
    void load_players(const QString &sex);
    void load_events(const QString &caption, const std::vector<Line> &events);
    void load_all_events();

    void show_event_entries();
    void show_aliases();
    void save_formatted_results();
    void view(const ListedDraw &draw, bool with_countries);

    // Fixed at construction and the same for each file opened, since a new file takes the place of
    // the old one in these tables.
    const Records file_;
    QTabWidget *tabs_;
    QLabel *file_name_;
    TextArea *header_;
    LineList *players_, *events_;
    QLabel *players_filter_, *player_count_, *events_caption_, *event_count_;
    CommandMenu *players_menu_, *events_menu_;
    ResultsPanel *results_;
    DrawsPanel *draws_;
    DrawOnShow *draw_;
};
