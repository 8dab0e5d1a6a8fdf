/*
 * Finds the people named in entries and doubles requests, in two ways. `entrants` walks the tables
 * of the given records row by row and keeps where each name stood. The lookups by name search one
 * union of all name columns instead. That union is unfiltered: joint names with "/" and partners
 * still to be found, which `entrants` leaves out, are in it.
 */
#include "core/entered.h"

#include "core/names.h"
#include "core/text.h"

namespace {

// Stands in brackets so that it can follow "from". The first select names the columns for the
// whole union. Repeated names stay in, so each reader has to remove them.
const char *const entered = "(select eid, player as name from evententries"
                            " union all select eid, p1name from evententries"
                            " union all select eid, partner from evententries"
                            " union all select eid, player from rawdoublesentries"
                            " union all select eid, partnername from rawdoublesentries)";

void add_names(std::vector<Entrant> &all, Entrant entrant, const QStringList &names)
{
    QStringList named;
    for (const QString &name : names) {
        // Of player "A/B", first name "A" and partner "B" the joint name is passed over and two
        // entrants remain.
        if (is_blank(name) || name.contains('/') || is_partner_required(name))
            continue;
        entrant.name = name;
        entrant.key = name_key(name);
        // Guards against one name in two columns of the same row. The list starts anew with each
        // call, so the same person in another entry is listed again.
        if (named.contains(entrant.key))
            continue;
        named << entrant.key;
        all.push_back(entrant);
    }
}

} // namespace

std::vector<Entrant> entrants(const Records &records)
{
    std::vector<Entrant> all;
    records.db.each("select eid, ent_idx, reserve, player, p1name, partner from " +
                        records.table("evententries") + " order by eid, ent_idx",
                    {}, [&](const Row &row) {
                        // The name stays empty here; `add_names` fills in name and key for each
                        // entrant it adds.
                        add_names(all,
                                  {{}, row.number("eid"), row.number("ent_idx"), false, row.flag("reserve")},
                                  {row.text("player"), row.text("p1name"), row.text("partner")});
                    });
    records.db.each("select eid, rdidx, player, partnername from " + records.table("rawdoublesentries") +
                        " order by eid, rdidx",
                    {}, [&](const Row &row) {
                        add_names(all, {{}, row.number("eid"), row.number("rdidx"), true, false},
                                  {row.text("player"), row.text("partnername")});
                    });
    return all;
}

QString sole_entrant(const QString &table)
{
    // The row's `pid` counts only while that player still bears the name in the row. With another
    // name, or no such player, the inner select finds nothing and `ifnull` makes it 0.
    return QString("ifnull((select p.pid from players p where p.pid=%1.pid"
                   " and trim(p.player)=trim(%1.player) collate vmtext), 0)")
        .arg(table);
}

std::vector<qint64> events_entered(Database &db, const QString &name)
{
    // A blank name would match the blank partner columns and bring up events of people who have no
    // partner.
    if (is_blank(name))
        return {};
    return db.rows(QString("select distinct eid from %1 where trim(name)=trim(?) collate vmtext order by eid")
                       .arg(entered),
                   {name}, [](const Row &row) { return row.number("eid"); });
}

bool is_in_event(Database &db, const QString &name)
{
    return !events_entered(db, name).empty();
}

QSet<QString> names_in_events(Database &db)
{
    QSet<QString> names;
    db.each(QString("select name from %1").arg(entered), {},
            [&](const Row &row) { names.insert(name_key(row.text("name"))); });
    // An empty key stands for nobody, yet blank columns are read like the others.
    names.remove("");
    return names;
}
