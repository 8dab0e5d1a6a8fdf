/*
 * Times saving a plan of days and courts, dealing matches to courts, and extending a plan that
 * already has matches on it. The first tournament serves the first two figures, and a second one
 * of 20,000 matches the last. Each run of the first figure places the matches anew, since the save
 * it measures frees them.
 */
#include "figures.h"

#include "filling.h"
#include "schedule/days/day_plan.h"
#include "schedule/days/dealing.h"

#include <numeric>

void measure_days()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 50, 5000);
    Program &program = filled.program;

    DayPlan plan = plan_days({2007, 10, 5}, {2007, 10, 18});
    std::vector<int> all_days(plan.days.size());
    // Indexes 0 to 13, since 5 to 18 October makes 14 days.
    std::iota(all_days.begin(), all_days.end(), 0);
    plan.generate_courts(all_days, 100, program.config.words());
    figure("store 14 days with 100 courts each, free 5,000 placed matches", 200, [&] {
        program.db.run("update schedule set scheduledate='fri05oct07', day_idx=1, cid=101, matchnumber=sid");
        save_day_plan(program, plan);
    });

    Dealing dealing{.sids = std::vector<qint64>(1000),
                    .day = "fri05oct07",
                    .day_idx = 1,
                    .courts = std::vector<qint64>(20),
                    .start = {"nb ", "09:00"},
                    .minutes = 15};
    std::iota(dealing.sids.begin(), dealing.sids.end(), 1);
    std::iota(dealing.courts.begin(), dealing.courts.end(), 1);
    figure("deal 1,000 matches over 20 courts, renumber them", 200, [&] { deal_matches(program, dealing); });

    QTemporaryDir other_folder;
    FilledTournament large(other_folder, 1000, 50, 20000);
    DayPlan week = plan_days({2007, 10, 8}, {2007, 10, 14});
    week.generate_courts({0, 1, 2, 3, 4, 5, 6}, 10000, program.config.words());
    save_day_plan(large.program, week);
    // Match 20 goes to day 20 % 7 + 1 = 7 and court 21. The date is read from the stored day of
    // the same index, so the plan has to be saved before this.
    large.program.db.run("update schedule set day_idx=sid%7+1, cid=sid%10000+1,"
                         " scheduledate=(select sdate from scheduledays where idx=sid%7+1)");
    int first = 8;
    figure("add a day in front, with 10,000 courts on 7 days and 20,000 matches", 1000, [&] {
        // Counts down from 8, so the runs start the plan on 7, 6, 5, 4 and 3 October, and each
        // really adds one day to the plan stored by the run before.
        week = plan_days({2007, 10, --first}, {2007, 10, 14}, read_day_plan(large.program.db));
        question_before_saving(large.program.db, week, large.program.config.words());
        save_day_plan(large.program, week);
    });
}
