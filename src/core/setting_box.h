// Controls that keep a setting: each shows the stored value, and stores and announces a change at once.
#pragma once

#include "core/program.h"
#include "platform/controls/handler.h"
#include "platform/controls/switch.h"

#include <QCheckBox>
#include <QComboBox>

QCheckBox *make_setting_box(const char *name, const QString &caption, const QString &key, QWidget *parent);
Switch *make_setting_switch(const char *name, const QString &caption, Switch::Look look, const QString &key,
                            QWidget *parent);
// The setting holds the place of the chosen one, from 0.
QComboBox *make_setting_choice(const char *name, const QStringList &choices, const QString &key,
                               QWidget *parent);

// `show` puts the stored value into the control: now, and when a change could not be stored.
using ShowSetting = std::function<void(int stored)>;
void store_shown_setting(const QString &key, int value, const ShowSetting &show);

template <class Control, class Signal>
Control *keep_setting(Control *control, Signal changed, const QString &key, const ShowSetting &show)
{
    show(static_cast<int>(program().config.number(key)));
    on(control, changed, control, [key, show](int value) { store_shown_setting(key, value, show); });
    return control;
}
