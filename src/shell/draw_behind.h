// The draw window while a dialog lies over it.
#pragma once

// After the dialog has changed matches of the draw: an edit in its old state would undo them.
void renew_draw_behind();
