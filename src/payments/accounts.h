// What a player is told about his payments, and the report on all players of the draws.
#pragma once

#include "payments/balances.h"

#include <QStringList>

QString currency_line(Database &db);

// The criterion is the one of the last compilation.
QStringList account_statement(Database &db, const Balance &player, qint64 criterion);
QStringList payments_report(Database &db, qint64 criterion); // empty: no player is named in any match
