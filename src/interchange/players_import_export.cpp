/*
 * Shows the player list with a menu of imports and exports beside it. A command asks for a file
 * and hands the work to import_players, player_file or player_extract. Imports ignore the
 * selection and use the chosen folder; both exports go through save_selected, which needs a
 * selection. An import emits players_changed, on which the window loads its list anew, as it does
 * when the change comes from elsewhere.
 */
#include "interchange/players_import_export.h"

#include "core/program.h"
#include "interchange/import_file.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "players/folders.h"
#include "players/players_filter.h"
#include "shell/notices.h"

#include <QGridLayout>

PlayersImportExport::PlayersImportExport(QWidget *caller)
    : Dialog("players_import_export", "players import/export", caller),
      players_(make_player_list({"Combo2", "List3", "Label26", "players_import_export_filter"}, this)),
      menu_(new CommandMenu("Combo4", "select...", this)),
      folder_(make_narrow_choice("Combo7", 24, this))
{
    // Id 0 is what the import takes for no folder, so "none" needs no case of its own.
    std::vector<Line> folders = {{"none", 0}};
    for (const Line &folder : folder_lines(program().db))
        folders.push_back({QString("(%1) %2").arg(folder.id).arg(folder.text), folder.id});
    fill(folder_, folders);
    folder_->setCurrentIndex(0);
    fill_menu();

    auto *grid = new QGridLayout;
    grid->addWidget(players_, 0, 0, 4, 1);
    grid->addWidget(menu_, 0, 1);
    grid->addWidget(make_label("folder_label", "import to this folder", this), 1, 1);
    grid->addWidget(folder_, 2, 1);
    grid->setRowStretch(3, 1);
    lay_out(grid, {make_button("Command5", "close", this, [this] { close(); })});

    show_lines_on_right_click(players_->list(), [] { return ListTexts{"players", "players.txt", "player"}; });
    on(players_, &FilteredList::filter_changed, this, [this] { players_->load(); });
    on(&program().changes, &Changes::players_changed, this, [this] { players_->load(); });
    players_->load();
}

void PlayersImportExport::fill_menu()
{
    // The braces make copies that last only as long as the loop, so each command has to capture
    // its format by value.
    for (const PlayerFormat &format : {whole_players, player_names})
        menu_->add_command("import " + format.name + " file", [=, this] { import_players(format); });
    for (const PlayerFormat &format : {whole_players, player_names})
        menu_->add_command("export players " + format.name + " format",
                           [=, this] { export_players(format); });
    for (const PlayerExtract &list : player_extracts)
        menu_->add_command(list.name, [=, this] { export_list(list); });
}

void PlayersImportExport::import_players(const PlayerFormat &format)
{
    const auto answer =
        file_dialogs().open(this, {"import " + format.name + " file", {format.name}, "playersimport"});
    if (!answer)
        return;
    const ListTexts log{"import players errors", "import players errors", {}};
    // The ending of the file decides, not the command: a "club.vm2" picked under "import vm1 file"
    // is read as vm2. With neither ending nothing is imported.
    for (const PlayerFormat &chosen : {whole_players, player_names})
        if (answer->name.endsWith(chosen.name, Qt::CaseInsensitive))
            import_file(this, answer->path,
                        {[&](const ImportFile &file) {
                             // Without the :: the method of the same name would be found first,
                             // and it doesn't take these arguments.
                             return ::import_players(program().db, chosen, file,
                                                     folder_->currentData().toLongLong());
                         },
                         [] { emit program().changes.players_changed(); }, log, log});
}

std::optional<QString>
PlayersImportExport::save_selected(const SaveRequest &request,
                                   const std::function<QStringList(const ChosenPlayers &)> &lines)
{
    // Comes first, so that without a selection no file is asked for or written.
    if (players_->list()->first_selected() < 0) {
        show_message("select at least 1 player");
        return {};
    }
    // The lines are made only once there is a path, from the selection as it is then.
    return save_file(this, request, [&](const QString &path) {
        const BusyPointer busy;
        return listbox_to_file(lines(players_->list()->selected_ids()), path);
    });
}

void PlayersImportExport::export_players(const PlayerFormat &format)
{
    const auto path = save_selected(
        {"export player data (" + format.name + ")", {format.name}, "players." + format.name, {}},
        [&](const ChosenPlayers &chosen) { return player_file(program().db, format, chosen); });
    if (!path)
        return;
    const QString done = format.name + " file exported", hidden = players_->hidden();
    // The short notice serves only where hidden() has nothing to add; otherwise its text is put
    // behind the message.
    hidden.isEmpty() ? show_done(done) : show_message(done + hidden);
}

void PlayersImportExport::export_list(const PlayerExtract &list)
{
    const auto path = save_selected(
        {"export player data", {"txt"}, list.name + ".txt", {}},
        [&](const ChosenPlayers &chosen) { return player_extract(program().db, list, chosen); });
    if (path)
        notify_file_saved(this, *path);
}
