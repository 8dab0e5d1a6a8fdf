// The pages through which visitors enter the site: a menu, alone or in frames.
#pragma once

#include "website/build.h"

void write_index(const SiteContent &content, const SiteAddresses &addresses, const Site &site);
