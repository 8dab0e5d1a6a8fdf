/*
 * Moves the records of a results file into the database's tables. Insertion builds an SQL text in
 * which the record's own values have fixed numbers, so that the expressions for the second player
 * and the winner can use them, and the values shared by the whole file follow behind.
 * open_results_file ties the steps together: read, clear, store, index.
 */
#include "archive/stored_results.h"

#include "archive/player_index.h"

namespace {

// An insertion of the record's values and, behind them, of what is made of them or follows as further values.
class Insertion {
public:
    explicit Insertion(const QStringList &columns) : columns_(columns)
    {
        for (const QString &column : columns)
            values_ += value_of(column);
    }

    QString value_of(const QString &column) const
    {
        // Fits the constructor's columns alone: an added expression takes a place among the
        // columns but binds no value of its own, so later places and numbers differ.
        return "?" + QString::number(columns_.indexOf(column) + 1);
    }
    void add(const QString &column, const QString &value)
    {
        columns_ += column;
        values_ += value;
    }
    void add_values(const QStringList &columns)
    {
        // SQLite numbers a bare "?" one above the highest so far. A match has 35 values of its
        // own, so tn becomes ?36 although p2 and mwttt stand between.
        for (const QString &column : columns)
            add(column, "?");
    }
    QString into(const QString &table) const
    {
        return "insert into " + table + " (" + columns_.join(", ") + ") values (" + values_.join(", ") + ")";
    }

private:
    QStringList columns_, values_;
};

QString second_player(const Insertion &match)
{
    // "A / B" gives "B", a name without a slash an empty text.
    return QString("case when instr(%1, '/')>0 then trim(substr(%1, instr(%1, '/')+1)) else '' end")
        .arg(match.value_of("mtttt"));
}

// He is known by his short name alone, which both sides may have.
QString winner(const Insertion &match)
{
    // Equal short names must be tested first: further down, the top side would already have
    // matched and be taken for the winner.
    return QString("case when %1='' or trim(%2)=trim(%4) collate vmtext then '' "
                   "when trim(%1)=trim(%2) collate vmtext then %3 "
                   "when trim(%1)=trim(%4) collate vmtext then %5 else '' end")
        .arg(match.value_of("mwtag"), match.value_of("mttag"), match.value_of("mtttt"),
             match.value_of("mbtag"), match.value_of("mbttt"));
}

} // namespace

void store_results(const Records &records, const ResultsFile &file)
{
    Insertion event(results_event_columns()), match(results_match_columns());
    event.add_values({"tn", "dts", "venue", "address", "country", "surface", "fn"});
    match.add("p2", second_player(match));
    match.add("mwttt", winner(match));
    match.add_values({"tn", "dts", "country", "surface", "fn"});
    const QString insert_event = event.into(records.table("events"));
    const QString insert_match = match.into(records.table("schedule"));
    const auto store = [&](const QString &insert, Values values, const Values &of_file) {
        // These must come in the order of add_values above, as they are bound by place.
        values.insert(values.end(), of_file.begin(), of_file.end());
        records.db.run(insert, values);
    };
    records.db.transaction([&] {
        for (const auto &[header, values] : file.events)
            store(insert_event, values,
                  {header.tn, header.dts, header.venue, header.address, header.country, header.surface,
                   records.fn});
        for (const auto &[header, values] : file.matches)
            store(insert_match, values, {header.tn, header.dts, header.country, header.surface, records.fn});
    });
}

void clear_results(const Records &records)
{
    records.db.transaction([&] {
        // The players go too, as they are taken from the matches.
        for (const char *table : {"events", "schedule", "players"})
            records.db.run("delete from " + records.table(table));
    });
}

OrFault<ResultsHeader> open_results_file(Database &peek_db, const QString &path, const QString &fn)
{
    // Read before the tables are touched, so a faulty file leaves in place what was opened
    // earlier.
    const OrFault<ResultsFile> file = read_vm4_file(path);
    if (!file)
        return Fault{file.fault()};
    const Records opened = opened_file(peek_db);
    peek_db.transaction([&] {
        clear_results(opened);
        store_results({peek_db, opened.prefix, fn}, *file);
        // Comes last because it is made from the matches just stored.
        make_player_index(opened);
    });
    return file->header;
}
