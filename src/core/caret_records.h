// Records of the text files that tournaments exchange: each field is followed by "^". Some files have the
// last field of a record say what it was: a mark.
#pragma once

#include <QString>
#include <QStringList>

// The value as a field can hold it. "^" and line breaks become blanks; a line break behind a blank falls
// away, for there long texts are broken when they are read. What would be taken for a mark gets a blank
// behind it.
QString clean_field(const QString &value, const QStringList &marks = {});

// Cleaned fields, each with its "^"; the mark of the record is not among them.
QString caret_record(const QStringList &values, const QStringList &marks = {});
