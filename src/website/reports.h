// The texts of schedules, player times and results, as the website's options want them.
#pragma once

#include "documents/results.h"
#include "documents/schedule_line.h"
#include "website/site.h"

QStringList schedule_report(const SiteContent &content, ScheduleOrder order, const QString &day);
QStringList player_times_report(const SiteContent &content);
QStringList results_report(const SiteContent &content, ResultsStyle style);
QStringList results_of_day_report(const SiteContent &content, const QString &day); // by schedule
