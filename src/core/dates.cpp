/*
 * Converts days and times between Qt's types and the texts that files and lists hold. Reading
 * functions answer with an empty optional, -1 or an empty text when the input doesn't fit, so
 * callers have to test for that. The stamp writers share `english` and differ in their pattern.
 */
#include "core/dates.h"

#include "core/text.h"

#include <QLocale>
#include <QRegularExpression>
#include <algorithm>

namespace {

constexpr int minutes_of_day = 24 * 60;

QString english(const QDateTime &time, const char *pattern)
{
    // The C locale gives English names whatever language the system has.
    return QLocale::c().toString(time, pattern);
}

// Files keep two digits of a year: 80 to 99 are the last century's.
QString full_year(const QString &two_digits)
{
    // Comparing as texts works because both sides have two digits: "07" gives 2007, "95" gives
    // 1995.
    return (two_digits >= "80" ? "19" : "20") + two_digits;
}

} // namespace

DayForms day_forms(const QDate &date)
{
    const auto part = [&](const char *pattern) { return QLocale::c().toString(date, pattern).toLower(); };
    const QString weekday = part("ddd");
    const QString day = part("ddMMM");
    const QString year = part("yy");
    return {day + year, weekday + day + year, weekday + day, day};
}

QString date_to_slash_text(const QString &key)
{
    // Cuts by position, so the key must have the form of `fmt2`: "fri05oct07" has the day at 3,
    // the month at 5 and the year at 8.
    return key.mid(3, 2) + "/" + key.mid(5, 3) + "/" + key.mid(8, 2);
}

std::optional<QDate> date_of_slash_text(const QString &text)
{
    static const QStringList months{"jan", "feb", "mar", "apr", "may", "jun",
                                    "jul", "aug", "sep", "oct", "nov", "dec"};
    const QStringList parts = text.split('/');
    if (parts.size() != 3)
        return {};
    const qsizetype named = months.indexOf(parts[1].toLower());
    // In "05/Oct/07" the month is found at index 9 and becomes 10. In "1/1/1900" it isn't found
    // and is read as a number. Any other word gives 0, which makes the date invalid.
    const int month = named < 0 ? parts[1].toInt() : static_cast<int>(named) + 1;
    const QString year = parts[2].size() == 2 ? full_year(parts[2]) : parts[2];
    const QDate date(year.toInt(), month, parts[0].toInt());
    return date.isValid() ? std::optional(date) : std::nullopt;
}

QString live_days_text(const QStringList &days)
{
    constexpr int days_of_line = 6;
    QString text = "days:";
    for (int i = 0; i < days.size(); ++i) {
        // Six days go on a line: the seventh has index 6, so the comma before it is followed by a
        // line break.
        if (i > 0)
            text += i % days_of_line == 0 ? ",\r\n" : ",";
        text += days[i].isEmpty() ? "unscheduled" : days[i];
    }
    return text;
}

int time_to_minutes(const QString &text)
{
    // The hour may have one digit, the minutes need two: "9:05" gives 545, "9:5" gives -1.
    static const QRegularExpression hours_and_minutes("^([0-9]{1,2}):([0-5][0-9])$");
    const auto found = hours_and_minutes.match(trim_blanks(text));
    const int hours = found.captured(1).toInt();
    if (!found.hasMatch() || hours > 24)
        return -1;
    return hours * 60 + found.captured(2).toInt();
}

QString add_minutes_to_time(const QString &text, int minutes)
{
    const int start = time_to_minutes(text);
    if (start < 0)
        return {};
    // The time stops at the ends of the day and doesn't run into the next: "23:50" and 20 minutes
    // give 1450, cut to 1440, which is "24:00". "00:10" less 20 minutes gives "00:00".
    const int time = std::clamp(start + minutes, 0, minutes_of_day);
    return QString("%1:%2").arg(time / 60, 2, 10, QChar('0')).arg(time % 60, 2, 10, QChar('0'));
}

std::optional<QDateTime> parse_stamp(const QString &text)
{
    // The first blank parts day and time; the time must have its seconds.
    const QString day = text.section(' ', 0, 0);
    const QTime time = QTime::fromString(text.section(' ', 1), "HH:mm:ss");
    QDate date = QLocale::c().toDate(day, "dd-MMM-yyyy");
    // The second form gets its century first, so that "24-03-05" is read as "2024-03-05".
    if (!date.isValid())
        date = QLocale::c().toDate(full_year(day.left(2)) + day.mid(2), "yyyy-MM-dd");
    if (!date.isValid() || !time.isValid())
        return {};
    return QDateTime(date, time, Qt::UTC);
}

QString player_timestamp(const QDateTime &time)
{
    return english(time, "dd-MMM-yyyy HH:mm:ss");
}

QString entries_file_timestamp(const QDateTime &time)
{
    return english(time, "yy-MM-dd HH:mm:ss");
}

QString document_timestamp(const QDateTime &time)
{
    return english(time, "dd-MMM-yy HH:mm:ss");
}

QString draw_timestamp(const QDateTime &time)
{
    return english(time, "dddd, MMMM dd, yyyy HH:mm:ss");
}

QString folder_timestamp(const QDateTime &time)
{
    // With "AP" in the pattern "hh" counts to 12, so seven minutes past midnight is "12:07 AM".
    return english(time, "dd-MMM-yyyy hh:mm AP");
}

QString browse_timestamp(const QDateTime &time)
{
    return english(time, "ddd MMM yy HH:mm:ss");
}

QString compact_timestamp(const QDateTime &time)
{
    return english(time, "ddMMyyyyHHmmss");
}
