#include "draw/register.h"

#include "draw/making/drawconfig.h"
#include "draw/making/force_draw_new.h"
#include "draw/making/seeding_patterns_window.h"
#include "draw/sheet/draw.h"
#include "shell/windows.h"

namespace {

Draw &draw_window()
{
    return *static_cast<Draw *>(shell().window(Feature::Draw));
}

} // namespace

void register_draw(Shell &shell)
{
    shell.add_feature(Feature::Draw, [](QWidget *parent) { return new Draw(parent); });
    shell.add_command(CommandId::DrawLoad, [](qint64 eid) { draw_window().load_draw(eid); });
    shell.add_command(CommandId::DrawMatch, [](qint64 sid) { draw_window().show_match(sid); });
    shell.add_command(CommandId::DrawConfig, [](qint64 eid) { show_dialog<DrawConfig>(eid); });
    shell.add_command(CommandId::DrawForceConfig, [](qint64 eid) { show_dialog<ForceDrawNew>(eid); });
    shell.add_command(CommandId::Patterns, [](qint64) { show_dialog<SeedingPatterns>(); });
}
