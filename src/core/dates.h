// Days and times in the forms that files, lists and documents hold. Names are English, hours go to 24.
#pragma once

#include <QDate>
#include <QDateTime>
#include <QString>
#include <QStringList>
#include <optional>

struct DayForms {
    QString fmt1, fmt2, fmt3, fmt4; // "05oct07", "fri05oct07", "fri05oct", "05oct"
};
DayForms day_forms(const QDate &date);
QString date_to_slash_text(const QString &key);               // "05/oct/07"
std::optional<QDate> date_of_slash_text(const QString &text); // also with a month's number: "1/1/1900"
QString live_days_text(const QStringList &days);

int time_to_minutes(const QString &text); // -1: no time
QString add_minutes_to_time(const QString &text, int minutes);

// A stamp names no time zone. It is read as UTC, which has no hour that summer time skips.
std::optional<QDateTime> parse_stamp(const QString &text); // of the first two forms below
QString player_timestamp(const QDateTime &time);           // "05-Mar-2024 09:07:03"
QString entries_file_timestamp(const QDateTime &time);     // "24-03-05 09:07:03"
QString document_timestamp(const QDateTime &time);         // "05-Mar-24 09:07:03"
QString draw_timestamp(const QDateTime &time);             // "Friday, October 05, 2007 09:04:03"
QString folder_timestamp(const QDateTime &time);           // "05-Mar-2024 12:07 AM"
QString browse_timestamp(const QDateTime &time);           // "Sat Dec 26 19:25:19", 26 is the year
QString compact_timestamp(const QDateTime &time);          // "12122026192519"
