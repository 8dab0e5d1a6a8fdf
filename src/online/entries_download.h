// The entries that players made online: fetched as one file, which the archive keeps.
#pragma once

#include "online/default_account.h"

enum class Download { ToKeep, ToPeek }; // one that is only peeked at says so in its name

struct DownloadedEntries {
    QString refusal; // what the director is told; empty: the file lies in the archive
    QString path;
};

// Of the default account. Names the tournament in `program.entries_file_tname`.
DownloadedEntries download_entries(Program &program, Download kind, const Status &status = {});

// Deletes what was only peeked at. Answers the names of the files that are still there.
QStringList delete_peeks(const QString &archive);
