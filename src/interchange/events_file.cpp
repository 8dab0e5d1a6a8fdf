/*
 * Turns events into caret-separated lines and such lines back into events. Both directions share
 * one field order: name, singles or doubles, sex, player type, fee. On import each line goes
 * through import_lines to add_event, which checks it and stores it at once, or hands back the
 * first fault it finds.
 */
#include "interchange/events_file.h"

#include "core/caret_records.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "events/event_rules.h"

namespace {

const ImportFormat format{"vm3", '^', 5, "expecting 5 ^, got %1 ^"};

struct Choice {
    int field;
    QStringList values;
    const char *missing, *wrong;
};

QString fault_of_name(const QString &name)
{
    if (name.isEmpty())
        return "event name needed";
    if (name.size() > 50)
        return "event name must be <= 50 characters in length";
    return fault_of(check_chars(CharClass::SystemDisallowEventName, name));
}

std::optional<LineFault> fault_of_choices(const QStringList &values)
{
    static const Choice choices[] = {
        {2,
         {"singles", "doubles"},
         "no value for singles/doubles",
         "must be either singles or doubles event"},
        {3,
         {"male", "female", "mixed", "neutral"},
         "no value for sex",
         "sex must be either male,female,mixed,neutral"},
        {4,
         {"p", "t", "e"},
         "no value for player type",
         "must be either p-players only,t-teams only,e-either"},
    };
    for (const Choice &choice : choices) {
        const QString &value = values[choice.field - 1];
        if (!choice.values.contains(value))
            return LineFault{value.isEmpty() ? choice.missing : choice.wrong, choice.field, value};
    }
    return {};
}

QString fault_of_fee(const QString &fee)
{
    return fee.size() > 10 ? " fee must be <=10 characters in length" : fault_of(check_double(fee));
}

// Values are checked and stored trimmed and in lower case, so "Doubles" counts as "doubles". The
// order of the checks decides which fault is logged: a line with a known name and a wrong sex is
// refused for its name. Each good line is inserted before the next is looked at, so a name
// repeated within the file meets the first one in the db.
std::optional<LineFault> add_event(Database &db, const QStringList &fields)
{
    QStringList values;
    for (const QString &field : fields)
        values << lower_case(trim_blanks(field));
    const Event event{.eventname = single_blanks(values[0]),
                      .singdobs = values[1],
                      .sex = values[2],
                      .pte = values[3],
                      .fee = fee_of_text(values[4])};

    if (const QString fault = fault_of_name(event.eventname); !fault.isEmpty())
        return LineFault{fault, 1, event.eventname};
    if (is_event_name_taken(db, event))
        return LineFault{fields[0] + ": already in db"};
    if (const auto fault = fault_of_choices(values))
        return fault;
    if (const QString fault = fault_of_fee(values[4]); !fault.isEmpty())
        return LineFault{fault, 5, values[4]};
    // This fault lies between fields rather than in one, so it is logged as field 0 with "n/a" for
    // its text.
    if (const QString conflict = kind_conflict(event); !conflict.isEmpty())
        return LineFault{conflict, 0, "n/a"};
    insert_event(db, event, 0);
    return {};
}

QString event_line(const Event &event)
{
    return caret_record({event.eventname, event.singdobs, event.sex, event.pte, number_text(event.fee)});
}

} // namespace

QStringList events_file(const Records &records, const ChosenEvents &chosen)
{
    QStringList lines;
    const auto add = [&](const Row &row) { lines << event_line(event_of_row(row)); };
    const QString events = "select * from " + records.table("events");
    // No choice means all events by eid, whereas an empty choice gives no lines at all. An eid
    // that isn't in the table adds nothing.
    if (!chosen)
        records.db.each(events + " order by eid", {}, add);
    else
        for (const qint64 eid : *chosen)
            records.db.each(events + " where eid=? limit 1", {eid}, add);
    return lines;
}

ImportResult import_events(Database &db, const ImportFile &file)
{
    // A refused line comes back as a value, not an exception, so it doesn't undo the lines stored
    // before it.
    return db.transaction([&] {
        return import_lines(file, format, [&](const QStringList &fields) { return add_event(db, fields); });
    });
}
