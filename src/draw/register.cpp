#include "draw/register.h"

#include "draw/making/drawconfig.h"
#include "draw/making/seeding_patterns_window.h"
#include "shell/windows.h"

void register_draw(Shell &shell)
{
    shell.add_command(CommandId::DrawConfig, [](qint64 eid) { shared<DrawConfig>().init(eid); });
    shell.add_command(CommandId::Patterns, [](qint64) { shared<SeedingPatterns>().exec(); });
}
