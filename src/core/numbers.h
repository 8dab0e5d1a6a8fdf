// Numbers as the program rounds, reads and writes them: always with a decimal point.
#pragma once

#include <QString>

double round3(double value);       // money and points: three decimals, half to even
QString number_text(double value); // the shortest plain decimal
qint64 to_long_or_zero(const QString &text);
int rounds_for_drawsize(int drawsize);
int rr_match_count(int players);
QString size_text(qint64 bytes);
