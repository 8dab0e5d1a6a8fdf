// What the opened results file tells: who played where, and how it ended.
#pragma once

#include "core/records.h"
#include "platform/line.h"

#include <QStringList>

std::vector<Line> events_of_file(const Records &records); // by name
std::vector<Line> events_of_player(const Records &records, const QString &name);

QStringList entrants_of_event(const Records &records, qint64 eid); // under a heading

// One line for each match: a player's under a heading, with himself first; the others with the winner first.
QStringList results_of_player(const Records &records, const QString &name);
QStringList results_of_events(const Records &records, std::optional<qint64> eid = {}); // none: of all

bool has_incomplete_draw(const Records &records);

// Fields with commas between them, for other programs. False: nothing was written.
[[nodiscard]] bool write_formatted_results(const Records &records, const QString &path);
