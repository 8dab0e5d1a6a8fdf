// The texts around the assistant's lists when they are saved, printed or viewed.
#pragma once

#include "core/words.h"
#include "shell/list_report.h"

#include <QStringList>

enum class ConflictKind { None, Match, Court }; // of the players of matches, or of courts

ListReport match_list_report();
ListReport players_matches_report(const Words &words, const QString &player);
// The title is the one above the list.
ListReport conflict_report(ConflictKind kind, const QString &title);
ListReport statistics_report(const QString &grouping);
ListReport player_counts_report(const Words &words);

// Why a move left matches where they are.
QString ignored_matches_text(const Words &words, int ignored);
