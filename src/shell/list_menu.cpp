/*
 * Prints, saves or views a list whose lines and texts come from a function that is called at each
 * choice, so the output shows the list as it is then. Each entry goes through add, which wraps its
 * command so that a hidden menu vanishes again afterwards.
 */
#include "shell/list_menu.h"

#include "core/text.h"
#include "platform/text_files.h"
#include "shell/notices.h"
#include "shell/print_lines.h"
#include "shell/text_viewer.h"

#include <QScopeGuard>

void save_list(QWidget *caller, const QString &dialog_title, const ReportedList &reported)
{
    const auto &[list, report] = reported;
    const auto write = [&](const QString &path) {
        // One empty string adds one empty line at the end of the file; an empty list adds nothing.
        const QStringList below = report.saved_with_empty_line ? QStringList{""} : QStringList();
        return listbox_to_file(list->texts() + below, path, report.saved_header);
    };
    // Without a path nothing was saved, so no notice appears.
    if (const auto path = save_file(caller, {dialog_title, {"txt"}, report.saved_name, {}}, write))
        notify_file_saved(caller, *path);
}

ListMenu::ListMenu(const char *name, Use use, std::function<ReportedList()> list, QWidget *parent)
    : CommandMenu(name, "select..", parent), use_(use), list_(std::move(list))
{
    if (use == Use::Hidden) {
        hide();
        set_resting_command([this] { hide(); });
        add("screenscrape", [this] { view(); });
    }
    add("print(l)", [this] { print(QPageLayout::Landscape); });
    add("print(p)", [this] { print(QPageLayout::Portrait); });
    add("save to file", [this] { save_list(this, "save text as..", list_()); });
}

void ListMenu::add(const QString &text, std::function<void()> command)
{
    add_command(text, [this, command] {
        // The guard runs on each way out of the command, also when an exception leaves it.
        const auto leave = qScopeGuard([this] {
            if (use_ == Use::Hidden)
                hide();
        });
        command();
    });
}

void ListMenu::print(QPageLayout::Orientation orientation)
{
    const auto [list, report] = list_();
    print_lines(report.printed_header, TextLines(*list), orientation);
}

void ListMenu::view()
{
    const auto [list, report] = list_();
    view_lines(this, TextLines(*list), report.viewed.caption, report.viewed.save_name, report.viewed.heading);
}
