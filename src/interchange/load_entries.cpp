#include "interchange/load_entries.h"

#include "core/clear_data.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "interchange/entries_layout.h"
#include "interchange/namesakes.h"
#include "interchange/split_entries.h"
#include "platform/refused_value.h"

#include <QMap>
#include <cmath>

namespace {

// By column. All are bound as texts: columns for numbers take only what is one.
using Texts = QMap<QString, QString>;

// Some fields more than the layout has are passed over; with still more it is another kind of record.
constexpr qsizetype most_event_fields = 8, most_player_fields = 30;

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
        throw RefusedValue("too many fields in a record");
}

class Storing {
public:
    explicit Storing(const Records &tables)
        : tables_(tables),
          player_and_event_(" from (select 1) left join " + tables.table("players") +
                            " p on p.pid=?2 left join " + tables.table("events") + " e on e.eid=?1 limit 1")
    {
    }

    void add_event(const EntriesText::Record &record)
    {
        require_at_most(most_event_fields, record);
        Texts event = texts_of(record, event_record);
        event["sex"] = event_sex_of_letter(event["sex"]);
        if (const double fee = event["fee"].toDouble(); !std::isfinite(round3(fee)) || fee < 0)
            throw RefusedValue("an event's fee is no amount");
        insert("events", event);
    }

    void add_player(const EntriesText::Record &record)
    {
        require_at_most(most_player_fields, record);
        Texts player = texts_of(record, player_record);
        clean_names(player, {"fname", "sname"});
        player["sex"] = sex_of_person(player["sex"]);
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
        Texts entry = texts_of(record, entry_record);
        clean_names(entry, {"partnerfname", "partnersname"});
        if (is_blank(entry["partnerfname"]))
            add_singles(entry);
        else
            add_request(entry);
    }

private:
    // In the tournament names have no blanks at their ends, and a "/" marks a pair. Entries that are only
    // browsed keep it: the online service knows the players by what they typed.
    void clean_names(Texts &texts, const QStringList &columns) const
    {
        if (tables_.is_tournament())
            for (const QString &column : columns)
                texts[column] = trim_blanks(texts[column]).replace('/', '-');
    }

    void add_singles(const Texts &entry)
    {
        tables_.db.run(
            "insert into " + tables_.table("evententries") +
                " (eid, pid, ent_idx, sd, player, playerfname, playersname, rating, ranking, country,"
                " psex, ar, en, eventfee)"
                " select ?1, ?2, ?3, 'singles', p.player, p.fname, p.sname, p.rating, p.ranking,"
                " p.country, p.sex, iif(trim(p.availabilityrestrictions)<>'', '.', ''),"
                " e.eventname, e.fee" +
                player_and_event_,
            {entry["eid"], entry["pid"], next_entry_++});
    }

    // A partner's sex follows from the event, whatever was typed.
    void add_request(const Texts &entry)
    {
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

    void insert(const char *table, const Texts &texts)
    {
        Fields fields;
        for (auto text = texts.begin(); text != texts.end(); ++text)
            fields.push_back({text.key(), text.value()});
        tables_.db.insert(tables_.table(table), fields);
    }

    const Records &tables_;
    const QString player_and_event_;
    int next_entry_ = 1, next_request_ = 1;
};

void store_entries(const Records &tables, const EntriesText &entries)
{
    Storing storing(tables);
    for (const EntriesText::Record &record : entries.records) {
        if (record.mark == event_record.mark)
            storing.add_event(record);
        else if (record.mark == player_record.mark)
            storing.add_player(record);
    }
    // A file may name players and events behind their entries.
    for (const EntriesText::Record &record : entries.records)
        if (record.mark == entry_record.mark)
            storing.add_entry(record);
}

// The file lacks the player, or the player's name. Answers how many.
int delete_nameless_entries(Database &db)
{
    return static_cast<int>(db.run("delete from evententries where trim(player)=''") +
                            db.run("delete from rawdoublesentries where trim(player)=''"));
}

// Runs the steps as one change. False: a record was refused, and all is as it was.
template <class Steps>
bool is_taken(Database &db, Steps steps)
{
    try {
        db.transaction(steps);
        return true;
    } catch (const RefusedValue &) {
        return false;
    }
}

} // namespace

std::optional<LoadedEntries> load_entries(Program &program, const QString &text)
{
    const EntriesText entries = split_entries(text);
    if (!entries.is_whole())
        return {};
    Database &db = program.db;
    LoadedEntries loaded;
    const bool taken = is_taken(db, [&] {
        clear_tournament_data(db, {.players = true, .events = true, .entries = true, .details = true});
        store_entries(db, entries);
        loaded.left_out = delete_nameless_entries(db);
        loaded.numbered = number_namesakes(db);
        if (program.config.on("vm5_load_pull_tname"))
            db.run("update tournament set tournament=?", {trim_blanks(entries.tournament)});
    });
    return taken ? std::optional(loaded) : std::nullopt;
}

std::optional<QString> read_entries_to_browse(const Records &tables, const QString &text)
{
    const EntriesText entries = split_entries(text);
    const bool taken = is_taken(tables.db, [&] {
        for (const char *table : {"events", "players", "evententries", "rawdoublesentries"})
            tables.db.run("delete from " + tables.table(table));
        store_entries(tables, entries);
    });
    return taken ? std::optional(entries.tournament) : std::nullopt;
}
