/*
 * Offers lists to look things up in: players with the details that are ticked, country codes, and
 * the aliases of one draw or of all. They share one document view, so each list replaces the one
 * before. All are handed over as finished lines and not as a function, so a list stays as it was
 * made until the director asks for another.
 */
#include "documents/lists_page.h"

#include "core/program.h"
#include "core/setting_box.h"
#include "documents/document_buttons.h"
#include "documents/reference_lists.h"
#include "draw/texts/alias_list.h"
#include "events/event_rules.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "shell/list_menu.h"

ListsPage::ListsPage(QWidget *parent)
    : QWidget(parent),
      rating_(make_setting_box("Check7", "rating", "idocs.check7", this)),
      ranking_(make_setting_box("Check5", "ranking", "idocs.check5", this)),
      countries_(make_check_box("Check15", "from", this)),
      aliases_(make_narrow_choice("Combo3", 20, this)),
      document_(new DocumentView("List3", "Text9", this))
{
    // Comes after the members are made, since the rows take in the boxes, the choice and the
    // document.
    arrange();
    // QComboBox::activated comes only when the user picks an entry, even the same one again.
    // Filling the choice in load_drawn_events() therefore leaves the document on show alone.
    on(aliases_, &QComboBox::activated, this, [this] {
        const BusyPointer busy;
        Document lines;
        add_texts(lines, alias_list(program().db, aliases_->currentData().toLongLong()));
        document_->show_document(std::move(lines));
    });
}

void ListsPage::arrange()
{
    const auto report = [this] {
        return ReportedList{document_->list(),
                            {.saved_name = "playertimes.txt", .saved_with_empty_line = true}};
    };
    const auto show_codes = [this] { document_->show_document(country_code_list(program().init_db)); };
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins(4, 4, 4, 4);
    rows->setSpacing(3);
    rows->addLayout(
        row_of({make_main_button("Command2", "players", this, [this] { show_players(); }), rating_, ranking_,
                countries_, new ListMenu("Combo10", ListMenu::Use::Standing, report, this)}));
    rows->addLayout(row_of({make_button("Command27", "country codes", this, show_codes),
                            make_label("", "alias", this), aliases_}));
    // The stretch of 1 gives the document all the height that the rows of buttons leave over.
    rows->addWidget(document_, 1);
    rows->addLayout(row_of({DocumentButtons(this, document_).toggle_text("Command13")}));
}

void ListsPage::load_drawn_events()
{
    // This entry stands first and has the id 0 in place of an event's. It is there even when
    // nothing is drawn, so the choice is not empty.
    std::vector<Line> events = {{"all draws", 0}};
    const std::vector<Line> drawn = drawn_events(program().db);
    events.insert(events.end(), drawn.begin(), drawn.end());
    fill(aliases_, events);
}

void ListsPage::show_players()
{
    const BusyPointer busy;
    document_->show_document(
        player_list(program().db, {rating_->isChecked(), ranking_->isChecked(), countries_->isChecked()}));
}
