/*
 * Fetches the matches that were played, by the caller's conditions and in his order, and makes
 * result texts from such rows.
 */
#include "archive/played_matches.h"

void each_played(const Records &records, const Conditions &wanted, const QString &order,
                 const std::function<void(const Row &match)> &visit)
{
    // An eid is looked up together with its file's fn, as two files can use the same eid. Matches
    // outside a round robin get 0.
    const QString scoring = QString("(select pts from %1 where %1.fn=%2.fn and %1.eid=%2.eid)")
                                .arg(records.table("events"), records.table("schedule"));
    // has_result lets byes through, so they are kept out by name here.
    records.db.each("select *, iif(drawtype='rr', " + scoring + ", 0) as scoring from " +
                        records.table("schedule") + " where " + wanted.all() + " and " + has_result +
                        " and mtttt<>'bye' and mbttt<>'bye' order by " + order,
                    wanted.values, visit);
}

ResultTexts full_result(const Row &match)
{
    return result_texts(match, {.countries = true, .seeding = true, .short_score = true, .long_score = true});
}

QString result_of_player(const Row &match, const QString &name)
{
    return player_first(full_result(match), side_of_player(match, name));
}
