// How text compares: without regard to letter case, for every alphabet, in C++ and in SQL alike.
#pragma once

#include <QString>

struct sqlite3;

// Unicode form C in lower case.
QString lcase(const QString &text);

// Negative, 0 or positive. Equal: the same `lcase`. Order: first without accents, among equals with them.
int compare_text(const QString &a, const QString &b);

// Gives a connection the collation `vmtext` and the function `lcase`.
void register_collation(sqlite3 *connection);
