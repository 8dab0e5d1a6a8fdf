/*
 * Decides who may enter an event, without writing anything: the result holds singles entries,
 * doubles requests and refusal texts. decide_entry() handles a line from another event and may
 * keep a pair together, split it or refuse it; decide_player() handles a single name. Both ask
 * EntryTarget, which knows the names entered so far. It reads them once, so the caller must pass
 * each decision to remember() before asking about the next line.
 */
#include "events/entry_rules.h"

#include "core/names.h"

namespace {

enum class TeamForm { Team, Separate, Unknown };

// A missing player comes with a refusal, so code that finds the refusal empty may use the player
// without testing it.
struct Candidate {
    QString name;
    std::optional<Player> player;
    QString refusal; // follows the name; empty: may enter
};

QString kind_name(const Event &event)
{
    return event.sex + " " + event.singdobs;
}

// Male against female is the one clash. Mixed, neutral or unknown sexes are let through here, so a
// male player may enter a mixed event.
bool are_opposite(const QString &sex, const QString &other)
{
    return (sex == "male" && other == "female") || (sex == "female" && other == "male");
}

QString already_entered(const QString &name, const Event &event)
{
    return name + " already entered into " + event.eventname;
}

QString refuse_entrant(const Event &source, const Player &player, const Event &target)
{
    const bool doubles = target.singdobs == "doubles";
    if (are_opposite(player.sex, target.sex))
        return ",sex=" + player.sex + ",cannot add to " + kind_name(target);
    const QString event = doubles && source.singdobs == "singles" ? "doubles event" : "event";
    if (!player.is_team() && target.pte == "t")
        return ",cannot add player to teams only " + event;
    if (player.is_team() && target.pte == "p")
        return ",cannot add team to players only " + event;
    return {};
}

Candidate judge(const Event &source, const QString &name, const EntryTarget &target)
{
    const std::optional<Player> player = target.find_player(name);
    return {name, player,
            player ? refuse_entrant(source, *player, target.event()) : QString(" not found,stale data")};
}

// Enters one player, alone.
void admit(const Player &player, const EntryTarget &target, EntryDecision &decision)
{
    // In doubles a lone player becomes a request without a partner, which is written as partner
    // required.
    if (target.event().singdobs == "doubles")
        decision.requests.push_back({player, {}});
    else
        decision.entries.push_back(player);
}

void decide_one(const Event &source, const QString &name, const EntryTarget &target, EntryDecision &decision)
{
    // Checked before the player is looked up, so an entered name is reported as such even when its
    // player can't be found.
    if (target.has(name)) {
        decision.refusals << already_entered(name, target.event());
        return;
    }
    const Candidate candidate = judge(source, name, target);
    if (candidate.refusal.isEmpty())
        admit(*candidate.player, target, decision);
    else
        decision.refusals << name + candidate.refusal;
}

// Male with female makes a mixed team, and two of the same sex enter separately. Any other sex on
// either side gives Unknown, since neither can then be told.
TeamForm form_by_sexes(const Player &first, const Player &second)
{
    const auto known = [](const Player &player) { return player.sex == "male" || player.sex == "female"; };
    if (!known(first) || !known(second))
        return TeamForm::Unknown;
    return first.sex == second.sex ? TeamForm::Separate : TeamForm::Team;
}

// Whether a pair stays together in the other event.
TeamForm form_of_team(const Event &source, const Event &target, const Player &first, const Player &second)
{
    // A pair holds when the target is neutral or has the source's sex. Male to mixed separates it;
    // neutral to male keeps it, as both players have already passed the sex check; neutral to
    // mixed depends on the two players.
    if (target.sex == "neutral" || target.sex == source.sex)
        return TeamForm::Team;
    if (source.sex != "neutral")
        return TeamForm::Separate;
    return target.sex == "mixed" ? form_by_sexes(first, second) : TeamForm::Team;
}

void decide_free_pair(const Event &source, const Pair &pair, const EntryTarget &target,
                      EntryDecision &decision)
{
    const Candidate first = judge(source, pair.first, target);
    const Candidate second = judge(source, pair.second, target);
    if (!first.refusal.isEmpty() && !second.refusal.isEmpty()) {
        decision.refusals << second.refusal;
        return;
    }
    // One refusal doesn't cost the other player the entry: with A accepted and B not found, A
    // enters alone and the refusal names B.
    if (!first.refusal.isEmpty() || !second.refusal.isEmpty()) {
        const Candidate &refused = first.refusal.isEmpty() ? second : first;
        const Candidate &accepted = first.refusal.isEmpty() ? first : second;
        admit(*accepted.player, target, decision);
        decision.refusals << refused.name + refused.refusal;
        return;
    }
    switch (form_of_team(source, target.event(), *first.player, *second.player)) {
    case TeamForm::Team:
        decision.requests.push_back({*first.player, second.player});
        break;
    case TeamForm::Separate:
        admit(*first.player, target, decision);
        admit(*second.player, target, decision);
        break;
    case TeamForm::Unknown:
        decision.refusals << pair.first + "/" + pair.second + ",sex unknown,cannot add to " +
                                 kind_name(target.event());
        break;
    }
}

} // namespace

EntryTarget::EntryTarget(Database &db, const Event &event) : db_(db), event_(event)
{
    // A doubles request holds two names and both count as entered. The blank partnername column
    // for singles lets one loop read either query.
    const QString names = event.singdobs == "doubles"
                              ? "select player, partnername from rawdoublesentries where eid=?"
                              : "select player, '' as partnername from evententries where eid=?";
    db.each(names, {event.eid}, [this](const Row &row) {
        entered_.insert(name_key(row.text("player")));
        entered_.insert(name_key(row.text("partnername")));
    });
}

bool EntryTarget::has(const QString &name) const
{
    return entered_.contains(name_key(name));
}

void EntryTarget::remember(const EntryDecision &decision)
{
    for (const Player &player : decision.entries)
        entered_.insert(name_key(player.player));
    for (const DoublesRequest &request : decision.requests) {
        entered_.insert(name_key(request.player.player));
        if (request.partner)
            entered_.insert(name_key(request.partner->player));
    }
}

std::optional<Player> EntryTarget::find_player(const QString &name) const
{
    return ::find_player(db_, name);
}

// Refuses by the events alone, before a line is judged. Male to mixed passes here and is left to
// the check of each player.
QString refuse_events(const Event &source, const Event &target)
{
    if (source.pte == "p" && target.pte == "t")
        return "cannot add players only event entries to teams only event";
    if (source.pte == "t" && target.pte == "p")
        return "cannot add teams only event entries to players only event";
    if (are_opposite(source.sex, target.sex))
        return " cannot add " + kind_name(source) + " to " + kind_name(target);
    return {};
}

EntryDecision decide_entry(const Event &source, const QString &line, const EntryTarget &target)
{
    EntryDecision decision;
    // A line from a singles event is taken as one name and is not split, even with a slash in it.
    Pair pair = source.singdobs == "doubles" ? split_pair(line) : Pair{line, {}, false};
    if (pair.is_pair && target.event().singdobs == "doubles") {
        const bool first_entered = target.has(pair.first);
        const bool second_entered = target.has(pair.second);
        if (!first_entered && !second_entered) {
            decide_free_pair(source, pair, target, decision);
            return decision;
        }
        // Reached when at least one of the two is already in. With A entered and B free, "A/B" is
        // handled as B, then A: B may still enter alone and A is refused.
        if (first_entered && !second_entered) // who can still enter comes first
            std::swap(pair.first, pair.second);
    }
    // A pair going into a singles event also ends here, each of the two decided alone.
    decide_one(source, pair.first, target, decision);
    if (pair.is_pair)
        decide_one(source, pair.second, target, decision);
    return decision;
}

// The first failed check gives the refusal. Already entered comes last, so a name that is in the
// event but of the wrong kind is reported for its kind.
EntryDecision decide_player(const QString &name, const EntryTarget &target)
{
    const Event &event = target.event();
    const std::optional<Player> player = target.find_player(name);
    QString refusal;
    if (!player)
        refusal = name + " not found,stale data";
    else if (!player->is_team() && event.pte == "t")
        refusal = name + " to " + event.eventname + ":cannot add player to a teams only event";
    else if (player->is_team() && event.pte == "p")
        refusal = name + " to " + event.eventname + ":cannot add team to a players only event";
    else if (are_opposite(player->sex, event.sex))
        refusal = name + " to " + event.eventname + ":sexes dont match";
    else if (target.has(name))
        refusal = already_entered(name, event);

    EntryDecision decision;
    if (refusal.isEmpty())
        admit(*player, target, decision);
    else
        decision.refusals << refusal;
    return decision;
}
