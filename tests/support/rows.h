// Fills a tournament: the least that a row needs; whatever else a test wants it writes itself.
#pragma once

#include "core/match_states.h"
#include "platform/database.h"
#include "support/print.h"

// Where a match stands. Days are known by their first letters: "sat" is sat12dec26, day 1, "sun" sun13dec26,
// day 2. Any other day is written in full.
struct Place {
    QString day = {};
    qint64 cid = 0;
    QString time = {};
};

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
    void add_nameless_entries(qint64 eid); // three, one of them a pair that lacks its second name

    // A pair is written "A/B".
    void add_match(qint64 sid, const QString &top, const QString &bottom, const Place &place = {},
                   const QString &match_state = match_live, const Fields &others = {});
};
