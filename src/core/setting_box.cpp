#include "core/setting_box.h"

#include "core/program.h"
#include "platform/controls/ignore_events.h"
#include "platform/controls/make.h"

#include <QScopeGuard>

QCheckBox *make_setting_box(const char *name, const QString &caption, const QString &key, QWidget *parent)
{
    QCheckBox *box = make_check_box(name, caption, parent);
    const auto show_stored = [box, key] {
        const IgnoreEvents quiet;
        box->setChecked(program().config.on(key));
    };
    show_stored();
    on(box, &QCheckBox::toggled, box, [key, show_stored](bool checked) {
        if (IgnoreEvents::active())
            return;
        // What could not be stored is not shown as if it were.
        const auto guard = qScopeGuard(show_stored);
        program().change_setting(key, checked ? "1" : "0");
    });
    return box;
}
