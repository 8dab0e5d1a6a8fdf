// The scores of one match, short and long, whichever kind of draw shows it
#pragma once

#include "draw/side.h"

#include <QWidget>
#include <functional>
#include <optional>

struct MatchScores {
    QString top, bottom; // as the draw calls the two sides
    std::optional<Half> winner;
    QString score, long_score;
};

// Opens the window. `store` gets both scores as soon as the director accepts them; if it fails, the window
// stays open.
void edit_scores(QWidget *caller, const MatchScores &match,
                 const std::function<void(const QString &score, const QString &long_score)> &store);
