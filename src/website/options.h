// What the director has chosen for the website: which pages it has, and what they tell.
#pragma once

#include "core/config.h"
#include "documents/match_texts.h"
#include "documents/player_times.h"

struct WebsiteOptions {
    // Pages, and links to those of the online entry service
    bool message, details, draws, alias, schedules, player_times, results, vm4_file, enter, withdraw, entries,
        players;
    bool entries_online, entries_made, players_online, players_made;
    bool one_alias_page; // for all events

    struct {
        bool times, countries, next_round_pointers, text_draws;
        bool shades; // in the picture of a round robin, as everywhere in the program
    } in_draws;
    struct {
        ShownDetails shown; // the short score is that of unfinished matches
        bool by_court, by_time, by_event;
    } in_schedules;
    struct {
        TimeFilter time;
        bool match_context;
    } in_player_times;
    struct {
        ShownDetails shown;
        bool by_event, by_schedule, by_day, by_round;
    } in_results;
};

WebsiteOptions website_options(const Config &config);
