// The texts around a list when it is viewed, saved or printed.
#pragma once

#include <QString>

// In the text viewer: a heading that isn't blank comes above the lines.
struct ListTexts {
    QString caption, save_name, heading;
};

struct ListReport {
    ListTexts viewed = {};
    QString saved_name = {}; // offered for the file
    QString saved_header = {}, printed_header = {};
    bool saved_with_empty_line = false; // below the others
};
