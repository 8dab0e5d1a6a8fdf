// Countries and availability marks: copies of what the register says of the players, taken anew before a
// draw.
#pragma once

#include "draw/event_draw.h"

void pull_ar_countries(Database &db, qint64 eid);    // of the event's entries, without reserves
void pull_ar_countries_fd(Database &db, qint64 eid); // of its hand-made first round
void pull_ar_country(Database &db, qint64 ent_idx);  // of one entry

// What a draw on show has copied of the register, which may change beside it.
class RegisterCopies {
public:
    RegisterCopies() = default;
    explicit RegisterCopies(Database &db);

    void renew(Database &db, qint64 eid, EventDraw &draw);

private:
    QHash<QString, QString> countries_; // by the `name_key` of each player
};
