/*
 * Looks after the table of folders and the folder id in each player's record. Names get the same
 * treatment of blanks when they are compared and when they are stored, and the look for a taken
 * name shares a transaction with the write that follows it.
 */
#include "players/folders.h"

#include "core/losses.h"
#include "core/names.h"

namespace {

// A rename passes its own folder as except_fid, so that it doesn't collide with itself. The
// default 0 leaves out none, since 0 stands for no folder.
bool is_taken(Database &db, const QString &name, qint64 except_fid = 0)
{
    return db.exists("select 1 from folders where trim(nm)=trim(?) collate vmtext and fid<>?",
                     {single_blanks(name), except_fid});
}

} // namespace

std::vector<Line> folder_lines(Database &db)
{
    return db.rows("select fid, nm from folders order by fid", {}, [](const Row &row) {
        return Line{row.text("nm"), row.number("fid")};
    });
}

std::optional<qint64> add_folder(Database &db, const QString &name)
{
    return db.transaction([&]() -> std::optional<qint64> {
        if (is_taken(db, name))
            return {};
        const qint64 fid = db.next_id("folders", "fid");
        db.run("insert into folders (fid, nm) values (?, ?)", {fid, single_blanks(name)});
        return fid;
    });
}

bool rename_folder(Database &db, qint64 fid, const QString &name)
{
    return db.transaction([&] {
        if (is_taken(db, name, fid))
            return false;
        db.run("update folders set nm=? where fid=?", {single_blanks(name), fid});
        return true;
    });
}

qint64 players_filed(Database &db, const std::vector<qint64> &fids)
{
    qint64 players = 0;
    // An id that is listed twice is counted twice.
    for (const qint64 fid : fids)
        players += db.number("select count(*) from players where fid=?", {fid});
    return players;
}

QString question_before_taking_out(qint64 players)
{
    const Losses losses = Losses().add(players, "player");
    // For 3 players: "This will take 3 players out of their folders,continue?"
    return losses.things() > 1 ? "This will take " + losses.text() + " out of their folders,continue?"
                               : QString();
}

void delete_folders(Database &db, const std::vector<qint64> &fids)
{
    db.transaction([&] {
        for (const qint64 fid : fids) {
            db.run("delete from folders where fid=?", {fid});
            // Without this the players would keep the id of a folder that is gone, and a filter
            // for any folder, which asks for fid>0, would still list them.
            db.run("update players set fid=0 where fid=?", {fid});
        }
    });
}

// The fid is stored without a look at the folders; 0 takes the players out of theirs.
void assign_folder(Database &db, const std::vector<qint64> &pids, qint64 fid)
{
    db.transaction([&] {
        for (const qint64 pid : pids)
            db.run("update players set fid=? where pid=?", {fid, pid});
    });
}
