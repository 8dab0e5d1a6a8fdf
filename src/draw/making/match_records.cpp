/*
 * Lays out a knock-out draw as rows of "schedule", round by round, each row naming its two places
 * and the place its winner goes to. One row more than the matches is written for the winner, and
 * the event then gets the range of ids.
 */
#include "draw/making/match_records.h"

#include "core/numbers.h"

namespace {

QString round_name(int round, int places)
{
    switch (places) {
    case 8:
        return "quaters"; // spelled so in every stored file
    case 4:
        return "semis";
    case 2:
        return "final";
    case 1:
        return "winner";
    default:
        return QString("r%1").arg(round);
    }
}

QString place(int round, int number)
{
    return QString("%1.%2").arg(round).arg(number);
}

} // namespace

qint64 add_draw_stub(Database &db, const Event &event, int drawsize)
{
    const qint64 first = db.next_id("schedule", "sid");
    const int rounds = rounds_for_drawsize(drawsize);
    // Counts across the rounds, so ids and match numbers run on without a gap. With drawsize 8 and
    // 3 rounds, places goes 8, 4, 2, 1 and gives 4+2+1+1 = 8 rows.
    int match = 0;
    int places = drawsize;
    // In round 1, top=3 makes the places "1.3" and "1.4", and the winner goes to "2.2", as (3+1)/2
    // is 2.
    for (int round = 1; round <= rounds + 1; ++round, places /= 2)
        for (int top = 1; top <= places; top += 2, ++match)
            db.insert("schedule", {{"sid", first + match},
                                   {"eid", event.eid},
                                   {"match", match + 1},
                                   {"rid", round},
                                   {"maxrounds", rounds},
                                   {"ds", drawsize},
                                   {"rname", round_name(round, places)},
                                   {"rsname", place(round, rounds)},
                                   {"mt", place(round, top)},
                                   {"mb", place(round, top + 1)},
                                   {"mw_ptr", place(round + 1, (top + 1) / 2)},
                                   {"drawtype", "ko"},
                                   {"singdobs", event.singdobs},
                                   {"eventname", event.eventname},
                                   {"evtsex", event.sex}});
    db.update("events", {{"min_sid", first}, {"max_sid", first + match - 1}}, "eid=?", {event.eid});
    return first;
}
