#include "pictures/register.h"

#include "core/program.h"
#include "draw/sheet/draw_pictures.h"
#include "pictures/picture_files.h"

namespace {

QStringList save_pictures(qint64 eid, const QString &folder)
{
    return save_draw_pictures({program().db, eid}, picture_options(program().config), folder);
}

} // namespace

void register_pictures(Shell &)
{
    set_draw_pictures({.save = save_pictures, .print = {}});
}
