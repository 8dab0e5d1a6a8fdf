/*
 * Counts in one query what a command would take from the schedule, and words the question to put
 * before it.
 */
#include "schedule/lost_places.h"

#include "core/match_states.h"

LostPlaces lost_places(Database &db, Lose lose, const QString &where, const Values &values)
{
    // The clipboard has times without a day. They go with places, but aren't cleared alone.
    const bool places = lose == Lose::Places;
    // When places go, a match with a day counts as one place, with or without a time, and a time
    // counts separately where the day is empty. When times go, no places count, and a time counts
    // where there is a day.
    const QString place = places ? "scheduledate<>''" : "false";
    const QString lone_time = QString("(matchtime<>'' and scheduledate%1'')").arg(places ? "=" : "<>");
    // total() gives 0 where sum() would give null, and nullif keeps the empty date out of the
    // days. The brackets around the condition stop an "or" in it from letting byes in.
    const QString counts =
        QString("select total(%1) as places, total(%2) as times, total(match_state='%3') as"
                " played, count(distinct nullif(scheduledate, '')) as days from schedule"
                " where (%1 or %2) and match_state<>'%4' and (%5)")
            .arg(place, lone_time, match_played, match_bye, where);
    // An aggregate without "group by" returns one row even if no match fits, so there is a value
    // to take.
    return db
        .row(counts, values,
             [](const Row &row) {
                 return LostPlaces{places_in_schedule(row.number("places")).add(row.number("times"), "time"),
                                   row.number("days"), row.number("played")};
             })
        .value();
}

LostPlaces lost_places(Database &db, Lose lose, const std::vector<qint64> &sids)
{
    return lost_places(db, lose, "sid in (select value from json_each(?))", {json_of(sids)});
}

QString LostPlaces::question(const Words &words) const
{
    if (losses.nothing())
        return {};
    const QString of_played = played == 0 ? "" : QString(" (%1 of played %2)").arg(played).arg(words.matches);
    return "This will take away " + losses.text() + of_played + ",continue?";
}

QString question_before_loss(Database &db, const Words &words, Lose lose, const std::vector<qint64> &sids)
{
    const LostPlaces lost = lost_places(db, lose, sids);
    // Three places on one day, none of them played, go without a question; two places on two days
    // don't. A single loss is not asked about, even if its match was played.
    const bool may_be_too_many = lost.played > 0 || lost.days > 1;
    return lost.losses.things() > 1 && may_be_too_many ? lost.question(words) : QString();
}
