#include "core/entered.h"

#include "core/names.h"
#include "core/text.h"

namespace {

const char *const entered = "(select eid, player as name from evententries"
                            " union all select eid, p1name from evententries"
                            " union all select eid, partner from evententries"
                            " union all select eid, player from rawdoublesentries"
                            " union all select eid, partnername from rawdoublesentries)";

} // namespace

std::vector<qint64> events_entered(Database &db, const QString &name)
{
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
    names.remove("");
    return names;
}
