/*
 * Makes doubles teams out of raw entries and takes them apart again, each change inside a
 * transaction. `make_team` and `resolve_raw_entries` both go through `TeamMaker`, which looks up
 * or adds the two players, compares their sex with the register, marks them as taken and stores
 * the team as a row of `evententries`. `restore_teams` goes the other way: it deletes the rows and
 * sets the players free. A refusal is returned as text and not thrown, so one refused team doesn't
 * stop the rest of a batch.
 */
#include "doubles/teams.h"

#include "core/names.h"
#include "core/text.h"
#include "events/event_rules.h"
#include "players/player_rules.h"

namespace {

// Only a male is male: whoever else is entered counts as female.
QString counted_sex(const RawPlayer &player)
{
    return player.is_male() ? "male" : "female";
}

// The name under which a team is stored, and by which `restore_teams` looks for it: " Al Day" and
// "Zoe Ray " give "Al Day/Zoe Ray".
QString pair_name(const RawPlayer &first, const RawPlayer &second)
{
    return trim_blanks(first.name) + "/" + trim_blanks(second.name);
}

// The one way in which a team comes about, whoever asks for it.
class TeamMaker {
public:
    // The maker keeps one set of raw entries for its whole life: `find` reads from the same set in
    // which `make` marks the players as taken.
    TeamMaker(Database &db, const Event &event) : db_(db), event_(event), entries_(db, event.eid) {}

    const RawEntry *find(qint64 rdidx) const { return entries_.find(rdidx); }
    TeamAnswer make(RawPlayer first, RawPlayer second);

private:
    Player find_or_add(const RawPlayer &raw, int &players_added);
    void insert_team(const RawPlayer &first, const RawPlayer &second, const QString &restrictions);

    Database &db_;
    const Event event_;
    RawEntries entries_;
};

// Takes copies, since the two may change places: a male player goes before one who isn't.
// Otherwise the order stays as given.
TeamAnswer TeamMaker::make(RawPlayer first, RawPlayer second)
{
    if (!first.is_male() && second.is_male())
        std::swap(first, second);

    TeamAnswer answer;
    QString restrictions;
    // Both players are checked before either is marked as taken. A refusal at the second one thus
    // leaves the raw entries alone, though the first may already have been added to the register.
    for (const RawPlayer &raw : {first, second}) {
        const Player player = find_or_add(raw, answer.players_added);
        // A raw player without a known sex counts as female here, so the team is refused if the
        // register has him as male.
        if (name_key(player.sex) != counted_sex(raw)) {
            answer.refusal = QStringList{raw.name + " was found in db with sex=" + player.sex,
                                         "cannot resolve " + pair_name(first, second)};
            return answer;
        }
        restrictions += availability_mark(player);
    }
    for (const RawPlayer &raw : {first, second})
        entries_.set_state(raw.name, RawPlayer::Taken);
    insert_team(first, second, restrictions);
    answer.team = pair_name(first, second);
    return answer;
}

// The register gets the name by which the raw entries know the player.
Player TeamMaker::find_or_add(const RawPlayer &raw, int &players_added)
{
    if (const std::optional<Player> player = find_player(db_, raw.name))
        return *player;
    // Only the number and the sex are filled in for the caller; the other fields keep their
    // defaults.
    Player added;
    added.pid = db_.next_id("players", "pid");
    added.sex = counted_sex(raw);
    db_.insert("players", {{"pid", added.pid},
                           {"player", trim_blanks(raw.name)},
                           {"fname", raw.fname},
                           {"sname", raw.sname},
                           {"sex", added.sex},
                           {"pval", raw.sname.isEmpty() ? "0" : "1"}});
    ++players_added;
    return added;
}

// Expects the order that `make` has settled: for a man and a woman `psex` becomes "male.female",
// and the man's names go into the columns of the first player.
void TeamMaker::insert_team(const RawPlayer &first, const RawPlayer &second, const QString &restrictions)
{
    db_.insert("evententries", {{"ent_idx", db_.next_id("evententries", "ent_idx")},
                                {"eid", event_.eid},
                                {"sd", "doubles"},
                                {"player", pair_name(first, second)},
                                {"p1name", trim_blanks(first.name)},
                                {"playerfname", trim_blanks(first.fname)},
                                {"playersname", trim_blanks(first.sname)},
                                {"partner", trim_blanks(second.name)},
                                {"partnerfname", trim_blanks(second.fname)},
                                {"partnersname", trim_blanks(second.sname)},
                                {"psex", counted_sex(first) + "." + counted_sex(second)},
                                {"ar", restrictions},
                                {"reserve", event_.drawdone}, // too late for the draw
                                {"en", event_.eventname},
                                {"eventfee", event_.fee}});
}

// Why the players of a raw entry can't make a team; empty: they can.
QString refuse_raw_entry(const RawPlayer &entrant, const RawPlayer &partner)
{
    // An entry with the same name on both sides is refused whatever its state, and the name is
    // reported once: "could not resolve Al Day/Al Day-Al Day taken". A blank first name counts as
    // taken too. With two different players each one's reason is listed, joined by a comma.
    const bool is_alone = same_name(entrant.name, partner.name);
    QStringList taken;
    for (const RawPlayer &player : {entrant, partner})
        if (is_alone || player.state != RawPlayer::Free || is_blank(player.fname))
            taken << player.name + " taken";
    if (taken.isEmpty())
        return {};
    return "could not resolve " + entrant.name + "/" + partner.name + "-" +
           (is_alone ? taken.first() : taken.join(','));
}

// `condition` becomes part of the statement as it stands, so it has to be fixed text that begins
// with a blank, such as " and reserve". Teams of the same name are kept in a steady order by
// `ent_idx`.
std::vector<Line> team_lines(Database &db, qint64 eid, const QString &condition)
{
    return db.rows("select ent_idx, player from evententries where eid=?" + condition +
                       " order by player, ent_idx",
                   {eid}, [](const Row &row) {
                       return Line{row.text("player"), row.number("ent_idx")};
                   });
}

} // namespace

TeamAnswer make_team(Database &db, qint64 eid, const RawPlayer &first, const RawPlayer &second)
{
    return db.transaction([&]() -> TeamAnswer {
        const Event event = require_event(db, eid);
        // Both must be given exactly as "male" and "female". A player with any other sex doesn't
        // make the pair mixed, although `counted_sex` would count him as female.
        const bool is_mixed = (first.sex == "male" && second.sex == "female") ||
                              (first.sex == "female" && second.sex == "male");
        if (event.sex == "mixed" && !is_mixed)
            return {{}, {"this is a mixed event and requires a male and a female player, to make a team"}};
        // The check above comes first, so a team refused by it has added no player.
        return TeamMaker(db, event).make(first, second);
    });
}

TeamBatch resolve_raw_entries(Database &db, qint64 eid, const std::vector<qint64> &rdidxs,
                              const std::function<void(int, const QString &)> &progress)
{
    return db.transaction([&] {
        TeamMaker maker(db, require_event(db, eid));
        TeamBatch batch;
        int tried = 0;
        for (const qint64 rdidx : rdidxs) {
            const RawEntry *entry = maker.find(rdidx);
            // Unknown numbers and entries that require a partner are passed over: they count
            // neither as tried nor as refused.
            if (!entry || entry->requires_partner())
                continue;
            const auto &[entrant, partner] = entry->players;
            // Refused entries count as well, so the numbers that `progress` gets may jump: if the
            // first entry is refused, its first call has 2.
            ++tried;
            const QString refusal = refuse_raw_entry(entrant, partner);
            if (!refusal.isEmpty()) {
                batch.refusals << refusal;
                continue;
            }
            progress(tried, entrant.name + "/" + partner.name);
            const TeamAnswer answer = maker.make(entrant, partner);
            // Added up before the answer is judged, for a refused team may have added players.
            batch.players_added += answer.players_added;
            if (answer.team.isEmpty())
                batch.refusals << answer.refusal.join('-');
            else
                ++batch.done;
        }
        return batch;
    });
}

TeamBatch restore_teams(Database &db, qint64 eid, const QStringList &teams)
{
    return db.transaction([&] {
        const bool is_drawn = require_event(db, eid).drawdone;
        RawEntries entries(db, eid);
        TeamBatch batch;
        for (const QString &team : teams) {
            // Shared by the select and the delete, so that what is checked is also what is
            // deleted.
            const QString named = " from evententries where eid=? and trim(player)=trim(?) collate vmtext";
            // Teams that aren't reserves sort first. If a name is stored twice and one of them
            // plays in the draw, that one is seen, and neither is deleted.
            const auto is_reserve = db.row("select reserve" + named + " order by reserve", {eid, team},
                                           [](const Row &row) { return row.flag("reserve"); });
            if (!is_reserve) {
                batch.refusals << "error:could not find " + team + " in the entries";
                continue;
            }
            if (is_drawn && !*is_reserve) {
                batch.refusals << "cannot restore:" + team +
                                      "-draw is done and team is in the draw (non-reserve)";
                continue;
            }
            // Deletes every row of that name, so a team listed twice in `teams` is reported as not
            // found the second time.
            db.run("delete" + named, {eid, team});
            // A name that doesn't split into a pair is deleted all the same, but sets no one free.
            if (const Pair pair = split_pair(team); pair.is_pair)
                for (const QString &player : {pair.first, pair.second})
                    entries.set_state(player, RawPlayer::Free);
            ++batch.done;
        }
        return batch;
    });
}

std::vector<Line> teams_of_event(Database &db, qint64 eid)
{
    return team_lines(db, eid, "");
}

// Once the draw is done only reserves are listed, by the same rule by which `restore_teams`
// refuses the others.
std::vector<Line> restorable_teams(Database &db, qint64 eid)
{
    return team_lines(db, eid, require_event(db, eid).drawdone ? " and reserve" : "");
}
