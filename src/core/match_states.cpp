/*
 * Derives the state of matches from their columns in `schedule`, for one event, all events or a
 * single match, and sets or removes the mark "unfinished". That mark is the one state the columns
 * don't tell, so the derivation has to leave it standing where it can.
 */
#include "core/match_states.h"

namespace {

// Each step overrules those before it, so their order matters.
void derive_states(Database &db, const QString &which, const Values &values)
{
    // `which` is empty or ends in "and ", so it can stand before each condition; `values` belong
    // to its placeholders.
    const auto set_state = [&](const char *state, const QString &where) {
        db.update("schedule", {{"match_state", state}}, which + where, values);
    };
    db.transaction([&] {
        set_state(match_open, "(mtttt='' or mbttt='')");
        // With both sides filled and no `mwttt` a match becomes live, unless it is marked
        // unfinished. The next step makes it played once `mwttt` is filled, marked or not. Level
        // points end only live matches, so the mark outlasts them. "bye" comes last, as such a
        // match also passes the steps for filled sides.
        set_state(match_live, QString("mtttt<>'' and mbttt<>'' and match_state<>'%1'").arg(match_unfinished));
        set_state(match_played, "mtttt<>'' and mbttt<>'' and mwttt<>''");
        set_state(match_played, QString("match_state='%1' and ").arg(match_live) + is_level);
        set_state(match_bye, "(mtttt='bye' or mbttt='bye')");
    });
}

} // namespace

void update_match_states(Database &db, qint64 eid)
{
    derive_states(db, "eid=? and ", {eid});
}

void update_all_match_states(Database &db)
{
    derive_states(db, "", {});
}

std::vector<qint64> set_unfinished(Database &db, const std::vector<qint64> &sids, bool unfinished)
{
    // Level points end a match of a group, until the director says otherwise of this one alone: among others
    // it was chosen along with its court.
    const QString may_go_on = sids.size() == 1 ? is_level : "false";
    const QString can_be_marked = QString("sid=? and (match_state='%1' or (match_state='%2' and %3))")
                                      .arg(match_live, match_played, may_go_on);
    std::vector<qint64> changed;
    db.transaction([&] {
        for (const qint64 sid : sids) {
            // The number of changed rows tells whether the match was in a state that allows the
            // change. The others are passed over without an error.
            const bool changes =
                unfinished
                    ? db.update("schedule", {{"match_state", match_unfinished}}, can_be_marked, {sid}) > 0
                    : db.update("schedule", {{"match_state", match_live}}, "sid=? and match_state=?",
                                {sid, match_unfinished}) > 0;
            if (!changes)
                continue;
            changed.push_back(sid);
            // The mark had to go first, because the derivation keeps it. Now level points turn the
            // live match into a played one again.
            if (!unfinished)
                derive_states(db, "sid=? and ", {sid});
        }
    });
    // Only the matches that did change, in the order they were given.
    return changed;
}
