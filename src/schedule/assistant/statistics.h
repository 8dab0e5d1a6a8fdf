// How far the tournament is: its matches by state and by their place in the order of play.
#pragma once

#include "core/words.h"
#include "platform/database.h"

#include <QStringList>
#include <optional>
#include <vector>

enum class Grouping { Event, Day, Court };

struct Statistics {
    QStringList lines; // title, empty line, column names, then each group and all together
    std::vector<int> tab_stops;
};
// `day`: none for all days, empty for the matches that have no day.
Statistics count_matches(Database &db, const Words &words, Grouping grouping,
                         const std::optional<QString> &day);

QStringList statistics_key(const Words &words); // what the columns mean
