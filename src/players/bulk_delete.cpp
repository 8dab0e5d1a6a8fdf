/*
 * Tells what deleting many players would lose, and deletes them. Both walk the given ids and
 * compare each player's name key with the names found in events, so the question leaves out the
 * same players that the deletion refuses, as long as the entries don't change in between.
 */
#include "players/bulk_delete.h"

#include "core/entered.h"
#include "core/losses.h"
#include "core/names.h"
#include "core/numbers.h"
#include "players/player_rules.h"

QString players_lost(Database &db, const std::vector<qint64> &pids)
{
    const QSet<QString> entered = names_in_events(db);
    int players = 0;
    QStringList payers;
    double sum = 0;
    for (const qint64 pid : pids)
        db.each("select player, amount_player_has_paid as paid from players where pid=?", {pid},
                [&](const Row &row) {
                    if (entered.contains(name_key(row.text("player"))))
                        return;
                    ++players;
                    if (row.real("paid") == 0)
                        return;
                    payers << row.text("player");
                    // Rounded at each step, so that errors of binary fractions don't pile up over
                    // a long list.
                    sum = round3(sum + row.real("paid"));
                });
    const QString count = players > 1 ? "," + Losses().add(players, "player").text() : QString();
    if (payers.isEmpty())
        return count;
    // With 12 players of whom 3 have paid 60 in all, the answer is ",12 players,of whom 3 have
    // paid 60".
    const QString who = payers.size() == 1 ? "," + payers.first() + " has paid "
                                           : QString(",of whom %1 have paid ").arg(payers.size());
    return count + who + number_text(sum);
}

BulkDelete delete_players(Database &db, const std::vector<qint64> &pids,
                          const std::function<void(int)> &progress)
{
    // One transaction covers the look at the events and the deletions that rest on it.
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
            // Counts deleted players only, so after refusals the last number stays below the
            // number of ids.
            progress(++result.deleted);
        }
        return result;
    });
}
