// What the director does online for a player who entered there.
#pragma once

#include "online/service.h"
#include "players/player_rules.h"

// By which the player can withdraw himself, his password included: for his eyes.
QString login_details(const Config &config, const Player &player);

// Withdraws the player from all events, online and then in the last download. An answer without a refusal may
// be that he wasn't entered any more.
struct Withdrawal {
    QString refusal; // what the director is told; empty: it worked
    bool was_entered = true;
};
Withdrawal withdraw_online(Program &program, const Player &player);
