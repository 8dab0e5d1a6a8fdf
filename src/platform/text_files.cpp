#include "platform/text_files.h"

#include "platform/files.h"

#include <QFile>
#include <algorithm>
#include <array>

namespace {

const QByteArray utf8_mark = "\xEF\xBB\xBF";

// Windows-1252 from byte 80 on; above these 32 it agrees with Unicode. Undefined bytes keep their number.
constexpr std::array<char16_t, 32> upper_characters = {
    0x20AC, 0x0081, 0x201A, 0x0192, 0x201E, 0x2026, 0x2020, 0x2021, 0x02C6, 0x2030, 0x0160,
    0x2039, 0x0152, 0x008D, 0x017D, 0x008F, 0x0090, 0x2018, 0x2019, 0x201C, 0x201D, 0x2022,
    0x2013, 0x2014, 0x02DC, 0x2122, 0x0161, 0x203A, 0x0153, 0x009D, 0x017E, 0x0178,
};

// None: a character has no place there.
std::optional<QByteArray> to_windows_1252(const QString &text)
{
    QByteArray bytes;
    bytes.reserve(text.size());
    for (const QChar c : text) {
        const char16_t code = c.unicode();
        if (code < 0x80 || (code >= 0xA0 && code <= 0xFF)) {
            bytes += static_cast<char>(code);
            continue;
        }
        const auto found = std::find(upper_characters.begin(), upper_characters.end(), code);
        if (found == upper_characters.end())
            return {};
        bytes += static_cast<char>(0x80 + (found - upper_characters.begin()));
    }
    return bytes;
}

QString from_windows_1252(const QByteArray &bytes)
{
    QString text = QString::fromLatin1(bytes);
    for (QChar &c : text)
        if (c.unicode() >= 0x80 && c.unicode() < 0xA0)
            c = upper_characters[c.unicode() - 0x80];
    return text;
}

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

bool TextWriter::commit()
{
    const std::optional<QByteArray> bytes = to_windows_1252(text_);
    return write_file(path_, bytes ? *bytes : utf8_mark + text_.toUtf8());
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
