// The dialogs for the country shown beside a player, or the two of a pair, in a knock-out draw.
#pragma once

#include <QWidget>
#include <optional>

// Each starts with what is stored. None: nothing is to change.
std::optional<QString> ask_country(QWidget *caller, const QString &country);
std::optional<QString> ask_countries_of_pair(QWidget *caller, const QString &countries);
