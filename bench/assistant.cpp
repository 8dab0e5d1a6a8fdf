/*
 * Times the searches, moves, counts and the day chart of the schedule assistant on 20,000 matches
 * spread over ten days. The results are checked against numbers that follow from how the
 * tournament is filled, so a change there changes the expected counts here.
 */
#include "figures.h"

#include "filling.h"
#include "schedule/assistant/chart_view.h"
#include "schedule/assistant/match_choice.h"
#include "schedule/assistant/player_counts.h"
#include "schedule/assistant/statistics.h"
#include "schedule/assistant/time_conflicts.h"
#include "schedule/moves.h"

namespace {

constexpr StateFilters every_state = {.shown = {true, true, true, true}};

// Throws out of the running figure, so that a fast but incomplete answer never gets a time
// printed.
void require(bool is_done)
{
    if (!is_done)
        throw std::runtime_error("not all were found");
}

} // namespace

void measure_assistant()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Program &program = filled.program;
    Database &db = program.db;
    spread_over_days(db);

    figure("list 20,000 matches of all days", 250,
           [&] { require(chosen_matches(db, {.placed = true}, every_state).lines.size() == 20000); });
    figure("search 20,000 matches for a name", 100, [&] {
        // The text fits 11 names, 77 and 770 to 779, with 8 matches each. Three pairs of them,
        // such as 770 and 777, meet each other 4 times, so 88 - 12 = 76 lines remain.
        require(matches_with_name(db, "surname77", NameSearch::Contains, every_state).lines.size() == 76);
    });
    std::vector<qint64> hundred;
    for (qint64 sid = 1; sid <= 100; ++sid)
        hundred.push_back(sid * 197);
    int day = 0;
    // The day goes up before each run, from 1 to 5, so no run moves the whole hundred to where the
    // last one left it.
    figure("move 100 matches to another day, each keeps its court", 250,
           [&] { require(move_to_day(program, hundred, filled_day(++day)).ignored == 0); });
    figure("count what 5,000 players have to play", 150, [&] { require(count_players(db).size() == 5000); });
    figure("list the matches of one player", 120,
           [&] { require(matches_of_player(db, player_name(77), {}, every_state).lines.size() == 8); });
    QStringList all_days;
    for (int idx = 1; idx <= filled_days; ++idx)
        all_days << filled_day(idx);
    figure("find the time conflicts of 10 days", 250,
           [&] { require(!find_time_conflicts(db, all_days, 60).of_courts.empty()); });
    figure("count 20,000 matches by event", 100, [&] {
        require(count_matches(db, program.config.words(), Grouping::Event, {}).lines.size() == 204);
    });

    ChartView view("court", nullptr);
    view.show();
    figure("make the chart of a day with 1,000 boxes and paint it", 100, [&] {
        DayChart chart = make_day_chart(db, filled_day(1), 0, every_state);
        require(chart.boxes.size() == 1000);
        view.show_chart(std::move(chart));
        view.grab();
    });
}
