// Numbers as the program rounds, reads and writes them: always with a decimal point.
#pragma once

#include <QString>

double round3(double value);       // money and points: three decimals, half to even
QString number_text(double value); // the shortest plain decimal
qint64 to_long_or_zero(const QString &text);
qint64 whole_number(const QString &digits); // one that is too long to read is as large as can be
int rounds_for_drawsize(int drawsize);
int drawsize_for(qint64 places); // of the smallest knock-out draw that holds them, 2 to 256; 0: none does
int rr_match_count(int players);
QString size_text(qint64 bytes);
