/*
 * Holds the days and courts as a plan in memory and brings it into the database in one go.
 * read_day_plan or plan_days makes the plan, the DayPlan methods change it, and save_day_plan
 * replaces the stored rows. The text key of a day, not its idx, connects plan, courts and matches,
 * since idx can change with the range. left_places finds the matches that a plan would push out;
 * the question to the director and the saving both use it, so they agree.
 */
#include "schedule/days/day_plan.h"

#include "core/courts.h"
#include "core/match_states.h"
#include "core/order_of_play.h"
#include "schedule/days/courts_of_day.h"
#include "schedule/days/match_counts.h"
#include "schedule/days/match_times.h"
#include "schedule/lost_places.h"

#include <QSet>
#include <algorithm>

namespace {

// Takes the courts of the new list, but for each cid that `before` knows, its name and start time.
// Courts found only in `before` are dropped.
QList<PlannedCourt> keep_details(QList<PlannedCourt> courts, const QList<PlannedCourt> &before)
{
    // Looping over the courts by reference would detach the list from the one it shares with other
    // days.
    if (before.isEmpty())
        return courts;
    QHash<qint64, PlannedCourt> by_cid;
    // A later entry replaces an earlier one with the same cid, so the order of `before` decides
    // which details win.
    for (const PlannedCourt &court : before)
        by_cid.insert(court.cid, court);
    for (PlannedCourt &court : courts)
        court = by_cid.value(court.cid, court);
    return courts;
}

struct LeftPlace {
    DayCourt place;
    qint64 matches = 0; // without byes, which nobody sees there
};

// Places of matches that the plan doesn't have.
std::vector<LeftPlace> left_places(Database &db, const DayPlan &plan)
{
    QHash<QString, QSet<qint64>> courts;
    // Looking up the key also makes an entry for a day without courts, which the search below
    // needs to tell such a day from a missing one.
    for (const PlannedDay &day : plan.days)
        for (QSet<qint64> &of_day = courts[day.key()]; const PlannedCourt &court : day.courts)
            of_day.insert(court.cid);

    // The comparison yields 1 or 0, so the sum counts the matches that aren't byes. A place with
    // nothing but byes is still returned, with 0.
    std::vector<LeftPlace> left =
        db.rows("select scheduledate, cid, sum(match_state<>?) as matches from schedule"
                " where scheduledate<>'' and cid<>? group by scheduledate, cid",
                {match_bye, cid_clipboard}, [](const Row &row) {
                    return LeftPlace{{row.text("scheduledate"), row.number("cid")}, row.number("matches")};
                });
    // What stays in the list is lost. With a plan of one day and courts 1 and 2, a match of that
    // day on court 3 is lost, one at a negative cid is not; on another day both are.
    std::erase_if(left, [&](const LeftPlace &at) {
        const auto day = courts.constFind(at.place.day);
        return day != courts.cend() && (at.place.cid < 0 || day->contains(at.place.cid));
    });
    return left;
}

} // namespace

QString DayPlan::dates() const
{
    // A single day appears twice, as its own first and last.
    return days.empty() ? QString() : days.front().key() + "-" + days.back().key();
}

void DayPlan::generate_courts(const std::vector<int> &chosen, int numbered, const Words &words)
{
    QList<PlannedCourt> courts;
    // Three more for the places without a court of their own: 4 numbered courts make 7 entries.
    courts.reserve(numbered + 3);
    for (int cid = 1; cid <= numbered; ++cid)
        courts.append({cid, {}, {}});
    courts.append({cid_first_available, "first available " + words.court, {}});
    courts.append({cid_to_be_confirmed, words.court + " to be confirmed", {}});
    courts.append({cid_day_clipboard, "day clipboard", {}});

    for (const int day : chosen) {
        PlannedDay &planned = days.at(day);
        // The planned courts come after the stored ones and so win: a name changed in the plan
        // beats the saved one, and a court deleted from the plan comes back with its last stored
        // details.
        planned.courts = keep_details(courts, known_courts.value(planned.key()) + planned.courts);
    }
    // Places in the list shift here, so the numbers in `chosen` may no longer fit afterwards.
    std::erase_if(days, [](const PlannedDay &day) { return day.courts.isEmpty(); });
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
    // From the back, since erasing moves the later days forward. `chosen` must be ascending and
    // without duplicates: of 1 and 3, day 3 goes first and 1 still names the right one.
    for (auto day = chosen.rbegin(); day != chosen.rend(); ++day)
        days.erase(days.begin() + *day);
}

DayPlan plan_days(const QDate &first, const QDate &last, const DayPlan &before)
{
    // Stored courts first, then those of the earlier plan over them, so unsaved changes survive a
    // new range as long as their day is in it.
    QHash<QString, QList<PlannedCourt>> courts = before.known_courts;
    for (const PlannedDay &day : before.days)
        courts.insert(day.key(), day.courts);

    // Known courts are passed on unchanged. A day that drops out of the range and returns in a
    // later plan gets its stored courts, not its unsaved ones.
    DayPlan plan{{}, before.known_courts};
    // A last day before the first gives a plan without days. Numbers start at 1, because idx 0
    // belongs to matches without a day.
    for (QDate date = first; date <= last; date = date.addDays(1)) {
        const DayForms forms = day_forms(date);
        plan.days.push_back({first.daysTo(date) + 1, forms, courts.value(forms.fmt2)});
    }
    return plan;
}

DayPlan read_day_plan(Database &db)
{
    DayPlan plan;
    plan.days = db.rows("select * from scheduledays where sdate<>'' order by idx", {}, [](const Row &row) {
        return PlannedDay{
            row.number("idx"), {row.text("fmt1"), row.text("sdate"), row.text("fmt3"), row.text("fmt4")}, {}};
    });
    // Order by rowid gives the courts back in the order in which store_day wrote them.
    for (PlannedDay &day : plan.days)
        db.each("select cid, courtname, starttime from scheduledays_courts where sdate=? order by rowid",
                {day.key()}, [&](const Row &row) {
                    day.courts.append({row.number("cid"), row.text("courtname"), row.text("starttime")});
                });
    for (const PlannedDay &day : plan.days)
        plan.known_courts.insert(day.key(), day.courts);
    return plan;
}

static void store_day(Database &db, const PlannedDay &day)
{
    const auto &[fmt1, fmt2, fmt3, fmt4] = day.forms;
    db.run("insert into scheduledays (idx, sdate, fmt1, fmt2, fmt3, fmt4) values (?, ?, ?, ?, ?, ?)",
           {day.idx, day.key(), fmt1, fmt2, fmt3, fmt4});
    const QString add_court = "insert into scheduledays_courts (sdate, idx, cid, courtname, starttime, fmt1,"
                              " fmt2, fmt3, fmt4) values (?, ?, ?, ?, ?, ?, ?, ?, ?)";
    for (const PlannedCourt &court : day.courts)
        db.run(add_court,
               {day.key(), day.idx, court.cid, court.courtname, court.starttime, fmt1, fmt2, fmt3, fmt4});
}

void save_day_plan(Program &program, const DayPlan &plan)
{
    Database &db = program.db;
    // One transaction, so that a failure can't leave matches pointing to days that are half
    // replaced. Lost places are freed first, while the steps below renumber and count what
    // remains.
    db.transaction([&] {
        for (const LeftPlace &left : left_places(db, plan))
            free_matches(program, "scheduledate=? and cid=?", {left.place.day, left.place.cid},
                         {{"matchnumber_live", 0}});
        db.run("delete from scheduledays");
        db.run("delete from scheduledays_courts");
        db.insert("scheduledays", {{"idx", 0}}); // matches without a day
        for (const PlannedDay &day : plan.days)
            store_day(db, day);
        // A day keeps its key but may get another number. If the range now starts a day earlier,
        // the former day 1 becomes 2, and its matches must follow before they are counted by
        // day_idx.
        db.run("update schedule set day_idx=idx from scheduledays"
               " where sdate=scheduledate and scheduledate<>'' and day_idx<>idx");
        for (const PlannedDay &day : plan.days)
            live_match_numbers_do(db, day.key());
        count_matches_of_days(db);
        db.run("update tournament set dates=?", {plan.dates()});
    });
    // Only after the transaction, so that whoever hears the signal finds the new rows stored.
    program.tournament_dates = plan.dates();
    program.draw_refresh_pending = true; // it tells the numbers of its matches
    emit program.changes.days_changed();
}

QString question_before_saving(Database &db, const DayPlan &plan, const Words &words)
{
    qint64 matches = 0;
    // Byes don't count here: if only byes lose their places, the number is 0.
    for (const LeftPlace &left : left_places(db, plan))
        matches += left.matches;
    return LostPlaces{places_in_schedule(matches)}.question(words);
}

QString question_before_freeing(Database &db, const Words &words, const QString &match_state)
{
    // An empty match_state equals the first entry of the list and so lets every state through; any
    // other text picks the matches in that state.
    return lost_places(db, Lose::Places, "scheduledate<>'' and cid<>?1 and ?2 in ('', match_state)",
                       {cid_clipboard, match_state})
        .question(words);
}

void free_all_days(Program &program)
{
    free_matches(program, "cid<>?", {cid_clipboard}, {{"matchnumber_live", 0}});
}

void free_matches(Program &program, const QString &where, const Values &values, const Fields &further)
{
    // The time goes together with day, court and number, so no freed match keeps a part of its old
    // place.
    Fields fields = time_fields({});
    fields.insert(fields.end(), {{"scheduledate", ""}, {"day_idx", 0}, {"cid", 0}, {"matchnumber", 0}});
    fields.insert(fields.end(), further.begin(), further.end());
    program.db.update("schedule", fields, where, values);
    program.draw_refresh_pending = true;
}
