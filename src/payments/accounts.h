// What a player is told about his payments, and the report on all who play, owe or have paid.
#pragma once

#include "payments/balances.h"

#include <QStringList>

QString currency_line(Database &db);
QStringList old_bills_line(int players); // none where all bills are as they would be compiled now

// The criterion is the one of the last compilation, which may have been of another tournament.
QStringList account_statement(Database &db, const Balance &player, qint64 criterion);
QStringList payments_report(Database &db, qint64 criterion); // empty: there are none
