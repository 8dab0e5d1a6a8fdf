/*
 * Checks text for characters and number formats and describes the first fault found in a Finding,
 * without touching any widget. Most checks look for the first refused character and have
 * character_at() word it for the message box and for the import report; faults of the text as a
 * whole go through whole_text(). A default Finding means that the text passed. Number checks test
 * the format only and convert nothing, so they set no limit on size.
 */
#include "core/checks.h"

#include "core/text.h"

#include <algorithm>

namespace {

// Only the ten ASCII digits count, unlike QChar::isDigit(), which also accepts digits of other
// scripts.
bool is_digit(QChar c)
{
    return c >= '0' && c <= '9';
}

bool is_letter_or_digit(QChar c)
{
    return is_digit(c) || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

QString refused_characters(CharClass kind)
{
    switch (kind) {
    case CharClass::SystemDisallow:
        return QStringLiteral(u"'\"/\\¿&#^%*");
    case CharClass::SystemDisallowEventName:
        return QStringLiteral(u"'\"/\\¿&#^%*()");
    case CharClass::Country:
        return QStringLiteral(u"'\"/\\¿&^%*");
    case CharClass::OverideNames:
        return QStringLiteral(u"'\"\\¿&^%*");
    case CharClass::SearchDisallow:
        return QStringLiteral(u"\"");
    case CharClass::ServletName:
        return QStringLiteral(u"'\"¿&^%#");
    case CharClass::FileName:
        return QStringLiteral(u"'\"/\\:*?<>|.");
    // These kinds list what they allow, in is_allowed(), and have no list of refused characters.
    case CharClass::CustId:
    case CharClass::AlphaNumeric:
    case CharClass::SafeName:
        break;
    }
    return {};
}

template <class Allowed>
int first_refused(const QString &text, Allowed allowed)
{
    // Gives the index from 0, or -1 if each character is allowed, which includes empty text.
    const auto found = std::find_if_not(text.begin(), text.end(), allowed);
    return found == text.end() ? -1 : static_cast<int>(found - text.begin());
}

Finding whole_text(const QString &box_text, const QString &import_text)
{
    return {-1, box_text, import_text};
}

QString naming(const QString &reason, const QString &text, int position)
{
    // A character outside the basic plane takes two QChars; both are quoted, since half a pair
    // can't be displayed.
    const int length = text[position].isHighSurrogate() ? 2 : 1;
    return reason + " \"" + text.mid(position, length) + "\"";
}

Finding character_at(const QString &text, int position, const QString &reason, const QString &import_text)
{
    // The position counts from 0 for the box but from 1 in the report: for "12a4" check_integer()
    // gives position 2 and the import text ends in "at position 3".
    return {position, naming(reason, text, position),
            QString("%1 at position %2").arg(import_text).arg(position + 1)};
}

} // namespace

bool is_allowed(CharClass kind, QChar character)
{
    switch (kind) {
    case CharClass::CustId:
        return is_letter_or_digit(character) || character == '_';
    case CharClass::AlphaNumeric:
        return is_letter_or_digit(character);
    case CharClass::SafeName:
        return is_letter_or_digit(character) || character == '_' || character == '-';
    // The other kinds accept whatever is not in their list, letters of any script included.
    default:
        return !refused_characters(kind).contains(character);
    }
}

Finding check_chars(CharClass kind, const QString &text)
{
    const int refused = first_refused(text, [kind](QChar c) { return is_allowed(kind, c); });
    if (refused < 0)
        return {};
    return character_at(text, refused, "illegal character", "illegal character " + QString(text[refused]));
}

// Signs and blanks are refused like letters, while empty text passes; require_value() is the check
// for that.
Finding check_integer(const QString &text)
{
    const int refused = first_refused(text, is_digit);
    if (refused < 0)
        return {};
    return character_at(text, refused, "invalid character for integer", "invalid character for integer");
}

Finding check_double(const QString &text)
{
    if (trim_blanks(text) == ".")
        return whole_text("invalid double value", "invalid double/integer value");
    // Comes before the search for characters, which accepts points and would let "1.2.3" through.
    if (text.count('.') > 1)
        return whole_text("invalid double value, more than one point (.)",
                          "invalid double/integer value, more than one point (.)");
    const int refused = first_refused(text, [](QChar c) { return is_digit(c) || c == '.'; });
    if (refused < 0)
        return {};
    // Text of blanks only: the box refuses it, but import_text keeps its default "ok". Empty text
    // has already passed above.
    if (is_blank(text))
        return {refused, naming("invalid character for double", text, refused)};
    return character_at(text, refused, "invalid character for double",
                        "invalid character for double/integer");
}

Finding check_signed_double(const QString &text)
{
    const QString value = trim_blanks(text);
    if (value == "." || value == "-" || value == "-.")
        return whole_text("invalid double value", "invalid double value");
    for (const QChar once : {QChar('.'), QChar('-')})
        if (text.count(once) > 1) {
            const QString reason = QString("invalid double value, more than one ") + once;
            return whole_text(reason, reason);
        }
    const int sign = static_cast<int>(text.indexOf('-'));
    // No sign gives -1 and a leading one 0, so both go on. "5-" is refused at position 1, and so
    // is " -5", because a blank counts as a character before the sign.
    if (sign > 0) {
        const QString reason = "invalid double value,negative sign must be first character";
        return {sign, reason, reason};
    }
    // A "-" can be accepted here, as the steps above leave at most one, at the start.
    const int refused = first_refused(text, [](QChar c) { return is_digit(c) || c == '.' || c == '-'; });
    if (refused < 0)
        return {};
    return character_at(text, refused, "invalid character for double", "invalid character for double");
}

Finding check_value_given(const QString &text)
{
    return is_blank(text) ? whole_text("value required", "value required") : Finding();
}

bool is_alphanumeric(const QString &text)
{
    // Empty text counts as alphanumeric, since it has no character to refuse.
    return check_chars(CharClass::AlphaNumeric, text).position < 0;
}
