// The picker of country codes for the field "from code" of a player.
#pragma once

#include <QWidget>
#include <optional>

std::optional<QString>
select_country(QWidget *caller); // the code in lower case; none: closed without a choice
