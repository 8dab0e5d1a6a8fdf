// Raw entries of a doubles event, written short.
#pragma once

#include "platform/database.h"

// "m Al Day": sex and name. Without a partner one is required.
inline void add_raw_entry(Database &db, qint64 eid, const QString &entrant, const QString &partner = {})
{
    // Only a leading "m " gives male; anything else counts as female.
    const auto sex = [](const QString &player) { return player.startsWith("m ") ? "male" : "female"; };
    // Two characters are cut off whatever they are, so a name given without its sex would lose its
    // first letters. A missing partner is stored under the name "preq preq".
    const QString name = entrant.mid(2), other = partner.isEmpty() ? "preq preq" : partner.mid(2);
    // "m Al Day" is stored as "Al Day", first name "Al", surname "Day". Without a partner p2 is
    // "preq" and his sex empty. The state of the entrant, p1, is left to the table's default.
    db.insert("rawdoublesentries", {{"rdidx", db.next_id("rawdoublesentries", "rdidx")},
                                    {"eid", eid},
                                    {"player", name},
                                    {"playerfname", name.section(' ', 0, 0)},
                                    {"playersname", name.section(' ', 1)},
                                    {"p1sex", sex(entrant)},
                                    {"partnername", other},
                                    {"partnerfname", other.section(' ', 0, 0)},
                                    {"partnersname", other.section(' ', 1)},
                                    {"p2sex", partner.isEmpty() ? "" : sex(partner)},
                                    {"p2", partner.isEmpty() ? "preq" : "free"}});
}
