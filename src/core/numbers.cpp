/*
 * Rounds numbers, turns them into text and back, and does the arithmetic of draw sizes. The
 * functions share no state, and input out of range gets a fixed answer instead of an error.
 */
#include "core/numbers.h"

#include <QLocale>
#include <algorithm>
#include <bit>
#include <cmath>
#include <limits>

double round3(double value)
{
    // 1.0035 * 1000 is a hair below 1003.5; fifteen digits are what the director typed.
    const double thousandths = QString::number(value * 1000, 'g', 15).toDouble();
    // In the default rounding mode a half goes to the even neighbour: 1002.5 becomes 1002, and
    // 1003.5 becomes 1004.
    return std::nearbyint(thousandths) / 1000;
}

QString number_text(double value)
{
    // Fifteen digits drop the noise of binary sums: 0.1 + 0.2 is written "0.3". The test for zero
    // also keeps "-0" out.
    const double rounded = QString::number(value, 'g', 15).toDouble();
    return rounded == 0 ? "0" : QString::number(rounded, 'f', QLocale::FloatingPointShortest);
}

qint64 to_long_or_zero(const QString &text)
{
    return text.toLongLong();
}

qint64 whole_number(const QString &digits)
{
    bool is_read = false;
    const qint64 number = digits.toLongLong(&is_read);
    // An empty text is 0, not the largest number.
    return is_read || digits.isEmpty() ? number : std::numeric_limits<qint64>::max();
}

int rounds_for_drawsize(int drawsize)
{
    for (int rounds = 1; rounds <= 7; ++rounds)
        if (drawsize == 1 << rounds)
            return rounds;
    return 0;
}

int drawsize_for(qint64 places)
{
    constexpr int largest = 256;
    if (places < 1 || places > largest)
        return 0;
    // Rounds up to a power of two: 5 places need 8. One place would give 1, so the result is
    // raised to 2.
    return std::max(2, static_cast<int>(std::bit_ceil(static_cast<quint64>(places))));
}

int rr_match_count(int players)
{
    // Each pair meets once: 4 players play 4 * 3 / 2 = 6 matches.
    return players < 2 ? 0 : players * (players - 1) / 2;
}

QString size_text(qint64 bytes)
{
    constexpr double step = 1024;
    if (bytes < 0)
        return {};
    if (bytes < step)
        return QString::number(bytes) + " Bytes";
    const double size = static_cast<double>(bytes);
    // 1536 bytes are written as "1.50 KB".
    if (size < step * step)
        return QString::number(size / step, 'f', 2) + " KB";
    if (size < step * step * step)
        return QString::number(size / (step * step), 'f', 2) + " MB";
    return QString::number(size / (step * step * step), 'f', 2) + " GB";
}
