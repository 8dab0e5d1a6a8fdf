// The texts around a list of matches when it is saved, printed or viewed.
#pragma once

#include <QString>

struct ListReport {
    QString title;
    QString saved_name, viewed_name; // offered for the file
    QString saved_header, printed_header, viewed_header;
};
