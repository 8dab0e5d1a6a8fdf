#include "interchange/schedule_table.h"

#include "interchange/comma_lines.h"

namespace {

struct TableColumn {
    QString heading, value;
};

std::vector<TableColumn> table_columns(const Words &words)
{
    return {
        {"event id", "eid"},
        {"eventname", "eventname"},
        {"singles/doubles", "singdobs"},
        {"match(wrt draw)", "match"},
        {"matchnumber(position on day)", "matchnumber"},
        {"livematchnumber(live match order on day)", "matchnumber_live"},
        {"matchstate(2=live 2.1=unfinished 3=dead)", "match_state"},
        {"match id within system (consecutive)", "sid"},
        {"round", "rname"},
        {words.court, "cid"},
        {"day", "scheduledate"},
        {"time", "nbat || matchtime"},
        {"player1", "mtttt"},
        {"player2", "mbttt"},
        {"winner", "mwttt"},
        {"score", "matchscore"},
        {"longscore", "matchlongscore"},
        {"drawsize", "ds"},
        {"maxrounds", "maxrounds"},
        {"roundname (1.7=1 of 7)", "rsname"},
        {"p1 country", "mt_country"},
        {"p2 country", "mb_country"},
        {"p1 seeding", "mtseeding"},
        {"p2 seeding", "mbseeding"},
        {"matchtime_int(mins into day 26*60 total -1 no time)", "matchtime_int"},
        {"event sex", "evtsex"},
    };
}

} // namespace

QStringList schedule_table(Database &db, const Words &words)
{
    QStringList headings, values;
    for (const TableColumn &column : table_columns(words)) {
        headings << column.heading;
        values << column.value;
    }
    return QStringList(comma_line(headings)) +
           comma_lines(db, "select " + values.join(", ") +
                               " from schedule where match_state in ('2', '2.1', '3') order by eid, match");
}
