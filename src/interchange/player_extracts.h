// One piece of what is known of players, as text for other tools: one line for each player who has it.
#pragma once

#include "interchange/player_rows.h"

struct PlayerExtract {
    QString name;
    QStringList columns;
    bool has_names = true;
};
inline const PlayerExtract messages_of_players{"export name and message", {"message"}};
inline const PlayerExtract player_extracts[] = {
    {"export name and email", {"email"}},
    {"export emails only", {"email"}, false},
    {"export name and address", {"address1", "address2"}},
    {"export name and rating,ranking", {"rating", "ranking"}},
    messages_of_players,
    {"export name and availability", {"availabilityrestrictions"}},
};

QStringList player_extract(const Records &records, const PlayerExtract &list,
                           const ChosenPlayers &chosen = {});
