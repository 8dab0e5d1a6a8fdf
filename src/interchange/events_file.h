// The files that carry events from one tournament to another.
#pragma once

#include "core/records.h"
#include "interchange/import_run.h"

#include <vector>

using ChosenEvents = std::optional<std::vector<qint64>>; // by eid, in this order; none: all

QStringList events_file(const Records &records, const ChosenEvents &chosen = {});

ImportResult import_events(Database &db, const ImportFile &file); // each becomes a knock-out event
