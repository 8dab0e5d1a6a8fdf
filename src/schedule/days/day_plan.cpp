#include "schedule/days/day_plan.h"

#include "core/courts.h"
#include "schedule/days/match_times.h"

#include <algorithm>

QString DayPlan::dates() const
{
    return days.empty() ? QString() : days.front().key() + "-" + days.back().key();
}

void DayPlan::generate_courts(const std::vector<int> &chosen, int numbered, const Words &words)
{
    QList<PlannedCourt> courts;
    courts.reserve(numbered + 3);
    for (int cid = 1; cid <= numbered; ++cid)
        courts.append({cid, {}, {}});
    courts.append({cid_first_available, "first available " + words.court, {}});
    courts.append({cid_to_be_confirmed, words.court + " to be confirmed", {}});
    courts.append({cid_day_clipboard, "day clipboard", {}});

    std::vector<PlannedDay> kept;
    for (const int day : chosen) {
        kept.push_back(days.at(day));
        kept.back().courts = courts;
    }
    days = std::move(kept);
}

void DayPlan::delete_court(int day, qint64 cid)
{
    days.at(day).courts.removeIf([cid](const PlannedCourt &court) { return court.cid == cid; });
}

void DayPlan::delete_court_on_all_days(qint64 cid)
{
    for (int day = 0; day < static_cast<int>(days.size()); ++day)
        delete_court(day, cid);
}

void DayPlan::delete_days(const std::vector<int> &chosen)
{
    for (auto day = chosen.rbegin(); day != chosen.rend(); ++day)
        days.erase(days.begin() + *day);
}

DayPlan plan_days(const QDate &first, const QDate &last)
{
    DayPlan plan;
    for (QDate date = first; date <= last; date = date.addDays(1))
        plan.days.push_back({first.daysTo(date) + 1, day_forms(date), {}});
    return plan;
}

DayPlan read_day_plan(Database &db)
{
    DayPlan plan;
    plan.days = db.rows("select * from scheduledays where sdate<>'' order by idx", {}, [](const Row &row) {
        return PlannedDay{
            row.number("idx"), {row.text("fmt1"), row.text("sdate"), row.text("fmt3"), row.text("fmt4")}, {}};
    });
    for (PlannedDay &day : plan.days)
        db.each("select cid, courtname, starttime from scheduledays_courts where sdate=? order by rowid",
                {day.key()}, [&](const Row &row) {
                    day.courts.append({row.number("cid"), row.text("courtname"), row.text("starttime")});
                });
    return plan;
}

// The counts and marks of days and courts begin anew: no match has a place any more.
static void store_day(Database &db, const PlannedDay &day)
{
    const auto of_day = [&](Fields fields) {
        const auto &[fmt1, fmt2, fmt3, fmt4] = day.forms;
        const Fields common = {{"idx", day.idx}, {"sdate", day.key()}, {"fmt1", fmt1},
                               {"fmt2", fmt2},   {"fmt3", fmt3},       {"fmt4", fmt4}};
        fields.insert(fields.end(), common.begin(), common.end());
        return fields;
    };
    db.insert("scheduledays", of_day({}));
    for (const PlannedCourt &court : day.courts)
        db.insert(
            "scheduledays_courts",
            of_day({{"cid", court.cid}, {"courtname", court.courtname}, {"starttime", court.starttime}}));
}

void save_day_plan(Program &program, const DayPlan &plan)
{
    Database &db = program.db;
    db.transaction([&] {
        db.run("delete from scheduledays");
        db.run("delete from scheduledays_courts");
        db.insert("scheduledays", {{"idx", 0}}); // matches without a day
        for (const PlannedDay &day : plan.days)
            store_day(db, day);
        free_all_days(program);
        db.run("update tournament set dates=?", {plan.dates()});
    });
    program.tournament_dates = plan.dates();
    emit program.changes.days_changed();
}

QString question_before_freeing(Database &db, const Words &words)
{
    const qint64 placed =
        db.number("select count(*) from schedule where scheduledate<>'' and cid<>?", {cid_clipboard});
    return placed == 0
               ? QString()
               : QString("This will take %1 %2 off their days,continue?").arg(placed).arg(words.matches);
}

void free_all_days(Program &program)
{
    free_matches(program, "cid<>?", {cid_clipboard}, {{"matchnumber_live", 0}});
}

void free_matches(Program &program, const QString &where, const Values &values, const Fields &further)
{
    Fields fields = time_fields({});
    fields.insert(fields.end(), {{"scheduledate", ""}, {"day_idx", 0}, {"cid", 0}, {"matchnumber", 0}});
    fields.insert(fields.end(), further.begin(), further.end());
    program.db.update("schedule", fields, where, values);
    program.draw_refresh_pending = true;
}
