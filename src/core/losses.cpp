/*
 * Counts what would be lost and builds the sentence part for it. Each count becomes one part of
 * the text and goes into the total; the functions below collect such parts from table `schedule`
 * for the matches that a condition selects.
 */
#include "core/losses.h"

#include "core/courts.h"
#include "core/match_states.h"

Losses &Losses::add(qint64 count, const QString &one, const QString &several)
{
    // Keeps "0 results" out of the text.
    if (count == 0)
        return *this;
    things_ += count;
    parts_ << QString::number(count) + " " + (count == 1 ? one : several.isEmpty() ? one + "s" : several);
    return *this;
}

Losses &Losses::add(const Losses &more)
{
    // Parts are put in a row, not summed by kind: "1 note" and "2 notes" read "1 note, 2 notes".
    things_ += more.things_;
    parts_ += more.parts_;
    return *this;
}

Losses places_in_schedule(qint64 count)
{
    return Losses().add(count, "place in the schedule", "places in the schedule");
}

Losses match_losses(Database &db, const QString &where, const Values &values)
{
    // A result that wasn't saved yet was typed all the same. Groups that are decided by points have "0/0"
    // from the start.
    const QString has_result =
        "mwttt<>'' or matchscore not in ('', '0/0') or matchlongscore<>'' or points1<>0 or points2<>0"
        " or imwttt<>'' or imatchscore not in ('', '0/0') or imatchlongscore<>''"
        " or ipoints1<>0 or ipoints2<>0";
    // A match on the clipboard may have a date, but holds no place that could be lost.
    const QString has_place = QString("scheduledate<>'' and cid<>%1").arg(cid_clipboard);
    // The brackets keep an "or" inside a condition from reaching past its "and". The conditions
    // have no placeholders of their own, so the same values, those of `where`, serve each count.
    // Byes are left out here, but not from the notes.
    const auto count = [&](const QString &condition) {
        return db.number(QString("select count(*) from schedule where (%1) and match_state<>'%2' and (%3)")
                             .arg(where, match_bye, condition),
                         values);
    };
    return Losses()
        .add(count(has_result), "result")
        .add(places_in_schedule(count(has_place)))
        .add(note_losses(db, where, values));
}

Losses note_losses(Database &db, const QString &where, const Values &values)
{
    // Each comparison gives 1 or 0, so a match with notes in two columns counts as 2. A sum over
    // no rows is null, which `ifnull` turns into 0.
    return Losses().add(db.number("select ifnull(sum((p1_matchnote<>'')+(p2_matchnote<>'')+(p3_matchnote<>'')"
                                  "+(p4_matchnote<>'')+(mg_matchnote<>'')), 0) from schedule where (" +
                                      where + ")",
                                  values),
                        "note");
}
