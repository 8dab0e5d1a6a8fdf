#include "figures.h"

#include "filling.h"
#include "schedule/board/board_lists.h"
#include "schedule/board/board_moves.h"
#include "schedule/board/court_order.h"
#include "schedule/board/match_counts.h"

namespace {

constexpr int days = 10, courts = 20;

QString day_of(int idx)
{
    return QString("fri%1oct07").arg(idx, 2, 10, QChar('0'));
}

void spread_over_days(Database &db)
{
    db.transaction([&] {
        for (int idx = 1; idx <= days; ++idx) {
            db.insert("scheduledays", {{"idx", idx}, {"sdate", day_of(idx)}});
            for (int cid = 1; cid <= courts; ++cid)
                db.insert("scheduledays_courts", {{"idx", idx}, {"sdate", day_of(idx)}, {"cid", cid}});
            db.run("update schedule set scheduledate=?, day_idx=?, cid=sid/10%20+1, match_state='2'"
                   " where sid%10=?",
                   {day_of(idx), idx, idx - 1});
        }
    });
}

} // namespace

void measure_schedule()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Program &program = filled.program;
    Database &db = program.db;
    spread_over_days(db);

    std::vector<qint64> hundred;
    for (qint64 sid = 1; sid <= 100; ++sid)
        hundred.push_back(sid * 197);
    int cid = 0;
    figure("place 100 matches of all days on a court, 20,000 placed", 250, [&] {
        move_to_court(program, hundred, {day_of(1), ++cid});
    });
    figure("exchange two matches of a court", 50, [&] {
        exchange_matches(program, {day_of(1), cid}, hundred[0], hundred[1]);
    });
    figure("count the matches of all days and courts", 150, [&] { live_match_counts_all(program); });

    db.run("update schedule set scheduledate='', day_idx=0, cid=0");
    figure("list 20,000 unscheduled matches", 200, [&] {
        if (unscheduled_matches(db, 0, {.shown = {true, true, true, true}}).lines.size() != 20000)
            throw std::runtime_error("not all were listed");
    });
}
