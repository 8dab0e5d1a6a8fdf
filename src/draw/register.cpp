/*
 * Connects the draw window, its dialogs and its reports with the shell, which knows them by
 * feature and command ids. register_draw just stores functions; windows and dialogs are reached
 * when a command runs. Each command gets one number, which is an event's eid or a match's sid
 * depending on the command, and some ignore it.
 */
#include "draw/register.h"

#include "draw/edits/draw_search.h"
#include "draw/edits/first_round_clicks.h"
#include "draw/making/drawconfig.h"
#include "draw/making/force_draw_new.h"
#include "draw/making/seeding_patterns_window.h"
#include "draw/results/addresult.h"
#include "draw/results/sheet_clicks.h"
#include "draw/sheet/draw.h"
#include "draw/texts/alias_list.h"
#include "draw/texts/draw_texts.h"
#include "shell/reports.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

namespace {

void show_text(qint64 eid)
{
    // Dereferenced without a test, so the command must come with the eid of an existing event.
    const Event event = *read_event(program().db, eid);
    const QStringList lines = draw_text(program().db, eid, draw_text_options(program().config));
    const QString caption = "text: " + event.eventname;
    keep_report(lines, "scrape.txt");
    view_lines(shell().main_window(), lines, caption, caption);
}

void show_aliases(qint64 eid)
{
    // Without a shown draw the command does nothing, and no report is kept either.
    if (!program().shown_draw.is_shown)
        return;
    const QStringList lines = alias_list(program().db, eid);
    keep_report(lines, "namelistdatatemp.txt");
    view_lines(shell().main_window(), lines, "alias", "alias.txt");
}

} // namespace

void register_draw(Shell &shell)
{
    shell.add_feature(Feature::Draw, [](QWidget *parent) { return new Draw(parent); });
    shell.add_command(CommandId::DrawLoad, [](qint64 eid) { draw_window().choose_event(eid); });
    shell.add_command(CommandId::DrawKeepEdits, [](qint64) { draw_window().ask_to_keep_all_edits(); });
    shell.add_command(CommandId::DrawMatch, [](qint64 sid) { draw_window().show_match(sid); });
    shell.add_command(CommandId::DrawConfig, [](qint64 eid) { show_dialog<DrawConfig>(eid); });
    shell.add_command(CommandId::DrawForceConfig, [](qint64 eid) { show_dialog<ForceDrawNew>(eid); });
    shell.add_command(CommandId::DrawText, show_text);
    shell.add_command(CommandId::DrawAlias, show_aliases);
    shell.add_command(CommandId::Patterns, [](qint64) { show_dialog<SeedingPatterns>(); });

    // Entering results and editing the first round both hook into the clicks of the knock-out
    // sheet, so they are set up here once and not by a command.
    take_results_in_sheet(knockout_clicks());
    take_first_round_edits(knockout_clicks());
    shell.add_command(CommandId::DrawSearch, [](qint64) { search_draw(); });
    // The window may show another kind of view or none. The cast then gives null, and the command
    // has no effect.
    shell.add_command(CommandId::DrawByesThru, [](qint64) {
        if (auto *sheet = qobject_cast<KnockoutView *>(draw_window().view()))
            send_byes_through(*sheet);
    });
    shell.add_command(CommandId::AddResults, [](qint64 sid) { add_result(sid); });
}
