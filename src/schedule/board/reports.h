// The texts around the board's lists when they are saved, printed or viewed, and the key to their rounds.
#pragma once

#include "core/words.h"
#include "shell/list_report.h"

#include <QStringList>

enum class TopList { Unscheduled, Clipboard };
ListReport top_list_report(TopList list);
// Of the chosen lines of days and courts, marks included; empty: none is chosen.
ListReport court_report(const QString &day_line, const QString &court_line);

QStringList generic_key(const Words &words); // lines of text: the rounds of each draw size and its matches
