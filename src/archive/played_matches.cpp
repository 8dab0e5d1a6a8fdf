#include "archive/played_matches.h"

void each_played(const Records &records, const Conditions &wanted, const QString &order,
                 const std::function<void(const Row &match)> &visit)
{
    records.db.each("select * from " + records.table("schedule") + " where " + wanted.all() + " and " +
                        has_result + " and mtttt<>'bye' and mbttt<>'bye' order by " + order,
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
