// The folder in which the director keeps results files.
#pragma once

#include <QStringList>

// Copies files into the folder, where none is replaced. One line for each says what became of it.
QStringList import_results_files(const QStringList &paths, const QString &archive);

// Answers the names of those that are still there.
QStringList delete_results_files(const QStringList &names, const QString &archive);
