// A small entries file with what is easily confused: two players of one name, and an event for singles beside
// one for doubles.
#pragma once

#include <QStringList>

inline QString entries_player(int pid, const QString &name, const QString &sex, const QString &message = {})
{
    const QString fname = name.section(' ', 0, 0), sname = name.section(' ', 1);
    QStringList fields(25);
    fields[0] = QString("24-03-0%1 09:07:03").arg(9 - pid); // the last one entered first
    fields[2] = QString::number(pid);
    fields[3] = fname;
    fields[4] = sname;
    fields[5] = fname.toLower() + fields[2] + "@example.org";
    fields[6] = "secret" + fields[2];
    fields[8] = sex;
    fields[9] = "12 High Street";
    fields[17] = "4.5";
    fields[21] = "not on sunday";
    fields[23] = message;
    fields[24] = "1";
    return fields.join('^') + "^/^";
}

inline const QStringList entries_sample = {
    "Spring Open^%^",
    "3^open singles^n^e^12^singles^'^",
    "7^mixed doubles^x^p^12^doubles^'^",
    entries_player(1, "Ann Lee", "f", "late on friday"),
    entries_player(2, "Ann Lee", "f", "no shoes"),
    entries_player(3, "Cy Fox", "m"),
    "1^3^^^^\\^",
    "3^3^^^^\\^",
    "2^7^Cy^Fox^m^\\^",
    "3^7^preq^preq^f^\\^",
};
