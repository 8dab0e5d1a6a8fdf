// Adds seeding patterns, as many in a row as the director likes.
#pragma once

#include <QWidget>
#include <functional>

// Opens with the draw size; `added` runs after each pattern.
void add_seeding_patterns(QWidget *caller, int drawsize, const std::function<void()> &added);
