/*
 * Builds lists of columns with their values and writes them to match records. change_match puts
 * them into the working copies, whose columns have an "i" in front, and for Into::Both calls
 * take_working_copies to carry them over to the columns that count. The values thus take the same
 * way whether they are published at once or later.
 */
#include "draw/match_change.h"

#include "core/match_states.h"
#include "core/names.h"

Fields side_fields(Half half, const Side &side)
{
    const bool is_top = half == Half::Top;
    const QString m = is_top ? "mt" : "mb";
    // A pair fills p1 and p2 at the top, p3 and p4 at the bottom.
    const Pair players = split_pair(side.name);
    return {{m + "ttt", side.name},
            {m + "frn", side.first_round_name},
            {m + "tag", side.sub_round_name},
            {m + "_country", side.country},
            {m + "seeding", side.seeding},
            {m + "ar", side.availability},
            {m + "sex", side.sex},
            {is_top ? "p1" : "p3", players.first},
            {is_top ? "p2" : "p4", players.second}};
}

Fields winner_fields(const Side &winner)
{
    return {{"mwttt", winner.name}, {"mwfrn", winner.first_round_name}, {"mwtag", winner.sub_round_name}};
}

Fields score_fields(const QString &score, const QString &long_score)
{
    return {{"matchscore", score}, {"matchlongscore", long_score}};
}

// Changes the first list and returns it, so calls can be nested. The second must be another list,
// as a vector can't insert its own range.
Fields &append(Fields &fields, const Fields &more)
{
    fields.insert(fields.end(), more.begin(), more.end());
    return fields;
}

void change_match(Database &db, Into into, const Fields &fields, const QString &where, const Values &values)
{
    Fields copies;
    QStringList columns;
    for (const Field &field : fields) {
        copies.push_back({"i" + field.column, field.value});
        columns.append(field.column);
    }
    // The same condition picks the rows again for the second step, so it must not depend on a
    // working copy that is changed here.
    db.update("schedule", copies, where, values);
    if (into == Into::Both)
        take_working_copies(db, columns, where, values);
}

void take_working_copies(Database &db, const QStringList &columns, const QString &where, const Values &values)
{
    QStringList changes;
    for (const QString &column : columns) {
        changes.append(QString("%1=i%1").arg(column));
        // SQL reads the old values on the right side throughout one UPDATE, so the old player is
        // still compared although p1=ip1 stands before it.
        if (QStringList{"p1", "p2", "p3", "p4"}.contains(column))
            changes.append(
                QString("%1_matchnote=iif(trim(%1)=trim(i%1) collate vmtext, %1_matchnote, '')").arg(column));
    }
    // Going from 3:2 to 3:3 turns match_unfinished into match_live; 0:0 doesn't, and neither does
    // taking over 3:3 once more.
    if (columns.contains("points1")) // new points that are level end the match, however it was marked before
        changes.append(QString("match_state=iif(match_state='%1' and ipoints1=ipoints2 and ipoints1>0"
                               " and (points1<>ipoints1 or points2<>ipoints2), '%2', match_state)")
                           .arg(match_unfinished, match_live));
    db.run("update schedule set " + changes.join(", ") + " where " + where, values);
}
