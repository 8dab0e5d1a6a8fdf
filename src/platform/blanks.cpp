/*
 * Two passes over a text's UTF-16 units: one puts a space in place of each match, so the length
 * stays, the other takes matches out.
 */
#include "platform/blanks.h"

#include <algorithm>

namespace {

// Also spaces without a width.
bool stands_for_blank(QChar character)
{
    // Tabs and line breaks are control characters, so they become spaces too; three in a row
    // become three spaces.
    return character.category() == QChar::Separator_Space || character.category() == QChar::Other_Control ||
           character == QChar(0x200b) || character == QChar(QChar::ByteOrderMark);
}

bool is_invisible_mark(QChar character)
{
    const char16_t code = character.unicode();
    return code == 0x00ad || code == 0x200e || code == 0x200f || code == 0x2060 ||
           (code >= 0x2066 && code <= 0x2069);
}

} // namespace

QString with_blanks(QString text)
{
    std::replace_if(text.begin(), text.end(), stands_for_blank, QChar(' '));
    return text;
}

QString without_invisible_marks(QString text)
{
    return text.removeIf(is_invisible_mark);
}
