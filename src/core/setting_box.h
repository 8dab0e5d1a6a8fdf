// A check box that keeps a setting: it shows the stored value and stores and announces
// each change at once.
#pragma once

#include <QCheckBox>

QCheckBox *make_setting_box(const char *name, const QString &caption, const QString &key, QWidget *parent);
