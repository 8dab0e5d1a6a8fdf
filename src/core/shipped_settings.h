// The settings that the program ships: every key it knows with its first value.
#pragma once

#include "platform/database.h"

struct ShippedSettings {
    const char *keys; // between blanks
    const char *value;
};

const std::vector<ShippedSettings> &shipped_settings();
void add_missing_settings(Database &init_db); // a row that is there keeps its value
QString shipped_setting(const QString &key);  // empty for an unknown key
