#include "website/options.h"

WebsiteOptions website_options(const Config &config)
{
    const auto box = [&](int number) { return config.on("ca.check" + QString::number(number)); };
    return {
        .message = box(5),
        .details = box(7),
        .draws = box(8),
        .alias = box(2),
        .schedules = box(10),
        .player_times = box(14),
        .results = box(15),
        .vm4_file = box(18),
        .enter = box(16),
        .withdraw = box(19),
        .entries = box(17),
        .players = box(20),
        .entries_online = config.on("entries_online"),
        .entries_made = config.on("entries_make"),
        .players_online = config.on("players_online"),
        .players_made = config.on("players_make"),
        .one_alias_page = config.on("alias_page"),
        .in_draws = {.times = box(1),
                     .countries = box(11),
                     .next_round_pointers = box(21),
                     .text_draws = box(28),
                     .shades = config.on("app.fillrrvoids")},
        .in_schedules = {.shown = {.countries = box(3), .seeding = box(4), .short_score = box(27)},
                         .by_court = box(31),
                         .by_time = box(32),
                         .by_event = box(33)},
        .in_player_times = {.time = static_cast<TimeFilter>(config.number("website_explicit")),
                            .match_context = box(25)},
        .in_results =
            {.shown = {.countries = box(13), .seeding = box(12), .short_score = box(6), .long_score = box(9)},
             .by_event = box(22),
             .by_schedule = box(23),
             .by_day = box(24),
             .by_round = box(26)},
    };
}
