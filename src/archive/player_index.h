// Who plays in the results files that were read.
#pragma once

#include "core/records.h"

#include <QStringList>

// Made anew, one for each name and sex: by the first round of a knock-out draw, by all matches of a round
// robin, where nobody need stand in the first one.
void make_player_index(const Records &records);

// By name. "male", "female"; no sex: everybody.
QStringList indexed_players(const Records &records, const QString &sex = {});

QStringList distinct_names(QStringList names); // in their order, each in one of its spellings
