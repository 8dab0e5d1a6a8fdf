/*
 * Writing gathers CR LF lines in memory and stores them in one go; reading works out the encoding
 * from the bytes. Both share one decoder: the writer runs it over its own bytes before it settles
 * on Windows-1252.
 */
#include "platform/text_files.h"

#include "platform/windows_1252.h"

#include <QFile>
#include <QStringDecoder>

namespace {

const QByteArray utf8_mark = "\xEF\xBB\xBF";

QString with_crlf(QString text)
{
    // All breaks shrink to LF first; otherwise a CR LF that is already there would grow into CR CR
    // LF.
    return text.replace("\r\n", "\n").replace('\r', '\n').replace("\n", "\r\n");
}

QString text_of(const QByteArray &bytes)
{
    if (bytes.startsWith(utf8_mark))
        return QString::fromUtf8(bytes.mid(utf8_mark.size()));
    if (bytes.startsWith("\xFF\xFE") || bytes.startsWith("\xFE\xFF"))
        return QStringDecoder(QStringDecoder::Utf16)(bytes); // it knows the byte order by the mark
    return bytes.isValidUtf8() ? QString::fromUtf8(bytes) : from_windows_1252(bytes);
}

} // namespace

void TextWriter::line(const QString &text)
{
    text_ += with_crlf(text) + "\r\n";
}

bool TextWriter::commit(Readers readers)
{
    const std::optional<QByteArray> bytes = to_windows_1252(text_);
    // The bytes C3 A9 are two characters in Windows-1252 but also valid UTF-8 for a single one.
    // Such a text comes back changed, so it goes out as UTF-8 with the mark.
    const bool reads_back = bytes && text_of(*bytes) == text_;
    return write_file(path_, reads_back ? *bytes : utf8_mark + text_.toUtf8(), readers);
}

std::optional<QString> read_text(const QString &path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        return {};
    const QByteArray bytes = file.readAll();
    if (file.error() != QFile::NoError)
        return {};
    return with_crlf(text_of(bytes));
}

bool listbox_to_file(const QStringList &lines, const QString &path, const QString &heading)
{
    TextWriter file(path);
    if (heading.count(' ') < heading.size())
        file.line(heading);
    for (const QString &line : lines)
        file.line(line);
    return file.commit();
}
