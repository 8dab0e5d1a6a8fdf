// How a file is saved, and what is said after it was written, never before.
#pragma once

#include "shell/file_dialogs.h"

#include <functional>

// Asks for a name, has the file written and says if that failed. Answers the path of what was written; the
// caller says that it is saved.
std::optional<QString> save_file(QWidget *caller, const SaveRequest &request,
                                 const std::function<bool(const QString &path)> &write);

// The same for a text file, which is then said to be saved.
void save_lines(QWidget *caller, const SaveRequest &request, const std::function<QStringList()> &lines);

void notify_file_saved(QWidget *caller, const QString &path);
void notify_save_failed(const QString &path);
