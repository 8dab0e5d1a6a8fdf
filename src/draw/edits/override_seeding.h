// The dialog for the seeding shown beside a place in the first round of a knock-out draw.
#pragma once

#include <QWidget>
#include <optional>

std::optional<QString> ask_seeding(QWidget *caller, const QString &seeding); // none: nothing is to change
