// What the director has chosen for the website: which pages it has, and what they tell.
#pragma once

#include "core/config.h"
#include "documents/match_texts.h"
#include "documents/player_times.h"

// The boxes by which the director chooses; each has the number of its control and its setting.
enum class WebsiteBox {
    DrawTimes = 1,
    Alias = 2,
    ScheduleCountries = 3,
    ScheduleSeeding = 4,
    Message = 5,
    ShortScore = 6,
    Details = 7,
    Draws = 8,
    LongScore = 9,
    Schedules = 10,
    DrawCountries = 11,
    ResultsSeeding = 12,
    ResultsCountries = 13,
    PlayerTimes = 14,
    Results = 15,
    Enter = 16,
    Entries = 17,
    Vm4File = 18,
    Withdraw = 19,
    Players = 20,
    NextRoundPointers = 21,
    ResultsByEvent = 22,
    ResultsBySchedule = 23,
    ResultsByDay = 24,
    MatchContext = 25,
    ResultsByRound = 26,
    UnfinishedScore = 27,
    TextDraws = 28,
    ScheduleByCourt = 31,
    ScheduleByTime = 32,
    ScheduleByEvent = 33,
};
QString key_of(WebsiteBox box); // of its setting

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
