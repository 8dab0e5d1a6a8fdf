// The dialog that chooses which entries the players are charged for.
#pragma once

#include <QWidget>
#include <optional>

std::optional<int> choose_payment_criterion(QWidget *caller,
                                            qint64 earlier); // its place in `payment_criteria`
