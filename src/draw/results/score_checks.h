// What no score may hold: characters with a role of their own in the program's files.
#pragma once

#include "platform/controls/text_boxes.h"

#include <initializer_list>

constexpr auto refused_in_scores = "¿~";

struct ScoreField {
    QString name; // as the refusal calls it
    TextField &box;
};

// Says which score holds which of them, and goes there.
bool check_scores(std::initializer_list<ScoreField> scores);
