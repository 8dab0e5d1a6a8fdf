// How the director sees an import: the file is read and applied whole, what he sees is renewed, and he is
// told how it went.
#pragma once

#include "interchange/import_run.h"
#include "shell/text_viewer.h"

#include <QWidget>

struct ImportCommand {
    std::function<ImportResult(const ImportFile &file)> apply;
    std::function<void()> announce; // that something was imported
    ListTexts log, log_of_nothing;  // around the errors: when some lines were imported, and when none was
};

void import_file(QWidget *caller, const ImportFile &file, const ImportCommand &command);
void import_file(QWidget *caller, const QString &path, const ImportCommand &command);

std::optional<ImportFile> open_import_file(const QString &path); // says if it can't be read
