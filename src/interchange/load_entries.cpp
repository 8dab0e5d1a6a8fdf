/*
 * Stores the records of an entries file in the tables for events, players, entries and doubles
 * requests. The text is split first; then one transaction clears the old data, and Storing takes
 * the records one after another, checking and completing their fields before they are inserted.
 * The first refused record ends the run, and its fault travels as an exception up to change_whole,
 * which turns it into an answer. Loading into the tournament then drops entries that have no match
 * or are repeated, while browsing leaves them as stored.
 */
#include "interchange/load_entries.h"

#include "core/clear_data.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "interchange/entries_layout.h"
#include "interchange/namesakes.h"
#include "interchange/split_entries.h"
#include "platform/refused_value.h"

#include <QHash>
#include <QMap>
#include <cmath>

namespace {

// By column. All are bound as texts: columns for numbers take only what is one.
using Texts = QMap<QString, QString>;

using EventNames = QHash<QString, QString>; // by id

// Some fields more than the layout has are passed over; with still more it is another kind of record.
constexpr qsizetype most_event_fields = 8, most_player_fields = 30;

// Fields the record lacks become empty texts, and those beyond the layout's columns are dropped,
// so callers find each column of the layout.
Texts texts_of(const EntriesText::Record &record, const RecordLayout &layout)
{
    Texts texts;
    for (qsizetype i = 0; i < layout.columns.size(); ++i)
        texts[layout.columns[i]] = record.fields.value(i);
    return texts;
}

void require_at_most(qsizetype most, const EntriesText::Record &record)
{
    if (record.fields.size() > most)
        throw RefusedValue(too_many_fields);
}

bool may_end(const RecordLayout &layout, const QString &field)
{
    if (layout.mark == event_record.mark)
        return name_key(field) == "singles" || name_key(field) == "doubles";
    if (layout.mark == player_record.mark)
        return field == "0" || field == "1";
    return sex_of_person(field) == "male" || sex_of_person(field) == "female";
}

// A short record lacks its last fields. Where it has the last one, a spreadsheet has lost a column, and all
// behind that would be stored one place off.
void require_columns_in_place(const RecordLayout &layout, const EntriesText::Record &record)
{
    // Say a layout has eight columns. A record of seven that ends in a value fit for the eighth is
    // refused; with any other ending it counts as merely short. Records lacking two or more fields
    // aren't tested.
    if (record.fields.size() == layout.columns.size() - 1 && may_end(layout, record.fields.last()))
        throw RefusedValue("a field is missing before the last one");
}

void require_id(const QString &name, const QString &id)
{
    if (!is_id(id))
        throw RefusedValue(field_fault(name, id));
}

void require_fee(const QString &fee)
{
    bool is_number = false;
    const double amount = fee.toDouble(&is_number);
    if (!is_number || !std::isfinite(round3(amount)) || amount < 0)
        throw RefusedValue(field_fault("the fee", fee));
}

// Puts records into one set of tables. An entry takes copies from the rows of its player and event
// at the moment it is inserted, so both have to be stored before it. The shared end of the two
// entry statements joins onto (select 1), so a row comes out even where one of them is missing; it
// needs the eid bound as ?1 and the pid as ?2.
class Storing {
public:
    Storing(const Records &tables, const EventNames &present_events)
        : tables_(tables),
          present_events_(present_events),
          player_and_event_(" from (select 1) left join " + tables.table("players") +
                            " p on p.pid=?2 left join " + tables.table("events") + " e on e.eid=?1 limit 1")
    {
    }

    void add(const EntriesText::Record &record)
    {
        if (record.mark == event_record.mark)
            add_event(record);
        else if (record.mark == player_record.mark)
            add_player(record);
        else
            add_entry(record);
    }

private:
    void add_event(const EntriesText::Record &record)
    {
        require_at_most(most_event_fields, record);
        require_columns_in_place(event_record, record);
        Texts event = texts_of(record, event_record);
        require_id("the event's id", event["eid"]);
        require_fee(event["fee"]);
        if (tables_.is_tournament())
            event["eventname"] = event_name(event["eid"], single_blanks(event["eventname"]));
        event["sex"] = event_sex_of_letter(event["sex"]);
        insert("events", event);
    }

    // If the file's name is just the online form of the name this id had before the load, the name
    // from before is kept; otherwise the file's name is taken.
    QString event_name(const QString &eid, const QString &name) const
    {
        const QString present = present_events_.value(eid);
        return name == event_name_online(present) ? present : name;
    }

    void add_player(const EntriesText::Record &record)
    {
        require_at_most(most_player_fields, record);
        require_columns_in_place(player_record, record);
        Texts player = texts_of(record, player_record);
        require_id("the player's id", player["pid"]);
        // Must come before full_name, which builds the player column from the cleaned parts.
        clean_names(player, {"fname", "sname"});
        player["sex"] = sex_of_person(player["sex"]);
        if (player["pval"].isEmpty())
            player["pval"] = "1"; // a record may end before it
        player["player"] = full_name(player["fname"], player["sname"]);
        player["address"] = player["address1"] + " " + player["address2"];
        player["country"] = lower_case(player["country"]);
        player["ar"] = player["availabilityrestrictions"].isEmpty() ? "0" : "1";
        player["downloaded"] = "1";
        for (const char *column : {"availabilityrestrictions", "results", "tsd", "message"})
            player[column] = wrap_text(player[column]);
        insert("players", player);
    }

    // Entries carry copies of what is known of their player and event. Whoever names a partner asks for
    // doubles.
    void add_entry(const EntriesText::Record &record)
    {
        require_columns_in_place(entry_record, record);
        Texts entry = texts_of(record, entry_record);
        require_id("the player's id", entry["pid"]);
        require_id("the event's id", entry["eid"]);
        clean_names(entry, {"partnerfname", "partnersname"});
        // Tested after clean_names, so what is left of the partner's first name decides between
        // the two tables.
        if (is_blank(entry["partnerfname"]))
            add_singles(entry);
        else
            add_request(entry);
    }

    // Entries that are only browsed keep their names: the online service knows the players by what they
    // typed.
    void clean_names(Texts &texts, const QStringList &columns) const
    {
        if (tables_.is_tournament())
            for (const QString &column : columns)
                texts[column] = stored_name_part(texts[column]);
    }

    void add_singles(const Texts &entry)
    {
        // Entries are numbered from 1 in the order they are stored, which delete_repeated_entries
        // relies on to keep the first of several.
        tables_.db.run(
            "insert into " + tables_.table("evententries") +
                " (eid, pid, ent_idx, sd, player, playerfname, playersname, rating, ranking, country,"
                " psex, ar, en, eventfee)"
                " select ?1, ?2, ?3, 'singles', p.player, p.fname, p.sname, p.rating, p.ranking,"
                " p.country, p.sex, " +
                availability_mark_sql +
                ","
                " e.eventname, e.fee" +
                player_and_event_,
            {entry["eid"], entry["pid"], next_entry_++});
    }

    // A partner's sex follows from the event, whatever was typed.
    void add_request(const Texts &entry)
    {
        // The order of the cases matters. A partner named "preq preq" keeps the typed sex whatever
        // the event; otherwise a male or female event gives its own sex, and a mixed one the
        // opposite of the player's. For a neutral event, or a mixed one whose player is neither
        // male nor female, the typed sex is used.
        tables_.db.run("insert into " + tables_.table("rawdoublesentries") +
                           " (eid, pid, rdidx, partnerfname, partnersname, partnername, p2sex, player,"
                           " playerfname, playersname, p1sex, en, esex)"
                           " select ?1, ?2, ?3, ?4, ?5, ?6, case"
                           " when ?6='preq preq' collate vmtext then ?7"
                           " when e.sex in ('male', 'female') then e.sex"
                           " when e.sex='mixed' and p.sex='female' then 'male'"
                           " when e.sex='mixed' and p.sex='male' then 'female' else ?7 end,"
                           " p.player, p.fname, p.sname, p.sex, e.eventname, e.sex" +
                           player_and_event_,
                       {entry["eid"], entry["pid"], next_request_++, entry["partnerfname"],
                        entry["partnersname"], full_name(entry["partnerfname"], entry["partnersname"]),
                        sex_of_person(entry["p2sex"])});
    }

    // An id that occurs twice is the one refusal expected here, and it fails the whole load, not
    // just the second record.
    void insert(const char *table, const Texts &texts)
    {
        Fields fields;
        for (auto text = texts.begin(); text != texts.end(); ++text)
            fields.push_back({text.key(), text.value()});
        try {
            tables_.db.insert(tables_.table(table), fields);
        } catch (const RefusedValue &) { // all else was looked at before
            throw RefusedValue("an earlier one has the same id");
        }
    }

    // Both are references to what store_entries was given, so a Storing must not outlive that
    // call.
    const Records &tables_;
    const EventNames &present_events_;
    const QString player_and_event_;
    int next_entry_ = 1, next_request_ = 1;
};

// Works from the raw fields, since it names a record whose storing has failed. A field that a
// short record lacks reads as empty.
QString name_of(const EntriesText::Record &record)
{
    const auto field = [&](const char *column, const RecordLayout &layout) {
        return record.fields.value(layout.columns.indexOf(column));
    };
    if (record.mark == event_record.mark)
        return "event " + quoted_field(field("eventname", event_record));
    if (record.mark == player_record.mark)
        return "player " +
               quoted_field(full_name(field("fname", player_record), field("sname", player_record)));
    return "entry of player " + quoted_field(field("pid", entry_record)) + " for event " +
           quoted_field(field("eid", entry_record));
}

void store_entries(const Records &tables, const EntriesText &entries, const EventNames &present_events = {})
{
    Storing storing(tables, present_events);
    for (const EntriesText::Record &record : entries.records)
        try {
            storing.add(record);
        } catch (const RefusedValue &refused) {
            throw RefusedValue(record_fault(record.number, name_of(record), refused.text()));
        }
}

EventNames event_names(Database &db)
{
    EventNames names;
    db.each("select eid, eventname from events", {},
            [&](const Row &event) { names.insert(event.text("eid"), event.text("eventname")); });
    return names;
}

// Answers how many.
int delete_entries(Database &db, const QString &condition)
{
    // The condition goes into both statements as it stands, so it may use only columns that both
    // tables have.
    return static_cast<int>(db.run("delete from evententries where " + condition) +
                            db.run("delete from rawdoublesentries where " + condition));
}

void delete_repeated_entries(Database &db)
{
    // Keeps the lowest number of each group, the one stored first. For requests the partner counts
    // too: of a player's requests in one event for B, B and C, the second is deleted and the third
    // stays.
    db.run("delete from evententries where ent_idx not in"
           " (select min(ent_idx) from evententries group by eid, pid)");
    db.run("delete from rawdoublesentries where rdidx not in"
           " (select min(rdidx) from rawdoublesentries group by eid, pid, partnername)");
}

// Answers the new name; empty: it has kept the one it had.
QString rename_tournament(Database &db, const QString &name)
{
    const QString present = db.text("select tournament from tournament where idx=1");
    // A name that is only the online form of the present one brings nothing new, so the present
    // spelling stays.
    if (name.isEmpty() || name == present || name == name_online(present))
        return {};
    db.run("update tournament set tournament=?", {name});
    return name;
}

// Runs the steps as one change and answers what they do. Where a record is refused, all is as it was.
template <class Steps>
auto change_whole(Database &db, Steps steps) -> OrFault<decltype(steps())>
{
    try {
        // The exception has to leave the transaction for the changes to be undone, so it is caught
        // out here and not within the steps.
        return db.transaction(steps);
    } catch (const RefusedValue &refused) {
        return Fault{refused.text()};
    }
}

} // namespace

OrFault<LoadedEntries> load_entries(Program &program, const QString &text)
{
    const EntriesText entries = split_entries(text);
    if (const QString fault = entries.fault(); !fault.isEmpty())
        return Fault{fault};
    Database &db = program.db;
    return change_whole(db, [&] {
        LoadedEntries loaded;
        // Has to be read before the data is cleared; event_name compares the file's names with
        // these.
        const EventNames present_events = event_names(db);
        clear_tournament_data(db, replaced_by_entries);
        store_entries(db, entries, present_events);
        // An entry that meets both conditions is counted only here, as it is gone before the next
        // step.
        loaded.without_player = delete_entries(db, "trim(player)=''"); // or the player has no name
        loaded.without_event = delete_entries(db, "eid not in (select eid from events)");
        delete_repeated_entries(db);
        loaded.numbered = number_namesakes(db);
        if (program.config.on("vm5_load_pull_tname"))
            loaded.renamed = rename_tournament(db, single_blanks(entries.tournament));
        return loaded;
    });
}

OrFault<QString> read_entries_to_browse(const Records &tables, const QString &text)
{
    const EntriesText entries = split_entries(text);
    return change_whole(tables.db, [&] {
        for (const char *table : {"events", "players", "evententries", "rawdoublesentries"})
            tables.db.run("delete from " + tables.table(table));
        // No present names are passed: they are looked up only for the tournament's own tables.
        store_entries(tables, entries);
        return entries.tournament;
    });
}
