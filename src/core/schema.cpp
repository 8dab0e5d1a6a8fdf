/*
 * Describes the tables of the three databases as data and creates them from it. Small helpers turn
 * lists of names into columns of one type, joined strings them together, and definition writes
 * each as SQL. The tournament tables are the model: the browse database repeats some of them under
 * prefixes, and Program::check_tournament_file measures a file against them. Each list is built at
 * its first use and then shared by reference, so callers must not expect to change it.
 * create_tables is meant for a database that has none of the tables yet.
 */
#include "core/schema.h"

#include <algorithm>
#include <initializer_list>
#include <stdexcept>

namespace {

using Columns = std::vector<Column>;

// Names in a row stand between blanks; `first` is the first value where it isn't the type's own.
Columns columns(ColumnType type, const char *names, const char *first)
{
    // The columns keep the order of the names. One blank must separate two names, as a second one
    // would make a column without a name.
    Columns all;
    for (const QString &name : QString(names).split(' '))
        all.push_back({name, type, first});
    return all;
}

// Takes a single name: a table can't have two primary keys.
Columns key(const char *name)
{
    return columns(ColumnType::IntKey, name, "");
}

Columns text_key(const char *name)
{
    return columns(ColumnType::TextKey, name, "");
}

Columns text(const char *names, const char *first = "")
{
    return columns(ColumnType::Text, names, first);
}

Columns integer(const char *names, const char *first = "")
{
    return columns(ColumnType::Int, names, first);
}

Columns flag(const char *names)
{
    return columns(ColumnType::Bool, names, "");
}

Columns real(const char *names)
{
    return columns(ColumnType::Real, names, "");
}

Columns date(const char *name)
{
    return columns(ColumnType::Date, name, "");
}

Columns file_name(const char *name)
{
    return columns(ColumnType::FileName, name, "");
}

// The order of the parts is the order of the columns, which matters wherever values are filled in
// by position.
Columns joined(std::initializer_list<Columns> parts)
{
    Columns all;
    for (const Columns &part : parts)
        all.insert(all.end(), part.begin(), part.end());
    return all;
}

// Serves "trim(player)=trim(?) collate vmtext".
const char *const by_name = "trim(player) collate vmtext";

// Shared by scheduledays and scheduledays_courts, so a day and a court carry the same counters. It
// is built at program start, so tournament_tables(), which copies it, mustn't be called while
// another source file's globals are still being set up.
const Columns counts = joined({integer("empty_cnt live_cnt unf_cnt dead_cnt"),
                               text("empty_cnt_ind live_cnt_ind unf_cnt_ind dead_cnt_ind ind")});

// Adds a second column for each name in working_copy_columns(), with an "i" in front: "mtttt" gets
// "imtttt", "points1" gets "ipoints1". The copies go behind all the others, so the positions of
// the originals don't move. Each of those names must be among the columns handed in, because the
// search result is used without a test.
Columns with_working_copies(Columns all)
{
    for (const QString &name : working_copy_columns()) {
        // A copy by value, which keeps type and default. It must be taken before push_back, which
        // may move the vector's contents.
        Column copy =
            *std::find_if(all.begin(), all.end(), [&](const Column &column) { return column.name == name; });
        copy.name.prepend('i');
        all.push_back(copy);
    }
    return all;
}

// The result refers into the vector handed in, which has to outlive it. An unknown name is a
// mistake in the program, hence an exception and no empty table.
const Table &find_table(const std::vector<Table> &tables, const QString &name)
{
    for (const Table &table : tables)
        if (table.name == name)
            return table;
    throw std::invalid_argument("no table " + name.toStdString());
}

// The same columns in the same order. A foreign file may repeat an id, so that it is indexed but no key.
Table twin(const QString &original, const QString &name)
{
    // A copy, so that the tournament's own description stays as it is.
    Table table = find_table(tournament_tables(), original);
    table.name = name;
    for (Column &column : table.columns) {
        if (column.type != ColumnType::IntKey)
            continue;
        // As a primary key the column would refuse a second row with the same id. For "players"
        // the indexes become pid, fid and the one by name.
        column.type = ColumnType::Int;
        table.indexes.prepend(column.name);
    }
    return table;
}

std::vector<Table> make_browse_tables()
{
    std::vector<Table> tables;
    for (const QString prefix : {"peek_", "browse_"}) {
        // These follow the tournament's tables: a column added there appears here too, in the same
        // place.
        for (const QString original : {"events", "players", "evententries", "rawdoublesentries"})
            tables.push_back(twin(original, prefix + original));
        tables.push_back({prefix + "info", text("timestamp tname"), {}});
    }

    // Fields of results files go into these columns by position.
    const Columns events =
        joined({integer("eid"), text("eventname singdobs sex drawtype"), integer("drawsize pts"),
                text("timestamp_text tn dts venue address country surface"), file_name("fn")});
    const Columns schedule = joined(
        {integer("sid eid match rid"),
         text("rname rsname mt mb mtttt mbttt mtfrn mttag mbfrn mbtag mwtag matchscore matchlongscore"),
         real("points1 points2"),
         text("mt_country mb_country mtseeding mbseeding mtsex mbsex eventname singdobs evtsex drawtype"),
         integer("ds pts"), text("p1 p2 p3 p4"), date("dts_date"), text("tn dts country surface"),
         file_name("fn"), text("mwttt mwfrn scheduledate nbat matchtime"),
         integer("matchnumber matchnumber_live cid")});
    const Columns players = joined({text("nm sex"), integer("flag")});
    // Both sets have the same columns, so that a query can serve either by changing the prefix.
    for (const QString prefix : {"vm4_single_", "vm4_multiple_"}) {
        tables.push_back({prefix + "events", events, {"fn, eid"}});
        tables.push_back({prefix + "schedule", schedule, {"fn, eid, match"}});
        tables.push_back({prefix + "players", players, {"nm"}});
    }
    // The prefix matters: Program::clear_peek_work_tables spares tables that begin with
    // "vm4_multiple_", so this one survives a restart together with the results it belongs to.
    tables.push_back({"vm4_multiple_current_build", joined({file_name("fn"), integer("import_order")}), {}});
    return tables;
}

// Some columns are named like SQL keywords, such as "match", "default" and "left", and would be a
// syntax error without quotes. A name mustn't contain a quote itself.
QString quoted(const QString &name)
{
    return '"' + name + '"';
}

// A NULL that is written turns into the default, so that no column ever holds one.
QString definition(const Column &column)
{
    const QString name = quoted(column.name);
    // matchtime_int, with "-1" as its first value, becomes "integer not null on conflict replace
    // default -1"; without a first value the default is 0.
    const QString number = column.first_value.isEmpty() ? "0" : column.first_value;
    switch (column.type) {
    case ColumnType::IntKey:
        // In SQLite this is the row id itself: a NULL written here gets a new id, so no default is
        // needed.
        return name + " integer primary key";
    case ColumnType::TextKey:
        // Has no replacement for NULL: a row without its key is refused. The collation also
        // decides which keys count as the same.
        return name + " text primary key not null collate vmtext";
    case ColumnType::Int:
    case ColumnType::Bool:
        return name + " integer not null on conflict replace default " + number;
    case ColumnType::Real:
        return name + " real not null on conflict replace default " + number;
    case ColumnType::FileName: // two files may differ in capitals alone
        return name + " text not null on conflict replace default '' collate binary";
    case ColumnType::Text:
    case ColumnType::Date:
        break;
    }
    // Text and dates arrive here and are stored alike. The first value is put between apostrophes
    // as it is, so it mustn't contain one.
    return name + " text not null on conflict replace default '" + column.first_value + "' collate vmtext";
}

} // namespace

// The columns of schedule that exist twice: the top side, the bottom side, then the winner and the
// result. The blank at the end of each piece of the string is needed, or "p2" and "mbttt" would
// run together into one name. A name added here must also be a column of schedule.
const QStringList &working_copy_columns()
{
    static const QStringList names = QString("mtttt mtfrn mttag mtseeding mt_country mtar mtsex p1 p2 "
                                             "mbttt mbfrn mbtag mbseeding mb_country mbar mbsex p3 p4 "
                                             "mwttt mwfrn mwtag matchscore matchlongscore points1 points2")
                                         .split(' ');
    return names;
}

// Changing this list changes what counts as a tournament file: check_tournament_file refuses a
// file that lacks any column named here, so one added here shuts out files made before. It also
// reaches the browse tables made by twin. Defaults other than empty or 0 are given as the second
// argument, such as "ko" for drawtype or "1" for match_state.
const std::vector<Table> &tournament_tables()
{
    static const std::vector<Table> tables = {
        {"tournament",
         joined({key("idx"),
                 text("tournament dates venue address country surface currencycode tdetails tdetails2 "
                      "entryinstructions paymentinstructions messagetoplayers conditions"),
                 integer("maxevents scnti dcnti xcnti xdcnti"), text("ccemails"), integer("dosend")}),
         {}},
        {"players",
         joined({key("pid"), text("player fname sname"), text("pval", "1"),
                 text("sex phone mobile email password dob address address1 address2 city state postcode "
                      "country ranking rating club availabilityrestrictions"),
                 integer("ar"), text("notes results message tsd timestamp tz"), flag("downloaded"),
                 integer("fid numevents"), real("player_bill amount_player_has_paid amount_player_must_pay"),
                 text("paid_state evt_str")}),
         {"fid", by_name}},
        {"folders", joined({key("fid"), text("nm")}), {}},
        {"events",
         joined({key("eid"), text("eventname singdobs sex pte"), real("fee"), text("drawtype", "ko"),
                 integer("pts wildcards qualifiers"), flag("drawdone"), integer("drawsize min_sid max_sid"),
                 text("timestamp_text")}),
         {}},
        {"evententries",
         joined({key("ent_idx"), integer("eid pid"),
                 text("sd player p1name partner playerfname playersname partnerfname partnersname psex "
                      "country rating ranking ar"),
                 integer("seeding"), flag("reserve"), text("en"), real("eventfee"), flag("drawdone")}),
         {"eid", "pid", by_name}},
        {"rawdoublesentries",
         joined({key("rdidx"), integer("eid pid"), text("player playerfname playersname p1sex"),
                 text("p1", "free"), text("partnername partnerfname partnersname p2sex"), text("p2", "free"),
                 text("en esex")}),
         {"eid", "pid"}},
        {"schedule",
         with_working_copies(joined(
             {key("sid"), integer("eid match rid maxrounds ds"),
              text("rname rsname mt mb mw_ptr drawtype singdobs eventname evtsex"), integer("pts"),
              text("mtttt mtfrn mttag mtseeding mt_country mtar mtsex p1 p2 "
                   "mbttt mbfrn mbtag mbseeding mb_country mbar mbsex p3 p4 "
                   "mwttt mwfrn mwtag matchscore matchlongscore"),
              real("points1 points2"), text("match_state", "1"), text("prev_match_state"), integer("changed"),
              text("scheduledate"), integer("day_idx cid"), text("nbat matchtime"),
              integer("matchtime_int", "-1"), integer("matchnumber matchnumber_live"),
              text("p1_matchnote p2_matchnote p3_matchnote p4_matchnote mg_matchnote"), integer("todo mw")})),
         {"eid, match", "scheduledate, cid, matchnumber", "day_idx, cid, matchnumber", "cid"}},
        {"force_draw", joined({integer("eid pos"), text("seed player country psex ar")}), {"eid, pos"}},
        {"scheduledays", joined({key("idx"), text("sdate fmt1 fmt2 fmt3 fmt4"), counts}), {"sdate"}},
        {"scheduledays_courts",
         joined({text("sdate"), integer("idx cid"), text("courtname starttime fmt1 fmt2 fmt3 fmt4"), counts}),
         {"sdate, cid", "idx, cid"}},
    };
    return tables;
}

const std::vector<Table> &application_tables()
{
    static const std::vector<Table> tables = {
        {"disk_vars", joined({text_key("nm"), text("value")}), {}},
        {"ccodes", text("code country"), {}},
        // The k-th value of the service's reply goes into the column at 4 + k; nothing may come between.
        {"acct_accountdata",
         joined({key("idx"), text("servlet custid password default "
                                  "del_status pending_cut_off ok_cut_off signuptime accountstate ftpurl "
                                  "fmt_signuptime fmt_nowmins maxbytes maxentries events_limit entry_cnt "
                                  "accountname signupcountry signupemail accountage accountstatus ccto pay "
                                  "last_refresh")}),
         {}},
        {"acct_online_tournament",
         joined({text_key("custid"), text("entries_withdrawals"), integer("maxevents"),
                 text("scnti dcnti xcnti xdcnti ccemails"), text("dosend", "0")}),
         {}},
        {"acct_onlineevents", joined({text("custid"), integer("eid"), text("eventname")}), {"custid, eid"}},
        {"acct_remote_website", joined({text("custid"), integer("pos"), file_name("fn")}), {"custid, pos"}},
        {"prints",
         joined({key("idx"), text("name drawtype"), integer("drawsize"), text("orientation"),
                 integer("left top width height"), text("default"), integer("system")}),
         {}},
        {"seedposmapping_index",
         joined({key("idx"), text("nm"), integer("drawsize default system")}),
         {"drawsize"}},
        {"seedposmapping", joined({integer("idx"), text("nm"), integer("pos seed")}), {"idx, pos"}},
    };
    return tables;
}

const std::vector<Table> &browse_tables()
{
    // Building it calls tournament_tables(), so that list is ready whichever of the two is asked
    // for first.
    static const std::vector<Table> tables = make_browse_tables();
    return tables;
}

// In the order of the table's description; an unknown table raises std::invalid_argument.
QStringList column_names(const std::vector<Table> &tables, const QString &table)
{
    QStringList names;
    for (const Column &column : find_table(tables, table).columns)
        names.append(column.name);
    return names;
}

void create_tables(Database &db, const std::vector<Table> &tables)
{
    // One transaction for everything: if a statement fails, no table remains and the file isn't
    // left half made.
    db.transaction([&] {
        for (const Table &table : tables) {
            QStringList definitions;
            for (const Column &column : table.columns)
                definitions.append(definition(column));
            // A strict table refuses a value that doesn't fit the column's type, such as a word in
            // an integer column. The table's name isn't quoted, so it must be a plain word that is
            // no keyword.
            db.run("create table " + table.name + " (" + definitions.join(", ") + ") strict");
            // Numbers the indexes within their table, as index names must be unique in the
            // database: players_1 is on fid, players_2 on the trimmed name.
            int number = 0;
            for (const QString &index : table.indexes)
                db.run(QString("create index %1_%2 on %1 (%3)").arg(table.name).arg(++number).arg(index));
        }
        // Inside the transaction, so the version is set only together with the complete tables.
        db.run("pragma user_version=1");
    });
}
