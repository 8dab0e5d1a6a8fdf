/*
 * Ties a check box, a switch or a choice list to one number in the stored settings. Each maker
 * gives keep_setting the control's change signal and a function that shows a number. The stored
 * value is shown before the signal is connected, so the first display stores nothing; later
 * changes go through store_shown_setting.
 */
#include "core/setting_box.h"

#include "platform/controls/ignore_events.h"
#include "platform/controls/make.h"

#include <QScopeGuard>

QCheckBox *make_setting_box(const char *name, const QString &caption, const QString &key, QWidget *parent)
{
    QCheckBox *box = make_check_box(name, caption, parent);
    return keep_setting(box, &QCheckBox::toggled, key, [box](int stored) { box->setChecked(stored == 1); });
}

Switch *make_setting_switch(const char *name, const QString &caption, Switch::Look look, const QString &key,
                            QWidget *parent)
{
    auto *label = new Switch(name, caption, look, parent);
    return keep_setting(label, &Switch::switched, key, [label](int stored) { label->set_on(stored == 1); });
}

QComboBox *make_setting_choice(const char *name, const QStringList &choices, const QString &key,
                               QWidget *parent)
{
    QComboBox *box = make_choice(name, choices, parent);
    return keep_setting(box, &QComboBox::currentIndexChanged, key,
                        [box](int stored) { box->setCurrentIndex(stored); });
}

void store_shown_setting(const QString &key, int value, const ShowSetting &show)
{
    if (IgnoreEvents::active())
        return;
    // Runs on each way out from here, a throwing change_setting included. If 1 was chosen but 0 is
    // still stored, the control returns to 0, and quiet keeps that from being stored in turn.
    const auto as_stored = qScopeGuard([&] {
        const IgnoreEvents quiet;
        if (const int stored = static_cast<int>(program().config.number(key)); stored != value)
            show(stored);
    });
    program().change_setting(key, QString::number(value));
}
