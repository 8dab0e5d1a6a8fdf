// Which players and teams may enter an event, and in which form: as a singles entry, or as a request for
// doubles that names a partner or asks for one.
#pragma once

#include "events/event_rules.h"
#include "players/player_rules.h"

#include <QSet>
#include <functional>

struct DoublesRequest {
    Player player;
    std::optional<Player> partner; // none: a partner is required
};

// What became of one line. Each entry, request and refusal counts as one.
struct EntryDecision {
    std::vector<Player> entries;
    std::vector<DoublesRequest> requests;
    QStringList refusals;
};

// The event that receives entries, and who is in it already.
class EntryTarget {
public:
    EntryTarget(Database &db, const Event &event);

    const Event &event() const { return event_; }
    bool has(const QString &name) const;
    void remember(const EntryDecision &decision);
    std::optional<Player> find_player(const QString &name) const;

private:
    Database &db_;
    Event event_;
    QSet<QString> entered_; // the `name_key` of each
};

// Why no entry of one event can go into the other; empty: the lines are decided one by one.
QString refuse_events(const Event &source, const Event &target);

// A line of another event's entries: a player, a team, or a pair written "A/B".
EntryDecision decide_entry(const Event &source, const QString &line, const EntryTarget &target);

// A player or team of the register.
EntryDecision decide_player(const QString &name, const EntryTarget &target);
