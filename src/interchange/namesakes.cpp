/*
 * Puts numbers behind repeated names in the players table and carries each new name into entries
 * and doubles requests. read_names gathers the taken names and the pids of the repeats;
 * number_namesakes then finds a free number for each repeat. There tell_partners must run before
 * store_name, for it finds the requests by the old name. name_in_tournament goes back from a
 * player of the file to the name stored under his pid.
 */
#include "interchange/namesakes.h"

#include "core/names.h"
#include "core/text.h"

#include <QRegularExpression>
#include <QSet>
#include <map>

namespace {

struct Names {
    QSet<QString> taken; // by `name_key`, like all here
    // By pid, in the order in which they get their numbers.
    std::vector<qint64> namesakes;
};

Names read_names(Database &db)
{
    Names names;
    // "not in" gives 0 for who is entered, which sorts first, so he keeps the bare name even
    // against a lower pid.
    const QString entered_first =
        " order by pid not in (select pid from evententries union select pid from rawdoublesentries), pid";
    db.each("select pid, player from players" + entered_first, {}, [&](const Row &row) {
        const QString name = name_key(row.text("player"));
        if (names.taken.contains(name))
            names.namesakes.push_back(row.number("pid"));
        else if (!name.isEmpty())
            names.taken.insert(name);
    });
    // Partners needn't be registered.
    if (!names.namesakes.empty())
        db.each("select partnername from rawdoublesentries", {},
                [&](const Row &row) { names.taken.insert(name_key(row.text("partnername"))); });
    return names;
}

Player with_number(Player player, int number)
{
    // A team has its whole name in fname, so the number goes there.
    QString &last_name = player.is_team() ? player.fname : player.sname;
    last_name = trim_blanks(last_name + QString(" %1").arg(number));
    player.player = full_name(player.fname, player.sname);
    return player;
}

// A partner whom he asked for and who named him, too, means him, unless an earlier one of his name asked as
// well.
void tell_partners(Database &db, const QString &old_name, const Player &player)
{
    db.run("update rawdoublesentries as theirs set partnername=?, partnerfname=?, partnersname=?"
           " where eid in (select eid from rawdoublesentries where pid=?4) and partnername=?5"
           " and ?4=(select min(pid) from rawdoublesentries own where own.eid=theirs.eid"
           " and own.pid<>theirs.pid and own.player=?5 and own.partnername=theirs.player)",
           {player.player, player.fname, player.sname, player.pid, old_name});
}

void store_name(Database &db, const Player &player)
{
    db.update("players", {{"player", player.player}, {"fname", player.fname}, {"sname", player.sname}},
              "pid=?", {player.pid});
    for (const char *table : {"evententries", "rawdoublesentries"})
        db.update(table,
                  {{"player", player.player}, {"playerfname", player.fname}, {"playersname", player.sname}},
                  "pid=?", {player.pid});
}

} // namespace

QString stored_name_part(const QString &name)
{
    return single_blanks(name).replace('/', '-');
}

QStringList number_namesakes(Database &db)
{
    Names names = read_names(db);
    std::map<QString, int> last_numbers;
    QStringList numbered;
    for (const qint64 pid : names.namesakes) {
        const Player player = *read_player(db, pid);
        // Starts from 1, so the first number tried is 2. With "Ben Ek 2" already taken, the second
        // "Ben Ek" gets 3 and the third goes on to 4.
        int &number = last_numbers.try_emplace(name_key(player.player), 1).first->second;
        Player renamed;
        do
            renamed = with_number(player, ++number);
        while (names.taken.contains(name_key(renamed.player)));
        names.taken.insert(name_key(renamed.player));
        tell_partners(db, player.player, renamed);
        store_name(db, renamed);
        numbered << renamed.player;
    }
    return numbered;
}

QString name_in_tournament(Database &db, const Player &player)
{
    static const QRegularExpression number(" [0-9]+$");
    const QString loaded_as = full_name(stored_name_part(player.fname), stored_name_part(player.sname));
    const QString name = db.text("select player from players where pid=?", {player.pid});
    // "Ben Ek 2" without its number is the file's "Ben Ek", so the stored name is answered; after
    // any other change of name the file's own is.
    return same_name(QString(name).remove(number), loaded_as) ? name : loaded_as;
}
