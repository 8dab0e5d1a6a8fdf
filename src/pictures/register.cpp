/*
 * Connects the picture features to the rest of the program: the draw sheet receives functions to
 * save and print an event's pictures, and the shell receives a window and two commands. Windows
 * and dialogs are built only when asked for.
 */
#include "pictures/register.h"

#include "core/program.h"
#include "draw/sheet/draw_pictures.h"
#include "pictures/picture_files.h"
#include "pictures/printing/load_draw_gif.h"
#include "pictures/printing/print_draws.h"
#include "pictures/printing/print_save_draws.h"
#include "pictures/printing/print_setup_new.h"
#include "platform/printer.h"
#include "shell/windows.h"

namespace {

QStringList save_pictures(qint64 eid, const QString &folder)
{
    return save_draw_pictures(program().db, eid, picture_options(program()), folder);
}

void print_pictures(qint64 eid)
{
    // print_draw raises an error, for instance when there are no match records, so it runs inside
    // print_or_say_so.
    print_or_say_so([&] { print_draw(program().db, eid, picture_options(program())); });
}

} // namespace

void register_pictures(Shell &shell)
{
    set_draw_pictures({.save = save_pictures, .print = print_pictures});
    shell.add_feature(Feature::Prints, [](QWidget *parent) { return new PrintSaveDraws(parent); });
    shell.add_command(CommandId::GifLoad, [](qint64) { show_dialog<LoadDrawGif>(); });
    shell.add_command(CommandId::PrintConfig, [](qint64) { show_dialog<PrintSetupNew>(); });
}
