/*
 * Translates text to and from single bytes with one table of 32 characters, searched for a
 * position when writing and indexed by the byte when reading. The strict translation gives up at
 * the first character without a byte, while the lenient one puts something in its place.
 */
#include "platform/windows_1252.h"

#include <algorithm>
#include <array>

namespace {

// From byte 80 on; above these 32 it agrees with Unicode. Undefined bytes keep their number.
constexpr std::array<char16_t, 32> upper_characters = {
    0x20AC, 0x0081, 0x201A, 0x0192, 0x201E, 0x2026, 0x2020, 0x2021, 0x02C6, 0x2030, 0x0160,
    0x2039, 0x0152, 0x008D, 0x017D, 0x008F, 0x0090, 0x2018, 0x2019, 0x201C, 0x201D, 0x2022,
    0x2013, 0x2014, 0x02DC, 0x2122, 0x0161, 0x203A, 0x0153, 0x009D, 0x017E, 0x0178,
};

std::optional<char> byte_of(QChar c)
{
    const char16_t code = c.unicode();
    if (code < 0x80 || (code >= 0xA0 && code <= 0xFF))
        return static_cast<char>(code);
    const auto found = std::find(upper_characters.begin(), upper_characters.end(), code);
    if (found == upper_characters.end())
        return {};
    // The place in the table gives the byte: 20AC is at 0 and becomes 80, 2122 is at 25 and
    // becomes 99.
    return static_cast<char>(0x80 + (found - upper_characters.begin()));
}

QChar base_letter(QChar c)
{
    switch (c.unicode()) { // letters that Unicode doesn't take apart
    case u'Ł':
        return 'L';
    case u'ł':
        return 'l';
    default:
        // Taken apart, an accented letter begins with its plain one: 0107 becomes "c" and an
        // accent, and the "c" is kept.
        return QString(c).normalized(QString::NormalizationForm_D)[0];
    }
}

} // namespace

std::optional<QByteArray> to_windows_1252(const QString &text)
{
    QByteArray bytes;
    bytes.reserve(text.size());
    for (const QChar c : text) {
        const std::optional<char> byte = byte_of(c);
        if (!byte)
            return {};
        bytes += *byte;
    }
    return bytes;
}

QByteArray nearest_windows_1252(const QString &text)
{
    QByteArray bytes;
    // Composed first, so that a letter with a separate accent becomes one character, which may
    // have a byte of its own.
    for (const QChar c : text.normalized(QString::NormalizationForm_C)) {
        if (c.isLowSurrogate() || c.isMark())
            continue; // belongs to the character before it
        // A surrogate pair gives one "?", from its high half.
        bytes += byte_of(c).value_or(byte_of(base_letter(c)).value_or('?'));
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
