// The dialog that finds players in the first round of the shown knock-out draw.
#pragma once

void search_draw();
