// The results files that were read, in the tables of the browse database: "vm4_single_" for the one that was
// opened, "vm4_multiple_" for all files of the build.
#pragma once

#include "archive/results_file.h"
#include "core/records.h"

inline Records opened_file(Database &peek_db)
{
    return {peek_db, "vm4_single_"};
}

// All files of the build, or one.
inline Records build_files(Database &peek_db, const QString &fn = {})
{
    return {peek_db, "vm4_multiple_", fn};
}

// Under the name in `records.fn`, beside what is there. What the file leaves out is completed: the top side's
// second player and the winner's full name.
void store_results(const Records &records, const ResultsFile &file);
void clear_results(const Records &records); // of all files, their players too

// Shows this file alone, with its players. None: it can't be read, and the earlier one stays.
OrFault<ResultsHeader> open_results_file(Database &peek_db, const QString &path, const QString &fn);
