// The texts around the board's lists when they are saved, printed or viewed, and the key to their rounds.
#pragma once

#include "core/words.h"
#include "schedule/days/courts_of_day.h"

#include <QStringList>

struct ListReport {
    QString title;
    QString saved_name, viewed_name; // offered for the file
    QString saved_header, printed_header, viewed_header;
};
enum class TopList { Unscheduled, Clipboard };
ListReport top_list_report(TopList list);
// Of the chosen lines of days and courts, marks included; empty: none is chosen.
ListReport court_report(const QString &day_line, const QString &court_line);

QStringList generic_key(const Words &words); // lines of text: the rounds of each draw size and its matches
