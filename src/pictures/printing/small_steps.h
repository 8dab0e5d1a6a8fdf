// The dialog that chooses how far one press moves a picture on the page.
#pragma once

#include <QWidget>
#include <functional>

void choose_small_step(QWidget *caller, int step, std::function<void(int step)> set_small_step);
