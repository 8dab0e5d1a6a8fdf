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
    std::iota(all_days.begin(), all_days.end(), 0);
    plan.generate_courts(all_days, 100, program.config.words());
    figure("store 14 days with 100 courts each, free 5,000 placed matches", 200, [&] {
        program.db.run("update schedule set scheduledate='fri05oct07', day_idx=1, cid=1, matchnumber=sid");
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
}
