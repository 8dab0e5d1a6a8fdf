/*
 * Looks a match up by its id alone, wherever it stands; a date of mere blanks is trimmed to an
 * empty day, which means no court.
 */
#include "schedule/board/find_match.h"

#include "core/text.h"

std::optional<FoundMatch> find_match(Database &db, qint64 sid)
{
    return db.row("select * from schedule where sid=?", {sid}, [](const Row &match) {
        return FoundMatch{{trim_blanks(match.text("scheduledate")), match.number("cid")},
                          match.text("match_state"),
                          match.number("eid")};
    });
}
