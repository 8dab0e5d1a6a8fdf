/*
 * Adds selected players to a target event, taking them from one of four tabs: events, players,
 * folders, or pairs split into single names. The tabs share one way in: each reports that it wants
 * to add, add_selected_of checks the selection and the target, the tab does the adding, and report
 * tells how it went. The target list below has its own filter and commands, which follow the
 * chosen event. Splitting takes names from the events tab and shows them in the split tab.
 */
#include "events/addtoevent.h"

#include "core/program.h"
#include "events/admin_events_setfilter.h"
#include "events/event_source_tab.h"
#include "events/late_entries.h"
#include "events/player_source_tab.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/menu_items.h"
#include "shell/reports.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QVBoxLayout>

AddToEvent::AddToEvent(QWidget *caller)
    : Dialog("addtoevent", "add players to events", caller),
      tabs_(new QTabWidget(this)),
      event_tab_(new EventSourceTab(this)),
      split_tab_(new EntrySourceTab({.list = "List5",
                                     .count = "Label15",
                                     .all = "Label5",
                                     .none = "Label7",
                                     .search = "Command15",
                                     .details = "Command13",
                                     .reserve = "Check4",
                                     .add = "Command14",
                                     .progress = "Label16"},
                                    this)),
      target_filter_(new FilterMenu("Combo9", "targetevents_addtoevent_filter",
                                    {ask_event_filter, event_filter_lines}, this)),
      target_commands_(new CommandMenu("Combo8", "select..", this)),
      targets_(new LineList("List2", this)),
      target_count_(make_label("Label17", {}, this))
{
    arrange();
    target_filter_->offer_refresh();
    on(event_tab_, &EventSourceTab::split_wanted, this, [this] { split(); });
    on(target_filter_, &FilterMenu::filter_changed, this, [this] { load_targets(); });
    on(targets_, &LineList::line_clicked, this, [this] {
        // The event is read afresh on each click. If it can't be found, the command for doubles is
        // not offered.
        const auto target = read_event(program().db, targets_->current_id());
        load_target_commands(target && target->singdobs == "doubles");
    });
    show_lines_on_right_click(targets_, [] { return ListTexts{"target events", "target events.txt", {}}; });
    // Before a target has been clicked its kind is unknown, so the command for doubles is offered
    // as well.
    load_target_commands(true);
    load_targets();
}

void AddToEvent::arrange()
{
    tabs_->setObjectName("SSTab1");
    add_tab(event_tab_, "events");
    add_tab(make_player_set_tab(this), "players");
    add_tab(make_folder_tab(this), "folders");
    add_tab(split_tab_, "split");
    // Empties the split tab alone, which is the one filled from another tab's names.
    QPushButton *clear = make_button("Command17", "clr", this, [this] { split_tab_->clear_names(); });
    clear->setToolTip("clear");
    split_tab_->put_beside_search(clear);

    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("Label1", "target events", this));
    heading->addWidget(target_count_);
    heading->addStretch();
    heading->addWidget(target_filter_);
    heading->addWidget(target_commands_);
    targets_->setMinimumHeight(60);

    auto *content = new QVBoxLayout;
    // The tabs get three parts of the spare height and the targets two.
    content->addWidget(tabs_, 3);
    content->addLayout(heading);
    content->addWidget(targets_, 2);
    lay_out(content, {make_button("Command2", "search", this, [this] { search(this, *targets_); }),
                      make_button("Command4", "close", this, [this] { close(); })});
    resize(520, 620);
}

void AddToEvent::add_tab(EntrySourceTab *tab, const QString &caption)
{
    // The tab widget becomes the owner of the page, so tabs made on the spot in arrange() need no
    // member to keep them.
    tabs_->addTab(tab, caption);
    on(tab, &EntrySourceTab::add_wanted, this, [this, tab] { add_selected_of(tab); });
}

void AddToEvent::load_targets()
{
    targets_->set_lines(filtered_events(program().db, target_filter_->filter(), DrawnMark::Shown));
    const int shown = targets_->count();
    // With 40 events and 12 shown, the label gets "12" and whatever hidden_by_filter says of the
    // other 28.
    target_count_->setText(QString::number(shown) + hidden_by_filter(count_events(program().db) - shown));
}

void AddToEvent::load_target_commands(bool doubles)
{
    // Without clearing, every click on a target would add the commands once more.
    target_commands_->clear_entries();
    add_target_command("draw config", CommandId::DrawConfig);
    if (doubles)
        add_target_command("resolve doubles", CommandId::Doubles);
}

void AddToEvent::add_target_command(const QString &text, CommandId command)
{
    add_item(target_commands_, text, command, [this, command] {
        // Asked when the command is run and not when it is added, because the list may have lost
        // its current line by then, and current_id() needs one.
        if (targets_->current() < 0) {
            show_message("select event");
            return CommandMenu::After::Stay;
        }
        shell().run_command(command, targets_->current_id());
        return CommandMenu::After::Rest;
    });
}

void AddToEvent::split()
{
    std::vector<Line> players;
    // A pair's partners become separate lines, so that they can be selected and added singly.
    for (const QString &player : split_pairs(event_tab_->names()))
        players.push_back({player});
    split_tab_->show_names(std::move(players));
    tabs_->setCurrentWidget(split_tab_);
}

void AddToEvent::add_selected_of(EntrySourceTab *tab)
{
    if (tab->selected_names().isEmpty())
        return show_message("select players");
    // Adding from another tab drops the names shown in the events tab. It happens before the
    // target is checked, so it takes effect even if no target is chosen.
    if (tab != event_tab_)
        event_tab_->clear_names();
    if (targets_->current() < 0)
        return show_message("choose target event");

    const qint64 target = targets_->current_id();
    BatchResult result;
    {
        // The inner block ends the busy pointer before report opens any message, which would
        // otherwise wait for the user under it.
        const BusyPointer busy;
        result = tab->add_selected_to(target);
    }
    report(target, result, tab->hidden());
}

void AddToEvent::report(qint64 target, const BatchResult &result, const QString &hidden)
{
    // Kept before anything can return, so the list of refusals is there whatever message follows.
    // The refusal tested next concerns the whole batch, those in the list its single entries.
    keep_report(result.refusals);
    if (!result.refusal.isEmpty())
        return show_message(result.refusal);
    // Others are told of a change only if there was one; a batch with nothing but errors leaves
    // them alone.
    if (result.added > 0)
        emit program().changes.entries_changed(target);

    QString reserves = as_reserves(program().db, target, program().shown_draw);
    // The text found for the target comes first. The plain wording steps in if there is none
    // although the batch was entered as reserves.
    if (reserves.isEmpty() && result.as_reserve)
        reserves = ",as reserves";
    const auto errors = result.refusals.size();
    // Errors take precedence over the message of success: with 5 added and 2 refused, the text
    // starts with "5 players added" and goes on to "2 errors detected". With neither errors nor
    // additions nothing is shown.
    if (errors > 0) {
        const QString added = result.added > 0
                                  ? QString("%1 players added").arg(result.added) + hidden + " " + reserves
                                  : "No players added";
        offer_errors(this, result.refusals,
                     added + QString(",%1 errors detected, would you like to view the errors").arg(errors),
                     "add to event errors", "add to event errors");
    } else if (result.added > 0) {
        const QString added = QString("all players added,%1 in total").arg(result.added);
        const QString more = reserves + hidden;
        // A plain success is reported by show_done; if players went in as reserves or some were
        // hidden, show_message is used for the longer text.
        more.isEmpty() ? show_done(added) : show_message(added + more);
    }
}
