// Which events' names contradict their kind: shown as a report.
#pragma once

#include <QWidget>

void show_event_errors(QWidget *caller);
