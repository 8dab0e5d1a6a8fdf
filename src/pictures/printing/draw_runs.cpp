/*
 * Works through a list of draws one by one, printing them or saving them as pictures.
 * run_over_selected turns the selected lines into a DrawRun whose callbacks scroll to a line
 * before its turn and deselect it after success. save_draw_images asks for a folder and hands a
 * saver for one draw to save_draws, which collects errors and goes on with the next draw.
 */
#include "pictures/printing/draw_runs.h"

#include "core/text.h"
#include "pictures/printing/picture_controls.h"
#include "pictures/printing/print_draws.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/running_count.h"
#include "platform/files.h"
#include "platform/message_box.h"
#include "platform/printer.h"
#include "shell/file_dialogs.h"
#include "shell/reports.h"

DrawRun run_over_selected(LineList *list, const Records &records, QLabel *at_work)
{
    // Copied before the run, because done deselects lines as it goes; draw i belongs to lines[i]
    // throughout. The callbacks keep the list's pointer, so the list must outlive the run.
    const std::vector<int> lines = list->selected();
    DrawRun run{.draws = {}, .at_work = at_work};
    for (const int line : lines)
        run.draws.push_back({records, list->id(line), list->text(line)});
    run.starts = [list, lines](size_t draw) {
        list->scrollTo(list->model()->index(lines[draw], 0), QAbstractItemView::PositionAtTop);
    };
    run.done = [list, lines](size_t draw) {
        list->set_selected(lines[draw], false);
        // Paints at once, since the loop over the draws does not return to the event loop between
        // them.
        list->repaint();
    };
    return run;
}

void print_draws(const DrawRun &run, const PictureOptions &options, TextBox &copies)
{
    if (is_blank(copies.value())) {
        show_message("enter number of copies to print");
        return copies.setFocus();
    }
    const std::optional<int> count = copies_in(copies);
    // For a missing number copies_in has already shown a message; 0 copies ends silently.
    if (!count || *count == 0)
        return;
    print_or_say_so([&] {
        // An exception from print_draw leaves the loop, so that draw and those after it are not
        // marked as done.
        for (size_t i = 0; i < run.draws.size(); ++i) {
            run.starts(i);
            print_draw(run.draws[i].records, run.draws[i].eid, options, *count);
            run.done(i);
        }
    });
}

void save_draw_images(QWidget *caller, const DrawRun &run, const PictureOptions &options,
                      const QString &available)
{
    const auto folder = file_dialogs().choose_folder(caller, "save images to...", "saveimages");
    if (!folder)
        return;
    const auto save = [&](const ListedDraw &draw, const QString &to, RunFileNames &names) {
        // An empty list is no error to save_draw_pictures; raising one here puts the draw among
        // the errors and keeps its line selected.
        if (save_draw_pictures(draw.records, draw.eid, options, to, names).isEmpty())
            throw FileError("no match records");
    };
    save_draws(caller, run, folder->folder, save, available + folder->folder);
}

void save_draws(QWidget *caller, const DrawRun &run, const QString &folder, const SaveDraw &save,
                const QString &success)
{
    int saved = 0;
    QStringList errors;
    {
        // The inner block ends the busy pointer and the count before a message or the list of
        // errors opens.
        const BusyPointer busy;
        const RunningCount at_work(run.at_work);
        // One object for all draws, so that two events with the same file name do not write over
        // each other.
        RunFileNames names;
        for (size_t i = 0; i < run.draws.size(); ++i) {
            const ListedDraw &draw = run.draws[i];
            at_work.show(static_cast<int>(draw.eid));
            run.starts(i);
            try {
                save(draw, folder, names);
            } catch (const FileError &error) {
                // Only a FileError is collected; any other exception ends the run. Of 5 draws with
                // 2 such errors the message says "3 draws saved,2 errors".
                errors << draw.text + ":" + error.text();
                continue;
            }
            ++saved;
            run.done(i);
        }
    }
    if (errors.isEmpty())
        return show_done(success);
    offer_errors(caller, errors,
                 QString("%1 draws saved,%2 errors,view the errors?").arg(saved).arg(errors.size()),
                 "save draws errors", "save draws errors");
}
