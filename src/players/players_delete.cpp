/*
 * Deletes many players at once. The ids selected in the filtered list go to delete_players after
 * one confirmation, a label counts along, and the count and refusals that come back go to
 * report(). Other windows are told only when something was deleted.
 */
#include "players/players_delete.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/running_count.h"
#include "platform/message_box.h"
#include "players/bulk_delete.h"
#include "players/players_filter.h"
#include "shell/reports.h"
#include "shell/text_viewer.h"

#include <QVBoxLayout>

PlayersDelete::PlayersDelete(QWidget *caller)
    : Dialog("players_delete", "players delete", caller),
      players_(make_player_list({"Combo2", "List5", "Label38", "players_delete_filter"}, this)),
      progress_(make_label("Label1", {}, this))
{
    progress_->setMinimumWidth(60);
    auto *content = new QVBoxLayout;
    content->addWidget(players_);
    lay_out(content, {progress_, make_button("Command14", "delete", this, [this] { delete_selected(); }),
                      make_button("Command5", "close", this, [this] { close(); })});

    show_lines_on_right_click(players_->list(), [] { return ListTexts{"players", "players.txt", {}}; });
    on(players_, &FilteredList::filter_changed, this, [this] { players_->load(); });
    players_->load();
}

void PlayersDelete::delete_selected()
{
    const std::vector<qint64> pids = players_->list()->selected_ids();
    if (pids.empty())
        return show_message("select player(s) to delete");
    // The text of players_lost is joined on directly, so a space or line break between the two has
    // to come from it.
    if (!confirm("Confirm player delete" + players_lost(program().db, pids)))
        return;

    // Declared outside the block because it is needed later, while the busy pointer and the count
    // end with the block, before the list is reloaded and a message opens.
    BulkDelete result;
    {
        const BusyPointer busy;
        const RunningCount count(progress_);
        result = delete_players(program().db, pids, [&](int deleted) { count.show(deleted); });
    }
    // When every player was refused the list isn't reloaded, so the selection has to be cleared
    // here.
    players_->list()->select_all(false);
    if (result.deleted > 0) {
        players_->load();
        emit program().changes.players_changed();
    }
    report(result.deleted, result.refusals);
}

void PlayersDelete::report(int deleted, const QStringList &refusals)
{
    keep_report(refusals);
    if (refusals.isEmpty())
        return show_done(QString("%1 players deleted").arg(deleted));

    // With deleted = 3 and two refusals this reads "3 records deleted,2 errors,view the errors?";
    // with deleted = 0 the second text is used.
    const QString question =
        deleted > 0
            ? QString("%1 records deleted,%2 errors,view the errors?").arg(deleted).arg(refusals.size())
            : QString("no players deleted,%1 errors detected,all players,view the errors?")
                  .arg(refusals.size());
    offer_errors(this, refusals, question, "delete errors", "delete players errors");
}
