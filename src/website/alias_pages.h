// Which names of the draws belong together: one page for all events, or one for each.
#pragma once

#include "website/site.h"

void write_alias_pages(const SiteContent &content, const Site &site);
