/*
 * Writes a listing to temp.txt in the working path and opens it in the viewer, or reports that
 * saving failed.
 */
#include "players/player_text.h"

#include "core/program.h"
#include "platform/text_files.h"
#include "shell/notices.h"
#include "shell/text_viewer.h"

void show_player_text(QWidget *caller, const QString &name, const QStringList &listing)
{
    const QString path = program().working_path + "temp.txt";
    if (!listbox_to_file(listing, path))
        return notify_save_failed(path);
    view_file(caller, path, name, name);
}
