/*
 * Walks the player table by name and lets a callback make each line; a choice of pids then sets an
 * order of its own.
 */
#include "interchange/player_rows.h"

#include "core/text.h"

#include <QHash>

QStringList player_lines(const Records &records, const ChosenPlayers &chosen,
                         const std::function<QString(const Row &player)> &line)
{
    QStringList all;
    QHash<qint64, QString> by_pid;
    records.db.each("select * from " + records.table("players") + " order by player, pid", {},
                    [&](const Row &player) {
                        const QString text = line(player);
                        if (text.isEmpty())
                            return;
                        if (chosen)
                            by_pid.insert(player.number("pid"), text);
                        else
                            all << text;
                    });
    // A pid without a line is passed over, and one chosen twice comes twice.
    if (chosen)
        for (const qint64 pid : *chosen)
            if (by_pid.contains(pid))
                all << by_pid[pid];
    return all;
}

AddressLines address_lines(const Row &player)
{
    const AddressLines lines{player.text("address1"), player.text("address2")};
    const QString address = player.text("address");
    // "1 High St" and "Flat 2" stand while address is "1 High St Flat 2"; any other address
    // replaces both.
    if (trim_blanks(lines.first + " " + lines.second) == trim_blanks(address))
        return lines;
    return {address, ""};
}
