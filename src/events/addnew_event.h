// Adds events, as many in a row as the director likes.
#pragma once

#include "events/event_rules.h"

#include <QWidget>
#include <functional>

// `add` gets each event that has passed the checks.
void add_new_events(QWidget *caller, const std::function<void(const Event &event)> &add);
