// How text compares: without regard to letter case, for every alphabet, in C++ and in SQL alike.
#pragma once

#include <QString>

struct sqlite3;

// To be raised whenever `vmtext` orders or compares texts differently: what a file has in order by another
// version is to be ordered anew.
constexpr int collation_version = 2;

// For comparing alone, never for a text that is stored or shown: Unicode form C in lower case, where σ and ς
// are one letter, and so are İ and i.
QString lcase(const QString &text);

// Negative, 0 or positive. Equal: the same `lcase`. Order: first without accents, among equals with them.
int compare_text(const QString &a, const QString &b);

// Gives a connection the collation `vmtext` and the function `lcase`.
void register_collation(sqlite3 *connection);
