// An entries file taken apart into its records; nothing in them is checked yet.
#pragma once

#include <QString>
#include <QStringList>
#include <vector>

struct EntriesText {
    struct Record {
        QString mark; // of its kind
        QStringList fields;
        qsizetype number = 0; // in the file, the header counted
    };
    QString tournament;          // empty: the file names none
    std::vector<Record> records; // entries last: a file may name their players and events behind them
    bool has_header = false;
    bool is_cut_off = false; // it ends inside a record

    qsizetype next_number() const { return static_cast<qsizetype>(records.size()) + 1 + has_header; }
    QString fault() const; // why it is no whole entries file; empty: it is one
};

// From the archive or any folder, or as the online service sent it. A value that reads like a mark is a value
// where the record that holds it is whole.
EntriesText split_entries(const QString &text);
