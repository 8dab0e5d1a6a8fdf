/*
 * Orders texts alike for C++ callers and for SQLite. Both ways in start with a scan over plain
 * letters that converts nothing; where a character outside ASCII decides, they end in the same
 * comparison of `lcase` forms, first without accents. SQL finds `vmtext` and `lcase` only on a
 * connection that went through register_collation.
 */
#include "platform/collation.h"

#include <QList>
#include <algorithm>
#include <optional>
#include <span>
#include <sqlite3.h>
#include <string_view>

namespace {

bool is_ascii(std::string_view text)
{
    return std::all_of(text.begin(), text.end(), [](char c) { return static_cast<unsigned char>(c) < 0x80; });
}

bool is_ascii(const QString &text)
{
    return std::all_of(text.begin(), text.end(), [](QChar c) { return c.unicode() < 0x80; });
}

int ascii_lower(int c)
{
    return c >= 'A' && c <= 'Z' ? c - 'A' + 'a' : c;
}

// Form D splits é into e and a combining mark, which is then removed. A letter that has no such
// parts, as ø, stays what it is.
QString without_accents(const QString &text)
{
    QString plain = text.normalized(QString::NormalizationForm_D);
    plain.removeIf([](QChar c) { return c.category() == QChar::Mark_NonSpacing; });
    return plain;
}

// By whole code points: in UTF-16 a character beyond U+FFFF begins with a surrogate and would come
// before U+E000 to U+FFFF.
int compare_code_points(const QString &a, const QString &b)
{
    const auto left = a.toUcs4();
    const auto right = b.toUcs4();
    const auto order =
        std::lexicographical_compare_three_way(left.begin(), left.end(), right.begin(), right.end());
    return order < 0 ? -1 : order > 0 ? 1 : 0;
}

// Where two texts first differ in plain letters, these decide, whatever accents stand before or behind: texts
// are then compared as they are stored, and no further than there. No answer: an accent decides.
template <class Unit> // of UTF-8 or UTF-16, without a sign
std::optional<int> compare_plain_letters(std::span<const Unit> a, std::span<const Unit> b)
{
    const auto [left, right] = std::mismatch(a.begin(), a.end(), b.begin(), b.end(),
                                             [](Unit x, Unit y) { return ascii_lower(x) == ascii_lower(y); });
    // The end of a text counts as -1, below any letter: "Ann" against "Ann Lee" is -1 against 32,
    // so the shorter one comes first. Two ends give 0.
    const int x = left == a.end() ? -1 : ascii_lower(*left);
    const int y = right == b.end() ? -1 : ascii_lower(*right);
    // Each UTF-8 byte of a character outside ASCII is at least 0x80, so a difference in the middle
    // of one lands here as well.
    if (x >= 0x80 || y >= 0x80)
        return std::nullopt;
    return x < y ? -1 : x > y ? 1 : 0;
}

int collate(void *, int a_size, const void *a, int b_size, const void *b)
{
    const std::span left(static_cast<const unsigned char *>(a), static_cast<size_t>(a_size));
    const std::span right(static_cast<const unsigned char *>(b), static_cast<size_t>(b_size));
    if (const std::optional<int> order = compare_plain_letters(left, right))
        return *order;
    return compare_text(QString::fromUtf8(static_cast<const char *>(a), a_size),
                        QString::fromUtf8(static_cast<const char *>(b), b_size));
}

void sql_lcase(sqlite3_context *context, int, sqlite3_value **values)
{
    if (sqlite3_value_type(values[0]) == SQLITE_NULL)
        return sqlite3_result_null(context);
    const auto *text = reinterpret_cast<const char *>(sqlite3_value_text(values[0]));
    // The size is asked after the text: sqlite3_value_text may convert the value, and the bytes to
    // count are those of the converted one.
    QByteArray lower(text, sqlite3_value_bytes(values[0]));
    if (is_ascii({lower.constData(), static_cast<size_t>(lower.size())}))
        lower = lower.toLower();
    else
        lower = lcase(QString::fromUtf8(lower)).toUtf8();
    // SQLITE_TRANSIENT makes SQLite take a copy, as `lower` ends with this function.
    sqlite3_result_text(context, lower.constData(), static_cast<int>(lower.size()), SQLITE_TRANSIENT);
}

} // namespace

QString lcase(const QString &text)
{
    if (is_ascii(text)) // as most names are
        return text.toLower();
    // In this order: some small letters have a composed form that the capital lacks, as ΐ.
    QString letters = text.toLower().normalized(QString::NormalizationForm_C);
    letters.replace(QStringLiteral(u"i\u0307"), "i"); // the small form of İ
    return letters.replace(QChar(u'ς'), QChar(u'σ'));
}

int compare_text(const QString &a, const QString &b)
{
    const auto units = [](const QString &text) {
        return std::span(text.utf16(), static_cast<size_t>(text.size()));
    };
    if (const std::optional<int> order = compare_plain_letters(units(a), units(b)))
        return *order;
    const QString left = lcase(a);
    const QString right = lcase(b);
    if (left == right)
        return 0;
    // Émile against Eva is "emile" against "eva" here, and m decides. With its accent, é would
    // come behind z.
    const int plain = compare_code_points(without_accents(left), without_accents(right));
    return plain != 0 ? plain : compare_code_points(left, right);
}

void register_collation(sqlite3 *connection)
{
    sqlite3_create_collation(connection, "vmtext", SQLITE_UTF8, nullptr, collate);
    // SQLITE_DETERMINISTIC lets indexes be built on `lcase`.
    sqlite3_create_function(connection, "lcase", 1, SQLITE_UTF8 | SQLITE_DETERMINISTIC, nullptr, sql_lcase,
                            nullptr, nullptr);
}
