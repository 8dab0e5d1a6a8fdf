/*
 * Prepares a visible draw window anew when a draw refresh is pending.
 */
#include "shell/draw_behind.h"

#include "core/program.h"
#include "shell/windows.h"

void renew_draw_behind()
{
    FeatureWindow *draw = shell().window(Feature::Draw);
    if (program().draw_refresh_pending && draw && draw->isVisible())
        draw->about_to_show();
}
