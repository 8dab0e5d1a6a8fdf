// The raw entries of a doubles event: each names an entrant and the partner asked for, and knows which of
// them stand in a team already.
#pragma once

#include "platform/database.h"

#include <QMultiHash>
#include <array>

struct RawPlayer {
    // A picked one waits for the other player of a team that is made by hand.
    enum State { Free, Picked, Taken, PartnerRequired };

    QString name, fname, sname;
    QString sex; // in lower case
    State state = Free;

    QString shown_name() const;
    bool is_male() const { return sex == "male"; }
    bool can_be_picked() const;
    bool is_without_team() const { return state == Free || state == Picked; }
};

struct RawEntry {
    qint64 rdidx = 0;
    std::array<RawPlayer, 2> players; // the entrant first
    bool marked = false;              // by the director

    bool requires_partner() const;
    bool can_be_marked() const; // by hand: at least one name stands in no team
    bool is_free() const;       // nobody in it is taken or picked
};

std::vector<RawEntry> read_raw_entries(Database &db, qint64 eid); // by the entrants' names

qint64 open_requests(Database &db, qint64 eid); // with somebody who stands in no team

// Who stands in a team is left behind, as one who needs a partner: an entrant unless he has another request
// of his own, a partner unless another entry names him. Answers how many entries lost somebody.
int delete_raw_entries(Database &db, qint64 eid, const std::vector<qint64> &rdidxs);

// The same, for many changes in a row: a player is taken or free in every entry that names him.
class RawEntries {
public:
    RawEntries(Database &db, qint64 eid);

    const RawEntry *find(qint64 rdidx) const;
    void set_state(const QString &name, RawPlayer::State state); // stores it

private:
    struct Place {
        size_t entry, player;
    };
    Database &db_;
    std::vector<RawEntry> entries_;
    QMultiHash<QString, Place> places_; // by `name_key`
};
