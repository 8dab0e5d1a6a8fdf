#include "platform/text_files.h"

#include "platform/windows_1252.h"

#include <QFile>

namespace {

const QByteArray utf8_mark = "\xEF\xBB\xBF";

QString with_crlf(QString text)
{
    return text.replace("\r\n", "\n").replace('\r', '\n').replace("\n", "\r\n");
}

TextWriter file_with_heading(const QString &path, const QString &heading)
{
    TextWriter file(path);
    if (heading.count(' ') < heading.size())
        file.line(heading);
    return file;
}

} // namespace

void TextWriter::line(const QString &text)
{
    text_ += with_crlf(text) + "\r\n";
}

bool TextWriter::commit(Readers readers)
{
    const std::optional<QByteArray> bytes = to_windows_1252(text_);
    return write_file(path_, bytes ? *bytes : utf8_mark + text_.toUtf8(), readers);
}

std::optional<QString> read_text(const QString &path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        return {};
    const QByteArray bytes = file.readAll();
    if (file.error() != QFile::NoError)
        return {};
    const bool is_utf8 = bytes.startsWith(utf8_mark);
    return with_crlf(is_utf8 ? QString::fromUtf8(bytes.mid(utf8_mark.size())) : from_windows_1252(bytes));
}

bool listbox_to_file(const QStringList &lines, const QString &path, const QString &heading)
{
    TextWriter file = file_with_heading(path, heading);
    for (const QString &line : lines)
        file.line(line);
    return file.commit();
}

bool textbox_to_file(const QString &text, const QString &path, const QString &heading)
{
    TextWriter file = file_with_heading(path, heading);
    file.line(text);
    return file.commit();
}
