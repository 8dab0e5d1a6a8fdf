// The teams of a doubles event: made of its raw entries, and undone again.
#pragma once

#include "doubles/raw_entries.h"
#include "platform/line.h"

#include <QStringList>
#include <functional>

// A refused team leaves players in the register who were added before the refusal.
struct TeamAnswer {
    QString team;        // "Al Day/Zoe Ray"; empty: refused
    QStringList refusal; // its parts
    int players_added = 0;
};

// By hand: of any two players who are named in the event.
TeamAnswer make_team(Database &db, qint64 eid, const RawPlayer &first, const RawPlayer &second);

struct TeamBatch {
    int done = 0;
    QStringList refusals; // a line for each team that was refused; the others are made or restored
    int players_added = 0;
};

// A team of each raw entry, but for those that require a partner. `progress` gets the number of entries tried
// so far, and the pair at hand.
TeamBatch resolve_raw_entries(
    Database &db, qint64 eid, const std::vector<qint64> &rdidxs,
    const std::function<void(int, const QString &)> &progress = [](int, const QString &) {});

// Deletes the teams, and their players are free again. A draw keeps the teams that play in it.
TeamBatch restore_teams(Database &db, qint64 eid, const QStringList &teams);

std::vector<Line> teams_of_event(Database &db, qint64 eid);
std::vector<Line> restorable_teams(Database &db, qint64 eid);
