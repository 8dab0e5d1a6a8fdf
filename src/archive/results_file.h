// Results files (".vm4"): the header, the drawn events and the matches of one tournament as text, by which
// tournaments are handed on.
#pragma once

#include "core/faults.h"
#include "platform/database.h"

struct ResultsHeader {
    QString tn, dts, venue, address, country, surface;

    QStringList lines() const; // as the director reads it
};

// One event or match: its values in the order of the columns below, and the header that stands above it.
struct ResultsRecord {
    ResultsHeader header;
    Values values;
};

struct ResultsFile {
    ResultsHeader header;
    std::vector<ResultsRecord> events, matches;
};

QStringList results_event_columns();
QStringList results_match_columns();

// The open tournament as it was last saved. False: nothing was written.
[[nodiscard]] bool write_vm4_file(Database &tournament, const QString &path);

// None: the file can't be read, or it has something else where a number or a day belongs, or a whole number
// beyond 32 bits. What comes behind its last complete record is left out.
OrFault<ResultsFile> read_vm4_file(const QString &path);
