/*
 * Reads, checks, stores and deletes events, and keeps the copies of their data in other tables in
 * step. The central rule is that an event's kind (singles or doubles, sex, type) is fixed once it
 * is drawn or has entries; save_event() enforces it through is_kind_fixed(). Drawn events are also
 * exempt from deletion, and event_losses() leaves them out in the same way, so its counts match
 * what delete_events() removes. Inserting, saving and deleting each run in one transaction.
 */
#include "events/event_rules.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"

// Reads all nine columns, so the query behind the row has to select them; the callers here use
// "select *".
Event event_of_row(const Row &row)
{
    Event event;
    event.eid = row.number("eid");
    event.eventname = row.text("eventname");
    event.singdobs = row.text("singdobs");
    event.sex = row.text("sex");
    event.pte = row.text("pte");
    event.fee = row.real("fee");
    event.drawtype = row.text("drawtype");
    event.pts = static_cast<int>(row.number("pts"));
    event.drawdone = row.flag("drawdone");
    return event;
}

std::optional<Event> read_event(Database &db, qint64 eid)
{
    return db.row("select * from events where eid=?", {eid}, event_of_row);
}

// For callers that cannot go on without the event, such as save_event() when it was deleted after
// the form had shown it.
Event require_event(Database &db, qint64 eid)
{
    if (const std::optional<Event> event = read_event(db, eid))
        return *event;
    throw DatabaseError("event not found,stale data");
}

qint64 count_events(Database &db)
{
    return db.number("select count(*) from events");
}

std::vector<Line> drawn_events(Database &db)
{
    return db.rows("select eid, eventname from events where drawdone<>0 order by eid", {},
                   [](const Row &event) {
                       const qint64 eid = event.number("eid");
                       return Line{event_list_line(eid, event.text("eventname")), eid};
                   });
}

// Requests for doubles are kept in a table of their own, so an event can have no row in
// `evententries` and still count as entered.
bool has_entries(Database &db, qint64 eid)
{
    return db.exists("select 1 from evententries where eid=?", {eid}) ||
           db.exists("select 1 from rawdoublesentries where eid=?", {eid});
}

bool is_kind_fixed(Database &db, const Event &event)
{
    return event.drawdone || has_entries(db, event.eid);
}

// Only the first conflict is returned. Type "e" lets both players and teams enter, which is
// allowed for singles.
QString kind_conflict(const Event &event)
{
    if (event.singdobs == "singles" && event.sex == "mixed")
        return "a mixed event cannot be a singles event";
    if (event.singdobs == "doubles" && event.pte == "e")
        return "a doubles event must be players only,teams only but not a mixture of players and teams";
    return {};
}

// The name is compared in the form in which it would be stored, with single blanks, and under the
// `vmtext` collation. The event's own row is left out by its `eid`; a new event has 0 there.
bool is_event_name_taken(Database &db, const Event &event)
{
    return db.exists("select 1 from events where trim(eventname)=trim(?) collate vmtext and eid<>?",
                     {single_blanks(event.eventname), event.eid});
}

// Compares words in the name with the event's kind and gives one line for each word found. A male
// event "Womens Open" with `eid` 0 gives two, for "women" and "womens", the first being "womens
// open,event is male event but contains word 'women'". The checks on sex and on singles or doubles
// are independent, so both can add lines.
QStringList check_event_names(qint64 eid, const QString &name, const QString &sex, const QString &singdobs)
{
    const QString event = lower_case(name);
    const QString event_sex = lower_case(sex);
    const QString type = lower_case(singdobs);
    // The short ones are parts of "women" and "female", so they count only between blanks.
    const QStringList female_words{"female", "women", "woman", "womens", "ladies"};
    const QStringList male_words{" male ", " men ", " man ", " mens "};

    QStringList lines;
    const auto check = [&](const QString &kind, const QStringList &words) {
        for (const QString &word : words)
            if (event.contains(word))
                lines += QString("%1%2,event is %3 event but contains word '%4'")
                             .arg(eid > 0 ? in_brackets(QString::number(eid)) : "", event, kind,
                                  trim_blanks(word));
    };
    // The name is in lower case by now, so the words in the lists must be too.
    if (event_sex == "male")
        check("male", female_words);
    if (event_sex == "female")
        check("female", male_words);
    if (type == "singles")
        check("singles", {"doubles", "mixed"});
    if (type == "doubles")
        check("doubles", {"singles"});
    if (event_sex == "mixed")
        check("mixed", {"singles"});
    if (event_sex == "neutral")
        check("neutral", female_words + male_words);
    return lines;
}

QStringList check_all_event_names(Database &db)
{
    QStringList lines;
    db.each("select * from events order by eid", {}, [&](const Row &row) {
        const Event event = event_of_row(row);
        lines += check_event_names(event.eid, event.eventname, event.sex, event.singdobs);
    });
    return lines;
}

double fee_of_text(const QString &text)
{
    return round3(trim_blanks(text).toDouble());
}

// A default draw type of 1 to 3 makes a round robin with that number as `pts`: 2 gives "rr" and 2.
// Any other value, such as 0 or 4, gives "ko" and 0. The returned event has its new `eid` and the
// name as stored.
Event insert_event(Database &db, Event event, qint64 default_draw_type)
{
    const bool round_robin = default_draw_type >= 1 && default_draw_type <= 3;
    event.eventname = single_blanks(event.eventname);
    event.drawtype = round_robin ? "rr" : "ko";
    event.pts = round_robin ? static_cast<int>(default_draw_type) : 0;
    db.transaction([&] {
        // The id is chosen and used in the same transaction, so that no other insert can take it
        // in between.
        event.eid = db.next_id("events", "eid");
        db.run("insert into events (eid, eventname, singdobs, sex, pte, fee, drawtype, pts)"
               " values (?, ?, ?, ?, ?, ?, ?, ?)",
               {event.eid, event.eventname, event.singdobs, event.sex, event.pte, event.fee, event.drawtype,
                event.pts});
    });
    return event;
}

// Writes the changed fields and reports which ones really changed. The stored event is read inside
// the transaction, so the comparison is with the current row and not with what the form once
// showed.
EventChanges save_event(Database &db, const Event &changed)
{
    return db.transaction([&] {
        const Event stored = require_event(db, changed.eid);
        const QString name = single_blanks(changed.eventname);
        const bool other_kind =
            changed.singdobs != stored.singdobs || changed.sex != stored.sex || changed.pte != stored.pte;
        // A different kind is dropped without an error if the event is fixed by now, for instance
        // because entries arrived while it was being edited; name and fee are still saved and
        // `kind` comes back false. Fees are compared as text, so a difference too small to be
        // shown does not count.
        const EventChanges changes{.name = name != stored.eventname,
                                   .kind = other_kind && !is_kind_fixed(db, stored),
                                   .fee = number_text(changed.fee) != number_text(stored.fee)};
        db.run("update events set eventname=?, fee=? where eid=?", {name, changed.fee, changed.eid});
        if (changes.kind)
            db.run("update events set singdobs=?, sex=?, pte=? where eid=?",
                   {changed.singdobs, changed.sex, changed.pte, changed.eid});
        // The name is stored again with each entry, doubles request and match; without these
        // updates they would go on showing the old one.
        if (changes.name)
            for (const char *copy :
                 {"update evententries set en=? where eid=?", "update rawdoublesentries set en=? where eid=?",
                  "update schedule set eventname=? where eid=?"})
                db.run(copy, {name, changed.eid});
        // This overwrites the fee in every entry of the event, so it runs only when the fee has
        // changed.
        if (changes.fee)
            db.run("update evententries set eventfee=? where eid=?", {changed.fee, changed.eid});
        return changes;
    });
}

// Counts what deleting these events would take along. Seeds are entries too and are counted in
// both figures: 8 entries with 2 seeded give 8 entries and 2 seeds.
Losses event_losses(Database &db, const std::vector<qint64> &eids)
{
    qint64 entries = 0, requests = 0, seeds = 0;
    for (const qint64 eid : eids) {
        if (db.exists("select 1 from events where eid=? and drawdone<>0", {eid}))
            continue;
        entries += db.number("select count(*) from evententries where eid=?", {eid});
        requests += db.number("select count(*) from rawdoublesentries where eid=?", {eid});
        seeds += db.number("select count(*) from evententries where eid=? and seeding<>0", {eid});
    }
    return Losses().add(entries, "entry", "entries").add(requests, "doubles request").add(seeds, "seed");
}

// Deletes the events that are not drawn and returns the drawn ones, which stay. For 4, 5 and 6
// with 5 drawn, `progress` receives 1, 2 and 3, and the result holds 5.
std::vector<qint64> delete_events(Database &db, const std::vector<qint64> &eids,
                                  const std::function<void(int)> &progress)
{
    return db.transaction([&] {
        std::vector<qint64> drawn;
        int processed = 0;
        for (const qint64 eid : eids) {
            progress(++processed);
            // Asked of the database for each event here, as a draw may have been made since the
            // caller chose it.
            if (db.exists("select 1 from events where eid=? and drawdone<>0", {eid})) {
                drawn.push_back(eid);
                continue;
            }
            // These tables all hold rows by `eid`, and leaving one out would keep rows of an event
            // that is gone. A table name cannot be a bound value, so it is pasted in from this
            // fixed list.
            for (const char *table :
                 {"events", "evententries", "rawdoublesentries", "schedule", "force_draw"})
                db.run(QString("delete from %1 where eid=?").arg(table), {eid});
        }
        return drawn;
    });
}
