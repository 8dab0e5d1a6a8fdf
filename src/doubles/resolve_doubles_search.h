// The window that finds names in the grid of raw entries.
#pragma once

class ResolveDoubles;

void search_raw_entries(ResolveDoubles &window);
