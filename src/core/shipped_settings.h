// The settings that the program ships: every key it knows with its first value.
#pragma once

#include <QString>
#include <vector>

struct ShippedSettings {
    const char *keys; // between blanks
    const char *value;
};

const std::vector<ShippedSettings> &shipped_settings();
QString shipped_setting(const QString &key); // empty for an unknown key
