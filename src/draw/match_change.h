// New values for a match record: the result of a match, a side that was changed, a winner who moves on.
#pragma once

#include "draw/side.h"

// A match record holds its sides, winner and scores twice: as they count for everyone, and as working copies,
// which an edit in the draw window changes until the draw is saved.
enum class Into { WorkingCopies, Both };

Fields side_fields(Half half, const Side &side);
Fields winner_fields(const Side &winner); // an open side: nobody won
Fields score_fields(const QString &score, const QString &long_score);
Fields &append(Fields &fields, const Fields &more);

// Every field must have a working copy.
void change_match(Database &db, Into into, const Fields &fields, const QString &where, const Values &values);

// The working copies of these columns count for everyone. A player who leaves the match takes his note along.
void take_working_copies(Database &db, const QStringList &columns, const QString &where,
                         const Values &values);
