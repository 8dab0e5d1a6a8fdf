/*
 * Turns the text of an entries file into rows of players, events, single entries and doubles
 * requests. Both public functions split the text first, then empty the tables, store the records
 * and complete the entries inside one transaction run by `is_taken`. `load_entries` does this to
 * the program's tournament database, `read_entries_to_browse` to whichever tables its `Records`
 * names. Storing picks the table by the mark of a record; the copies of player and event data are
 * filled in afterwards by SQL updates, which need all rows to be there.
 */
#include "online/entries.h"

#include "core/clear_data.h"
#include "core/names.h"
#include "core/text.h"
#include "interchange/entries_layout.h"
#include "online/entries_text.h"
#include "platform/refused_value.h"

#include <QMap>

namespace {

// By column. All are bound as texts: columns for numbers take only what is one.
using Texts = QMap<QString, QString>;

// Some fields more than the layout has are passed over; with still more it is another kind of record.
constexpr qsizetype most_event_fields = 8, most_player_fields = 30;

// Pairs fields with columns by position. A record shorter than the layout gives empty texts for
// the columns left over, and surplus fields are not looked at.
Texts texts_of(const EntriesText::Record &record, const RecordLayout &layout)
{
    Texts texts;
    for (qsizetype i = 0; i < layout.columns.size(); ++i)
        texts[layout.columns[i]] = record.fields.value(i);
    return texts;
}

// The exception leaves the transaction and is caught in `is_taken`, so one overlong record refuses
// the whole text, not just itself.
void require_at_most(qsizetype most, const EntriesText::Record &record)
{
    if (record.fields.size() > most)
        throw RefusedValue("too many fields in a record");
}

QString full_name(const QString &fname, const QString &sname)
{
    return trim_blanks(fname + " " + sname);
}

// Numbers single entries and doubles requests separately, both from 1. One object must therefore
// serve a whole load: a second one on the same tables would hand out the same numbers again.
class Storing {
public:
    explicit Storing(const Records &tables) : tables_(tables) {}

    // A record with neither the event's nor the player's mark is stored as an entry; there is no
    // check of a third mark here.
    void store(const EntriesText::Record &record)
    {
        if (record.mark == event_record.mark)
            add_event(record);
        else if (record.mark == player_record.mark)
            add_player(record);
        else
            add_entry(texts_of(record, entry_record));
    }

private:
    void add_event(const EntriesText::Record &record)
    {
        require_at_most(most_event_fields, record);
        Texts event = texts_of(record, event_record);
        event["sex"] = event_sex_of_letter(event["sex"]);
        insert("events", event);
    }

    void add_player(const EntriesText::Record &record)
    {
        require_at_most(most_player_fields, record);
        Texts player = texts_of(record, player_record);
        // Just the exact letters "m" and "f" are translated. Other values, an empty one included,
        // go into the table as they came.
        if (player["sex"] == "m" || player["sex"] == "f")
            player["sex"] = event_sex_of_letter(player["sex"]);
        player["player"] = full_name(player["fname"], player["sname"]);
        player["address"] = player["address1"] + " " + player["address2"];
        player["country"] = lower_case(player["country"]);
        // The flag is taken from the raw restrictions, before the loop below wraps that text: "0"
        // if there are none, else "1".
        player["ar"] = player["availabilityrestrictions"].isEmpty() ? "0" : "1";
        player["downloaded"] = "1";
        for (const char *column : {"availabilityrestrictions", "results", "tsd", "message"})
            player[column] = wrap_text(player[column]);
        insert("players", player);
    }

    // Whoever names a partner asks for doubles.
    void add_entry(const Texts &entry)
    {
        // The partner's first name alone decides. If it is blank, a short singles row is written
        // and the partner's other fields are dropped.
        if (is_blank(entry["partnerfname"])) {
            insert("evententries", {{"ent_idx", QString::number(next_entry_++)},
                                    {"eid", entry["eid"]},
                                    {"pid", entry["pid"]},
                                    {"sd", "singles"}});
            return;
        }
        // Starts from a copy of all entry columns, so eid, pid and the partner's fields reach the
        // table along with the ones set here.
        Texts request = entry;
        request["rdidx"] = QString::number(next_request_++);
        request["partnername"] = full_name(entry["partnerfname"], entry["partnersname"]);
        request["p2sex"] = lower_case(entry["p2sex"]);
        insert("rawdoublesentries", request);
    }

    void insert(const char *table, const Texts &texts)
    {
        // The map yields its columns sorted by name, not in the order of the layout, so the insert
        // has to go by column name and not by position.
        Fields fields;
        for (auto text = texts.begin(); text != texts.end(); ++text)
            fields.push_back({text.key(), text.value()});
        tables_.db.insert(tables_.table(table), fields);
    }

    // Held by reference: the tables must outlive this object.
    const Records &tables_;
    int next_entry_ = 1, next_request_ = 1;
};

// Entries carry copies of what is known of their player and event.
void complete_entries(const Records &tables)
{
    // Names are resolved through `tables`, so the same statements serve the tournament and the
    // browsed entries.
    const QString players = tables.table("players"), events = tables.table("events"),
                  entries = tables.table("evententries"), requests = tables.table("rawdoublesentries");
    Database &db = tables.db;
    // The rows are matched by pid; an entry whose player is not in the table is left unchanged.
    // The column ar becomes a dot for a player with restrictions and stays empty for one without.
    db.run("update " + entries +
           " set player=p.player, playerfname=p.fname, playersname=p.sname, rating=p.rating,"
           " ranking=p.ranking, country=p.country, psex=p.sex,"
           " ar=case trim(p.availabilityrestrictions) when '' then '' else '.' end from " +
           players + " p where p.pid=" + entries + ".pid");
    db.run("update " + entries + " set en=e.eventname, eventfee=e.fee from " + events +
           " e where e.eid=" + entries + ".eid");
    db.run("update " + requests +
           " set player=p.player, playerfname=p.fname, playersname=p.sname, p1sex=p.sex from " + players +
           " p where p.pid=" + requests + ".pid");
    // Brings in esex, which the last update reads together with p1sex from the one before, so
    // these three must keep their order. In a mixed event a female player gets a 'male' partner;
    // in a 'male' event the partner is 'male' whatever p2sex held. Requests with the partner name
    // 'preq preq' keep theirs.
    db.run("update " + requests + " set en=e.eventname, esex=e.sex from " + events +
           " e where e.eid=" + requests + ".eid");

    // A partner's sex follows from the event, whatever was typed.
    db.run("update " + requests +
           " set p2sex=case when esex in ('male', 'female') then esex"
           " when esex='mixed' and p1sex='female' then 'male'"
           " when esex='mixed' and p1sex='male' then 'female' else p2sex end"
           " where partnername<>'preq preq'");
}

// Completing waits until the last record is stored, so it does not matter whether an entry stands
// before or after its player and event in the text.
void store_entries(const Records &tables, const EntriesText &entries)
{
    Storing storing(tables);
    for (const EntriesText::Record &record : entries.records)
        storing.store(record);
    complete_entries(tables);
}

// Runs the steps as one change. False: a record was refused, and all is as it was.
template <class Steps>
bool is_taken(Database &db, Steps steps)
{
    // Just `RefusedValue` becomes false. Other exceptions, such as those of a failing database,
    // pass on to the caller.
    try {
        db.transaction(steps);
        return true;
    } catch (const RefusedValue &) {
        return false;
    }
}

} // namespace

bool load_entries(Program &program, const QString &text)
{
    const EntriesText entries = split_entries(text);
    // Checked before the transaction starts, so a text that is not whole does not even begin to
    // clear the tournament.
    if (!entries.is_whole())
        return false;
    Database &db = program.db;
    return is_taken(db, [&] {
        // Clearing belongs to the same transaction as storing. If a later record is refused, the
        // old players, events and entries come back with it.
        clear_tournament_data(db, {.players = true, .events = true, .entries = true, .details = true});
        store_entries(db, entries);
        if (program.config.on("vm5_load_pull_tname"))
            db.run("update tournament set tournament=?", {trim_blanks(entries.tournament)});
    });
}

std::optional<QString> read_entries_to_browse(const Records &tables, const QString &text)
{
    const EntriesText entries = split_entries(text);
    const bool taken = is_taken(tables.db, [&] {
        for (const char *table : {"events", "players", "evententries", "rawdoublesentries"})
            tables.db.run("delete from " + tables.table(table));
        store_entries(tables, entries);
    });
    // An empty tournament name still means success; a refusal is told by the missing value, so
    // callers must test the optional and not the text.
    return taken ? std::optional(entries.tournament) : std::nullopt;
}
