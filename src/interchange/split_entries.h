// An entries file taken apart into its records; nothing in them is checked yet.
#pragma once

#include <QString>
#include <QStringList>
#include <vector>

struct EntriesText {
    struct Record {
        QString mark; // of its kind
        QStringList fields;
    };
    QString tournament; // empty: the file names none
    std::vector<Record> records;
    bool has_header = false;
    bool is_cut_off = false; // it ends inside a record

    bool is_whole() const { return (has_header || !records.empty()) && !is_cut_off; }
};

// From the archive or any folder, or as the online service sent it.
EntriesText split_entries(const QString &text);
