// The played matches of one player.
#pragma once

#include "documents/document.h"
#include "documents/match_texts.h"

Document player_results(Database &db, const Words &words, const QString &player, const ShownDetails &shown);
