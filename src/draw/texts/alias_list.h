// The short names under which draws show their players, position by position, beside the full ones.
#pragma once

#include "core/records.h"

#include <QStringList>

QStringList alias_list(const Records &records, qint64 eid = 0); // 0: every event
