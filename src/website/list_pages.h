// The results file with its download page, and the lists of entries and players.
#pragma once

#include "website/site.h"

QString results_file_name(Database &db);
void write_results_file(const SiteContent &content, const QString &homepage, const Site &site);
void write_entries_page(const SiteContent &content, const Site &site);
void write_players_page(const SiteContent &content, const Site &site);
