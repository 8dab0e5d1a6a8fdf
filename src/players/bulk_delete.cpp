#include "players/bulk_delete.h"

#include "core/entered.h"
#include "core/names.h"
#include "players/player_rules.h"

BulkDelete delete_players(Database &db, const std::vector<qint64> &pids,
                          const std::function<void(int)> &progress)
{
    return db.transaction([&] {
        const QSet<QString> entered = names_in_events(db);
        BulkDelete result;
        for (const qint64 pid : pids) {
            const QString player = db.text("select player from players where pid=?", {pid});
            if (entered.contains(name_key(player))) {
                result.refusals << player +
                                       " is entered into 1 or more events, cannot delete, remove entry first";
                continue;
            }
            delete_player(db, pid);
            progress(++result.deleted);
        }
        return result;
    });
}
