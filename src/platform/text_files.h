// Text files: Windows-1252 with CR LF at the end of every line. A text that doesn't fit there, or would be
// read as another one, is written as UTF-8 with a byte-order mark.
#pragma once

#include "platform/files.h"

#include <QString>
#include <QStringList>
#include <optional>

// Collects lines and writes them all at once: beside the target, then in its place.
class TextWriter {
public:
    explicit TextWriter(const QString &path) : path_(path) {}
    void line(const QString &text = {}); // line breaks inside become CR LF
    // False: nothing was written, an earlier file is as it was. Only after true may anything say "saved".
    [[nodiscard]] bool commit(Readers readers = Readers::Everybody);

private:
    QString path_;
    QString text_;
};

// UTF-8 and UTF-16 are known by their marks. A file without a mark that is valid UTF-8 as a whole is taken
// for that, as today's editors save so. CR LF, LF and CR all end a line; the answer has CR LF. None: the file
// can't be read.
std::optional<QString> read_text(const QString &path);

// The heading becomes the first line unless it is blank; it may hold line breaks.
[[nodiscard]] bool listbox_to_file(const QStringList &lines, const QString &path,
                                   const QString &heading = {});
