#include "core/program.h"

namespace {

// Each step overrules those before it, so their order matters.
void derive_states(Database &db, const QString &also, const Values &values)
{
    db.transaction([&] {
        db.run("update schedule set match_state='1' where (mtttt='' or mbttt='')" + also, values);
        db.run("update schedule set match_state='2' where mtttt<>'' and mbttt<>'' and match_state<>'2.1'" +
                   also,
               values);
        db.run("update schedule set match_state='3' where mtttt<>'' and mbttt<>'' and mwttt<>''" + also,
               values);
        db.run("update schedule set match_state='0' where (mtttt='bye' or mbttt='bye')" + also, values);
    });
}

} // namespace

void update_match_states(Database &db, qint64 eid)
{
    derive_states(db, " and eid=?", {eid});
}

void update_all_match_states(Database &db)
{
    derive_states(db, "", {});
}
