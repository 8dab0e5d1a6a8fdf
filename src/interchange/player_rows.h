// Players and teams as the files for other tools take them from a player table.
#pragma once

#include "core/records.h"

#include <QStringList>
#include <functional>
#include <optional>
#include <vector>

using ChosenPlayers = std::optional<std::vector<qint64>>; // by pid, in this order; none: all, by name

// One line for each; an empty one is left out.
QStringList player_lines(const Records &records, const ChosenPlayers &chosen,
                         const std::function<QString(const Row &player)> &line);

struct AddressLines {
    QString first, second;
};
// The online service knows two lines of an address, the director one. His stands alone once he has changed
// it.
AddressLines address_lines(const Row &player);
