// The tournament's days with the courts of each. The director plans them here; nothing else knows of it until
// the plan is saved.
#pragma once

#include "core/dates.h"
#include "core/program.h"

#include <QHash>
#include <QList>
#include <vector>

struct PlannedCourt {
    qint64 cid = 0;
    QString courtname, starttime;
    bool operator==(const PlannedCourt &) const = default;
};

struct PlannedDay {
    qint64 idx = 0; // stays when an earlier day is deleted
    DayForms forms;
    QList<PlannedCourt> courts; // generated ones are one shared list until a day's own is changed

    const QString &key() const { return forms.fmt2; }
};

// Days are named by their places in the list.
struct DayPlan {
    std::vector<PlannedDay> days; // by date
    // Of each day that was stored: a wrong range or number of courts that is put right costs neither names
    // nor start times.
    QHash<QString, QList<PlannedCourt>> known_courts;

    QString dates() const; // "fri05oct07-sun07oct07"; empty without days

    // Courts 1 to `numbered`, and the day's places without a court of their own. Those that a chosen day has
    // or had keep name and start time. Of the other days go those that have no courts yet.
    void generate_courts(const std::vector<int> &chosen, int numbered, const Words &words);
    void delete_court(int day, qint64 cid);
    void delete_court_on_all_days(qint64 cid);
    void delete_days(const std::vector<int> &chosen);
};

// Both included. Days that were planned before keep their courts, new ones have none.
DayPlan plan_days(const QDate &first, const QDate &last, const DayPlan &before = {});
DayPlan read_day_plan(Database &db);

// In place of the stored days and courts. A match keeps its place where the plan has its day and its court;
// at a place without a court of its own the day is enough. The clipboard stays as it is.
void save_day_plan(Program &program, const DayPlan &plan);

// Some commands take matches off their days; what the director is asked before. Empty: no match would leave.
QString question_before_saving(Database &db, const DayPlan &plan, const Words &words);
QString question_before_freeing(Database &db, const Words &words, const QString &match_state = {}); // or all
void free_all_days(Program &program);
// Takes these matches off their courts. `further` fields change with them.
void free_matches(Program &program, const QString &where, const Values &values, const Fields &further = {});
