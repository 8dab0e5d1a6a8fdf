/*
 * Builds the dialog over the results files compiled together, as five tabs whose widgets the
 * constructor makes and the page functions then place and connect. What it shows is read from the
 * browse database through program().peek_db at each command, so the dialog itself keeps just the
 * widgets. load_build() refills the file and player lists, once at construction and again when
 * archive_ reports that a build was compiled or cleared. Player queries, head to head and aliases
 * share the one results_ panel, while a chosen draw goes from draws_ to draw_.
 */
#include "archive/vm4_multiple.h"

#include "archive/build_results.h"
#include "archive/current_build.h"
#include "archive/stored_results.h"
#include "core/program.h"
#include "draw/texts/alias_list.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/notices.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>

Vm4Multiple::Vm4Multiple(QWidget *caller)
    : Dialog("vm4_multiple", "vm4 result files", caller),
      tabs_(new QTabWidget(this)),
      archive_(new ArchiveTab(this)),
      build_files_(new LineList("List1", this)),
      files_of_draws_(new LineList("List6", this)),
      file_count_(make_label("Label15", {}, this)),
      left_(new BuildPlayers({.list = "List2", .caption = "Label4", .count = "Label9", .menu = "Combo1"},
                             this)),
      right_(new BuildPlayers({.list = "List3", .caption = "Label5", .count = "Label6", .menu = "Combo3"},
                              this)),
      results_(new ResultsPanel("ilist4", this)),
      draws_(new DrawsPanel({.list = "List5", .count = "Label20", .menu = "Combo2"}, "select draws", this)),
      draw_(new DrawOnShow({.print_button = "Command7", .nothing_to_save = "no image to save"}, draws_, this))
{
    // The tabs are added in the order of the enum Tab, because setCurrentIndex() is called with
    // its values. A page added or moved here must be moved there too, or a command jumps to the
    // wrong page.
    tabs_->setObjectName("SSTab1");
    tabs_->addTab(archive_, "available");
    tabs_->addTab(make_build_page(), "current build");
    tabs_->addTab(make_query_page(), "query");
    tabs_->addTab(make_draws_page(), "draws");
    tabs_->addTab(draw_, "draw");
    auto *content = new QVBoxLayout;
    content->addWidget(tabs_);
    lay_out(content, {make_button("Command6", "close", this, [this] { close(); })});
    resize(760, 600);

    // The picture on the draw tab may come from the build that was just replaced, so it goes
    // together with the lists.
    on(archive_, &ArchiveTab::compiled, this, [this] {
        load_build();
        draw_->clear();
    });
    on(archive_, &ArchiveTab::cleared, this, [this] { build_cleared(); });
    // A build compiled earlier may still be in the database, so the lists are filled without
    // waiting for a signal.
    load_build();
}

QWidget *Vm4Multiple::make_build_page()
{
    show_lines_on_right_click(build_files_, [] {
        return ListTexts{"current build", "current build.txt", "current build"};
    });
    auto *commands = new QHBoxLayout;
    commands->addWidget(
        make_button("Command5", "save all results txt", this, [this] { save_all_results(); }));
    commands->addStretch();
    commands->addWidget(file_count_);
    auto *page = new QWidget;
    auto *content = new QVBoxLayout(page);
    content->addWidget(build_files_, 1);
    content->addLayout(commands);
    return page;
}

QWidget *Vm4Multiple::make_query_page()
{
    for (BuildPlayers *players : {left_, right_})
        players->add_player_command("players results",
                                    [this](const QString &player) { show_players_results(player); });
    // Offered on the left alone, because the answer replaces the players in the right list. An
    // opponent can then be picked there and compared with the player on the left.
    left_->add_player_command("players opponents", [this](const QString &player) {
        right_->show_players("opponents for " + player, players_opponents(program().peek_db, player));
    });
    // A second loop, so that the left side's own command is added before the list commands instead
    // of after them.
    for (BuildPlayers *players : {left_, right_})
        players->add_list_commands();

    auto *compare = new QVBoxLayout;
    compare->addWidget(make_label("Label8", "select", this), 0, Qt::AlignHCenter);
    compare->addWidget(make_main_button("Command4", "head to head", this, [this] { compare_players(); }));
    compare->addStretch();
    auto *players = new QHBoxLayout;
    players->addWidget(left_, 1);
    players->addLayout(compare);
    players->addWidget(right_, 1);
    auto *page = new QWidget;
    auto *content = new QVBoxLayout(page);
    content->addLayout(players, 1);
    content->addWidget(results_, 1);
    return page;
}

QWidget *Vm4Multiple::make_draws_page()
{
    show_lines_on_right_click(files_of_draws_, [] { return ListTexts{"files", "files.txt", "files"}; });
    // The text of the clicked line is the file name, which narrows the records of the build to
    // that file.
    on(files_of_draws_, &LineList::line_clicked, this,
       [this](int line) { draws_->show_draws(build_files(program().peek_db, files_of_draws_->text(line))); });
    on(draws_, &DrawsPanel::view_wanted, this, [this](const ListedDraw &draw) {
        // The page changes only when view() reports success; otherwise the user stays with the
        // list of draws.
        if (draw_->view(draw, true))
            tabs_->setCurrentIndex(Draw);
    });
    // show_aliases() reads the draw at the current line, so a selection is required before it is
    // called.
    draws_->menu()->add_command("alias", [this] {
        if (draws_->has_selection("select draw"))
            show_aliases();
    });

    auto *files = new QVBoxLayout;
    files->addWidget(make_label("Label2", "files", this));
    files->addWidget(files_of_draws_, 1);
    auto *page = new QWidget;
    auto *content = new QHBoxLayout(page);
    content->addLayout(files, 1);
    content->addWidget(draws_, 1);
    return page;
}

// Both file lists are filled from one query and so hold the same names in the same order. The
// draws are emptied because they belonged to a file clicked before the reload.
void Vm4Multiple::load_build()
{
    const QStringList files = files_of_build(program().peek_db);
    build_files_->set_texts(files);
    files_of_draws_->set_texts(files);
    file_count_->setNum(build_files_->count());
    left_->load();
    right_->load();
    draws_->clear();
}

// Goes further than a compile does: the caption over the results is emptied too, and the draw tab
// is told to forget instead of to clear.
void Vm4Multiple::build_cleared()
{
    load_build();
    results_->set_caption({});
    draw_->forget();
}

void Vm4Multiple::show_players_results(const QString &player)
{
    results_->show_results("results for " + player, players_results(program().peek_db, player));
}

// The left side is checked first, so with nobody chosen on either side only the message for the
// left appears. The busy pointer starts after both checks and does not cover the messages.
void Vm4Multiple::compare_players()
{
    const QString left = left_->chosen(), right = right_->chosen();
    if (left.isEmpty())
        return show_message("select player on left");
    if (right.isEmpty())
        return show_message("select player on right");
    const BusyPointer busy;
    results_->show_results("h2h " + left + " v " + right, head_to_head(program().peek_db, left, right));
}

void Vm4Multiple::save_all_results()
{
    // An empty build ends here, before the user is asked for a file name.
    if (build_files_->count() == 0)
        return show_message("no data");
    // Handed to save_file() with the path still open. The busy pointer lives inside, so it lasts
    // for the writing and not for the time spent in the file dialog.
    const auto write = [](const QString &path) {
        const BusyPointer busy;
        return write_build_results(program().peek_db, path);
    };
    if (save_file(this, {"save formatted results as...", {"txt"}, "vm4_results.txt", "vm4_results_txt"},
                  write))
        show_done();
}

// They stay among the results when the viewer is closed.
void Vm4Multiple::show_aliases()
{
    const ListedDraw draw = draws_->draw_at(draws_->list()->current());
    // The lookup uses the records that the draw carries, so it stays with the file the draw was
    // listed from.
    const QStringList lines = alias_list(draw.records, draw.eid);
    results_->show_results("alias for " + draw.text, lines);
    view_lines(this, lines, "alias", "alias.txt");
    tabs_->setCurrentIndex(Query);
}
