// The website's pages of schedules, player times and results, each kind with a page of links where it has
// several.
#pragma once

#include "website/site.h"

void write_schedule_pages(const SiteContent &content, const Site &site);
void write_player_times_page(const SiteContent &content, const Site &site);
void write_results_pages(const SiteContent &content, const Site &site);
