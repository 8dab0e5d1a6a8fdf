// What every import of a text file does alike: it goes through the lines, has each one taken or refused on
// its own, and logs the refused ones with the reason.
#pragma once

#include "core/checks.h"

#include <QStringList>
#include <functional>
#include <optional>

struct ImportFile {
    QString path;
    QStringList lines;
};
std::optional<ImportFile> read_import_file(const QString &path); // none: it can't be read

struct ImportFormat {
    QString name;       // "vm1"
    QChar separator;    // behind each field, the last one included
    int fields;         // of a line
    QString miscounted; // what the log says of another number, "%1"
    bool skips_blank_lines = true;
    QString overfull = {}; // refuses what a separator within a value shifts; empty: it is passed over
};

struct LineFields {
    QStringList fields;
    QString refusal; // empty: the fields are there
};
// Spreadsheets leave out the last separator where nothing follows it in any line: it isn't missed.
LineFields split_line(const QString &line, const ImportFormat &format);

// Why a line was refused. Not every fault lies in one field, and not every format shows the field's text.
struct LineFault {
    QString description;
    std::optional<int> field = {}; // from 1
    std::optional<QString> text = {};
};

// Both are empty where there is no fault.
QString fault_of(const Finding &finding);
QString fault_of_placeholder(const QString &name, const QString &label); // "bye" and the like are no names

struct ImportResult {
    int imported = 0, errors = 0;
    QString remark; // on the imported ones, for the closing message
    QStringList log;
};

// Takes the fields of a line and stores its record, or says why it doesn't.
using TakeLine = std::function<std::optional<LineFault>(const QStringList &fields)>;

// Inside the caller's transaction: a file is applied whole, but for the lines that were refused.
ImportResult import_lines(const ImportFile &file, const ImportFormat &format, const TakeLine &take);
