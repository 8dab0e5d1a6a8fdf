#include "draw/register.h"

#include "draw/making/drawconfig.h"
#include "draw/making/seeding_patterns_window.h"
#include "shell/windows.h"

void register_draw(Shell &shell)
{
    shell.add_command("draw.config", [](qint64 eid) { shared<DrawConfig>().init(eid); });
    shell.add_command("patterns", [](qint64) { shared<SeedingPatterns>().exec(); });
}
