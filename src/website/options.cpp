/*
 * Reads the director's settings into one value, from which the pages are then written. The boxes
 * are found by names derived from their numbers, the remaining settings by names of their own. The
 * result is a copy: a setting changed later has no effect on it until the options are read again.
 */
#include "website/options.h"

QString key_of(WebsiteBox box)
{
    // The number is part of the setting's name: Draws is 8 and gives "ca.check8". Renumbering a
    // box would therefore cut it off from the choice already saved.
    return "ca.check" + QString::number(static_cast<int>(box));
}

WebsiteOptions website_options(const Config &config)
{
    using enum WebsiteBox;
    const auto box = [&](WebsiteBox chosen) { return config.on(key_of(chosen)); };
    // Designated initialisers must follow the order in which the struct declares its members, and
    // a bool left out would silently be false. The same member can come from different boxes:
    // short_score is UnfinishedScore for schedules but ShortScore for results. The number in
    // website_explicit is cast to TimeFilter as it is, so the saved numbers depend on the values
    // of that enum.
    return {
        .message = box(Message),
        .details = box(Details),
        .draws = box(Draws),
        .alias = box(Alias),
        .schedules = box(Schedules),
        .player_times = box(PlayerTimes),
        .results = box(Results),
        .vm4_file = box(Vm4File),
        .enter = box(Enter),
        .withdraw = box(Withdraw),
        .entries = box(Entries),
        .players = box(Players),
        .entries_online = config.on("entries_online"),
        .entries_made = config.on("entries_make"),
        .players_online = config.on("players_online"),
        .players_made = config.on("players_make"),
        .one_alias_page = config.on("alias_page"),
        .in_draws = {.times = box(DrawTimes),
                     .countries = box(DrawCountries),
                     .next_round_pointers = box(NextRoundPointers),
                     .text_draws = box(TextDraws),
                     .shades = config.on("app.fillrrvoids")},
        .in_schedules = {.shown = {.countries = box(ScheduleCountries),
                                   .seeding = box(ScheduleSeeding),
                                   .short_score = box(UnfinishedScore)},
                         .by_court = box(ScheduleByCourt),
                         .by_time = box(ScheduleByTime),
                         .by_event = box(ScheduleByEvent)},
        .in_player_times = {.time = static_cast<TimeFilter>(config.number("website_explicit")),
                            .match_context = box(MatchContext)},
        .in_results = {.shown = {.countries = box(ResultsCountries),
                                 .seeding = box(ResultsSeeding),
                                 .short_score = box(ShortScore),
                                 .long_score = box(LongScore)},
                       .by_event = box(ResultsByEvent),
                       .by_schedule = box(ResultsBySchedule),
                       .by_day = box(ResultsByDay),
                       .by_round = box(ResultsByRound)},
    };
}
