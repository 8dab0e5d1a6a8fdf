/*
 * Fills one document in two ways: with the results of the chosen days in the chosen style, or with
 * those of one player. Both ways read the boxes first, pass a function that makes the lines to the
 * document view, and end the lines with the count of undecided matches. Choosing another style or
 * a player starts this at once, as does the refresh button.
 */
#include "documents/results_page.h"

#include "core/program.h"
#include "core/setting_box.h"
#include "documents/document_buttons.h"
#include "documents/offered_days.h"
#include "documents/player_results.h"
#include "documents/results.h"
#include "draw/match_rows.h"
#include "platform/controls/choices.h"
#include "shell/list_menu.h"
#include "shell/text_viewer.h"

ResultsPage::ResultsPage(QWidget *parent)
    : QWidget(parent),
      words_(program().config.words()),
      choices_(new DaysAndPlayers(
          {"List2", "Label12", "Label11", "List4", "Command19", "results", "results", days_with_results},
          this)),
      styles_(make_setting_choice("Combo14", results_styles(), "idocs_results_style", this)),
      short_score_(make_setting_box("Check8", "ss", "idocs.check8", this)),
      long_score_(make_setting_box("Check9", "ls", "idocs.check9", this)),
      seeding_(make_setting_box("Check12", "wqs", "idocs.check12", this)),
      countries_(make_setting_box("Check13", "from", "idocs.check13", this)),
      document_(new DocumentView("List9", "Text7", this))
{
    // Lays out the controls, so it has to wait until they have been made.
    arrange();
    // An index that is set while the box is being made starts no refresh, because the connection
    // comes after it.
    on(styles_, &QComboBox::currentIndexChanged, this, [this] { refresh(); });
    on(choices_, &DaysAndPlayers::player_chosen, this,
       [this](const QString &player) { show_results_of(player); });
    show_lines_on_right_click(document_->list(), [] {
        return ListTexts{"results", "results.txt", "results"};
    });
}

void ResultsPage::arrange()
{
    short_score_->setToolTip("short score");
    long_score_->setToolTip("long score");
    seeding_->setToolTip("wildcard,qualifer,seeding");
    countries_->setToolTip("from");

    const auto report = [this] { return ReportedList{document_->list(), {.saved_name = "results.txt"}}; };
    auto *rows = new QVBoxLayout;
    rows->setSpacing(3);
    rows->addLayout(row_of({make_main_button("Command6", "refresh", this, [this] { refresh(); }), styles_,
                            new ListMenu("Combo8", ListMenu::Use::Standing, report, this)}));
    rows->addLayout(row_of({short_score_, long_score_, seeding_, countries_}));
    rows->addWidget(document_, 1);
    rows->addLayout(make_match_row());

    choices_->lay_out_beside(rows, this);
}

QLayout *ResultsPage::make_match_row()
{
    // The buttons of this row get the same document view, the one that the page fills.
    const DocumentButtons make(this, document_);
    return row_of({make.show_in_draw("Command22"), make.show_in_schedule("Command21"),
                   make.player_details("Command20"), make.search("Command25"),
                   make.toggle_text("Command17")});
}

ShownDetails ResultsPage::shown_details() const
{
    // The values go in by position, and as all four are bools the compiler wouldn't notice a swap.
    return {countries_->isChecked(), seeding_->isChecked(), short_score_->isChecked(),
            long_score_->isChecked()};
}

void ResultsPage::refresh()
{
    // Without a choice the index is -1, which is no style and would reach outside the list of
    // titles.
    if (styles_->currentIndex() < 0)
        return;
    const auto style = static_cast<ResultsStyle>(styles_->currentIndex());
    // The style and the boxes are read now, but chosen_days is itself a function: the days are
    // worked out when the lines are made.
    document_->show_made([this, style, chosen_days = choices_->days(), shown = shown_details()] {
        const QStringList days = chosen_days();
        Document lines = results(program().db, words_, style, days, shown);
        // Takes the same style and days as the list above, so that the count speaks of the matches
        // that the list is about.
        add_undecided(lines, program().db, words_, matches_of_results(style, days));
        return lines;
    });
}

void ResultsPage::show_results_of(const QString &player)
{
    // The name is captured as a copy, since the reference may not outlive this call. The boxes
    // count here too, but the style and the chosen days don't.
    document_->show_made([this, player, shown = shown_details()] {
        Document lines = player_results(program().db, words_, player, shown);
        // Counts just among this player's matches, whatever days are chosen.
        add_undecided(lines, program().db, words_, has_player(player));
        return lines;
    });
}
