#include "events/player_source_tab.h"

#include "core/program.h"
#include "events/entry_sources.h"
#include "events/players_filter_addtoevent.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "players/folders.h"
#include "shell/text_viewer.h"

PlayerSourceTab::PlayerSourceTab(const Names &names, Source source, QWidget *parent)
    : EntrySourceTab(names, parent),
      source_(std::move(source)),
      filter_(new FilterMenu(source_.filter_menu, source_.filter_setting,
                             {ask_player_traits, player_traits_lines}, this)),
      box_(make_narrow_choice(source_.box, 30, this))
{
    fill(box_, source_.choices);

    auto *row = new QHBoxLayout;
    row->addWidget(filter_);
    row->addWidget(box_, 1);
    row->addWidget(make_button(source_.load, "load", this, [this] { load_names(); }));
    put_above_list(row);

    on(filter_, &FilterMenu::filter_changed, this, [this] { load_names(); });
    on(box_, &QComboBox::currentIndexChanged, this, [this] { clear_names(); });
    show_lines_on_right_click(list(), [this] {
        return ListTexts{box_->currentText(), box_->currentText() + ".txt", {}};
    });
}

void PlayerSourceTab::load_names()
{
    if (box_->currentIndex() < 0)
        return show_message(source_.none_chosen);
    const PlayerTraits traits = parse_player_traits(filter_->filter());
    if (!traits.let_anybody_pass())
        return;
    const BusyPointer busy;
    const qint64 source = box_->currentData().toLongLong();
    show_names(source_.read(source, traits));
    show_hidden(static_cast<qint64>(source_.read(source, everybody_as_inserted).size()));
}

PlayerSourceTab *make_player_set_tab(QWidget *parent)
{
    std::vector<Line> sets;
    for (const QString &name : player_set_names())
        sets.push_back({name, static_cast<qint64>(sets.size())});
    return new PlayerSourceTab({.list = "List1",
                                .count = "Label2",
                                .all = "Label12",
                                .none = "Label11",
                                .search = "Command3",
                                .details = "Command25",
                                .reserve = "Check2",
                                .add = "Command10",
                                .progress = "Label9"},
                               {.filter_menu = "Combo2",
                                .filter_setting = "players_addtoevent_filter",
                                .box = "Combo1",
                                .load = "Command6",
                                .choices = sets,
                                .none_chosen = "select player set",
                                .read =
                                    [](qint64 set, const PlayerTraits &traits) {
                                        return players_of_set(program().db, static_cast<int>(set), traits);
                                    }},
                               parent);
}

PlayerSourceTab *make_folder_tab(QWidget *parent)
{
    return new PlayerSourceTab(
        {.list = "List4",
         .count = "Label4",
         .all = "Label14",
         .none = "Label13",
         .search = "Command7",
         .details = "Command26",
         .reserve = "Check3",
         .add = "Command12",
         .progress = "Label10"},
        {.filter_menu = "Combo3",
         .filter_setting = "folders_addtoevent_filter",
         .box = "Combo6",
         .load = "Command19",
         .choices = folder_lines(program().db),
         .none_chosen = "select criteria",
         .read = [](qint64 fid,
                    const PlayerTraits &traits) { return players_of_folder(program().db, fid, traits); }},
        parent);
}
