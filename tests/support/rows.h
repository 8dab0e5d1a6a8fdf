// Fills a tournament: the least that a row needs; whatever else a test wants it writes itself.
#pragma once

#include "platform/database.h"
#include "support/print.h"

struct TournamentRows {
    explicit TournamentRows(Database &tournament) : db(tournament) {}
    Database &db;

    // Each returns the new id.
    qint64 add_player(const QString &fname, const QString &sname, const QString &sex = "male",
                      qint64 fid = 0);
    qint64 add_team(const QString &name, const QString &sex = "male");
    qint64 add_event(const QString &name, const QString &singdobs = "singles", const QString &sex = "male",
                     const QString &pte = "e");
    qint64 add_entry(qint64 eid, const QString &player, bool reserve = false);
};
