/*
 * Counts the matches in `schedule` by state and writes the counts, with a mark for each state
 * present, into the rows of days and courts. The same statement builder serves both tables; they
 * differ in grouping and in how a row finds its group. day_court_map then prints the stored marks,
 * so it is only as fresh as the last count.
 */
#include "schedule/days/match_counts.h"

#include "core/courts.h"
#include "schedule/listed_states.h"

// One statement for a table of days or courts, whose rows `of_row` finds in `schedule`.
static void count_matches(Database &db, const QString &table, const QString &group, const QString &of_row)
{
    // Everything is set back first, because the second update reaches only rows that have matches.
    // A court that lost its last match would otherwise keep its old counts.
    QStringList nothing = {"ind=''"}, sums, columns, marks;
    Values values;
    for (const ListedState &state : listed_states) {
        // For a state with the word w, the columns are w_cnt and w_cnt_ind, and w alone names the
        // sum in the subquery.
        const QString count = QString(state.word) + "_cnt";
        nothing << count + "=0" << count + "_ind=''";
        sums << QString("count(*) filter (where match_state='%1') as %2").arg(state.state, state.word);
        columns << QString("%1=%2").arg(count, state.word);
        columns << QString("%1_ind=iif(%2>0, '%3', '')").arg(count, state.word, state.mark);
        // Joined in the order of listed_states, these marks make up `ind`; a state without matches
        // adds nothing.
        marks << QString("iif(%1>0, '%2', '')").arg(state.word, state.mark);
    }
    db.run("update " + table + " set " + nothing.join(", "));
    db.run("update " + table + " set " + columns.join(", ") + ", ind=" + marks.join("||") +
           " from (select day_idx as day, cid as court, " + sums.join(", ") + " from schedule group by " +
           group + ") where " + of_row);
}

void count_matches_of_days(Database &db)
{
    // Grouped by day alone, so the subquery's court has no meaning here and the condition leaves
    // it out.
    count_matches(db, "scheduledays", "day_idx", "idx=day");
    count_matches(db, "scheduledays_courts", "day_idx, cid", "idx=day and cid=court");
}

void live_match_counts_all(Program &program)
{
    program.db.transaction([&] { count_matches_of_days(program.db); });
    // Sent after the transaction, when the new counts can be read.
    emit program.changes.days_changed();
}

QString day_court_map_title(const Words &words)
{
    return "day-" + words.court + " map";
}

QStringList day_court_map(Database &db, const Words &words)
{
    QStringList lines = {day_court_map_title(words), ""};
    db.each("select * from scheduledays_courts order by idx, cid", {}, [&](const Row &court) {
        lines << QStringList{court.text("sdate"), cid_tag_text(court.number("cid")), court.text("courtname"),
                             court.text("ind")}
                     .join(",");
    });
    return lines;
}
