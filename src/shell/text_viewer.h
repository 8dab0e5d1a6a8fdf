// The window that shows a text file or the lines of a list, from which they are printed or saved.
#pragma once

#include "shell/list_report.h"
#include "shell/text_lines.h"

#include <QString>
#include <functional>

// Modal. The file is read before the window shows: callers may delete it afterwards.
void view_file(QWidget *caller, const QString &path, const QString &caption, const QString &save_name);

// A heading that isn't blank comes first, then an empty line.
void view_lines(QWidget *caller, TextLines lines, const QString &caption, const QString &save_name,
                const QString &heading = {});

// A right click on the list shows its lines in the viewer, while the director wants that. The function gives
// the texts around them at the moment of the click.
void show_lines_on_right_click(LineList *list, std::function<ListTexts()> texts);
