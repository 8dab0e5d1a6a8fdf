/*
 * Reads the raw entries of an event from rawdoublesentries and removes requests from them without
 * losing players who already stand in a team. Rows become RawEntry values through entry_of_row(),
 * and the tests on players and entries decide what may be picked, marked or deleted.
 * delete_raw_entries() reads the rows afresh and works inside one transaction. RawEntries instead
 * keeps the rows in memory with an index by name, so that a run of state changes needs no new
 * query and reaches every place where a name stands.
 */
#include "doubles/raw_entries.h"

#include "core/names.h"
#include "core/text.h"

#include <QSet>
#include <algorithm>
#include <functional>

namespace {

// The name is tested before the stored text, so a placeholder for a missing partner can't become
// Free or Taken. Any stored text but exactly "taken" counts as Free, an empty one too.
RawPlayer::State state_of(const QString &name, const QString &stored)
{
    if (is_partner_required(name))
        return RawPlayer::PartnerRequired;
    return stored == "taken" ? RawPlayer::Taken : RawPlayer::Free;
}

// The sex goes through name_key() so that later comparisons with "male" and "female" match however
// it was typed. The mark isn't read from the row: a fresh entry starts unmarked.
RawEntry entry_of_row(const Row &row)
{
    const auto player = [&row](const char *name, const char *fname, const char *sname, const char *sex,
                               const char *state) {
        return RawPlayer{row.text(name), row.text(fname), row.text(sname), name_key(row.text(sex)),
                         state_of(row.text(name), row.text(state))};
    };
    return {row.number("rdidx"),
            {player("player", "playerfname", "playersname", "p1sex", "p1"),
             player("partnername", "partnerfname", "partnersname", "p2sex", "p2")}};
}

// Must run before require_partner() on the same row, which overwrites the partner columns that are
// copied here.
void put_partner_in_entrants_place(Database &db, qint64 rdidx)
{
    db.run("update rawdoublesentries set pid=0, player=partnername, playerfname=partnerfname,"
           " playersname=partnersname, p1sex=p2sex, p1=p2 where rdidx=?",
           {rdidx});
}

void require_partner(Database &db, qint64 rdidx)
{
    db.run("update rawdoublesentries set partnername='preq preq', partnerfname='preq', partnersname='preq',"
           " p2sex='', p2='' where rdidx=?",
           {rdidx});
}

} // namespace

QString RawPlayer::shown_name() const
{
    return state == PartnerRequired ? "partner required" : name;
}

// A blank name is Free by its state, so it has to be ruled out by its text.
bool RawPlayer::can_be_picked() const
{
    return state == Free && !is_blank(name);
}

bool RawEntry::requires_partner() const
{
    return players[0].state == RawPlayer::PartnerRequired || players[1].state == RawPlayer::PartnerRequired;
}

// One player without a team is enough: Taken with Free passes, Taken with PartnerRequired doesn't.
bool RawEntry::can_be_marked() const
{
    return std::any_of(players.begin(), players.end(), std::mem_fn(&RawPlayer::is_without_team));
}

// Stricter than can_be_marked() about teams: Taken with Free fails here. PartnerRequired does no
// harm, so Free with PartnerRequired passes.
bool RawEntry::is_free() const
{
    return std::none_of(players.begin(), players.end(), [](const RawPlayer &player) {
        return player.state == RawPlayer::Taken || player.state == RawPlayer::Picked;
    });
}

// The order by rdidx within a name gives several requests of one entrant a fixed sequence, which
// decides in delete_raw_entries() which of them is handled last.
std::vector<RawEntry> read_raw_entries(Database &db, qint64 eid)
{
    return db.rows("select * from rawdoublesentries where eid=? order by player, rdidx", {eid}, entry_of_row);
}

// Counts entries, not players: two free names in one entry add 1.
qint64 open_requests(Database &db, qint64 eid)
{
    const std::vector<RawEntry> entries = read_raw_entries(db, eid);
    return std::ranges::count_if(entries, [](const RawEntry &entry) {
        return std::ranges::any_of(entry.players, &RawPlayer::can_be_picked);
    });
}

int delete_raw_entries(Database &db, qint64 eid, const std::vector<qint64> &rdidxs)
{
    const QSet<qint64> chosen(rdidxs.begin(), rdidxs.end());
    return db.transaction([&] {
        const std::vector<RawEntry> entries = read_raw_entries(db, eid);
        // Both counts start from all entries of the event, not just the chosen ones, and go down
        // as requests vanish. An entrant with two chosen requests who is Taken loses the first (2
        // to 1) and is kept in the second (1 to 0).
        QHash<QString, int> requests, named; // a player's own, and all that name him
        for (const RawEntry &entry : entries) {
            ++requests[name_key(entry.players[0].name)];
            for (const RawPlayer &player : entry.players)
                ++named[name_key(player.name)];
        }

        int deleted = 0;
        for (const RawEntry &entry : entries) {
            if (!chosen.contains(entry.rdidx) || !entry.can_be_marked())
                continue;
            const auto &[entrant, partner] = entry.players;
            // The decrement stands left of && so that it happens whatever the state is; otherwise
            // later entries of the same entrant would see too high a count.
            const bool keeps_entrant =
                --requests[name_key(entrant.name)] == 0 && entrant.state == RawPlayer::Taken;
            // A kept entrant goes on being named by this row, so his count in named stays as it
            // is.
            if (!keeps_entrant)
                --named[name_key(entrant.name)];
            // can_be_marked() has ensured that one of the two is without a team, so entrant and
            // partner are never both kept and the row has room for whoever stays.
            const bool keeps_partner =
                --named[name_key(partner.name)] == 0 && partner.state == RawPlayer::Taken;
            if (keeps_partner)
                put_partner_in_entrants_place(db, entry.rdidx);
            if (keeps_entrant || keeps_partner)
                require_partner(db, entry.rdidx);
            else
                db.run("delete from rawdoublesentries where rdidx=?", {entry.rdidx});
            ++deleted;
        }
        return deleted;
    });
}

// Places are positions in entries_, not pointers. They stay right because the vector is neither
// resized nor reordered after this.
RawEntries::RawEntries(Database &db, qint64 eid) : db_(db), entries_(read_raw_entries(db, eid))
{
    for (size_t entry = 0; entry < entries_.size(); ++entry)
        for (const size_t player : {0, 1})
            places_.insert(name_key(entries_[entry].players[player].name), {entry, player});
}

// The pointer leads into entries_, so it shows later changes by set_state() and must not outlive
// this object.
const RawEntry *RawEntries::find(qint64 rdidx) const
{
    const auto entry = std::find_if(entries_.begin(), entries_.end(),
                                    [rdidx](const RawEntry &each) { return each.rdidx == rdidx; });
    return entry == entries_.end() ? nullptr : &*entry;
}

// Writes a row just where the state in memory differs, so repeating a call costs no updates.
// Picked has no stored form of its own: it is written as "free" and would be read back as Free.
void RawEntries::set_state(const QString &name, RawPlayer::State state)
{
    const char *const updates[] = {"update rawdoublesentries set p1=? where rdidx=?",
                                   "update rawdoublesentries set p2=? where rdidx=?"};
    for (const Place &place : places_.values(name_key(name))) {
        RawEntry &entry = entries_[place.entry];
        if (std::exchange(entry.players[place.player].state, state) != state)
            db_.run(updates[place.player], {state == RawPlayer::Taken ? "taken" : "free", entry.rdidx});
    }
}
