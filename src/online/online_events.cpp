/*
 * Keeps a local list of the events that are online for the account and changes the service's own
 * list. The service is asked first in each case, and the local tables follow only when it has not
 * refused. Uploading goes through four stages: send the events as text, have the service process
 * it, read the list back, and record that entries are closed and without limits. Refusals travel
 * back in the `ServiceAnswer`, while an unreadable reply file is thrown as a `FileError`.
 */
#include "online/online_events.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "events/event_rules.h"
#include "interchange/entries_layout.h"
#include "online/text_upload.h"
#include "platform/files.h"
#include "platform/refused_value.h"
#include "platform/text_files.h"

#include <QFile>
#include <utility>

namespace {

// Removes the rows of the configured account only; those of other accounts in the same table stay.
void delete_stored_events(Program &program)
{
    program.init_db.run("delete from acct_onlineevents where custid=?", {program.config.text("app.custid")});
}

// Only events are marked here: what marks players or entries elsewhere can be an event's name.
std::vector<QStringList> events_in(const QString &reply)
{
    // Fields are gathered until the event mark, which ends a record and does not begin it. The
    // fields 3 and Open followed by the mark give one event {"3", "Open"}. A service marker or
    // "no_error" throws away what was gathered so far, and fields after the last mark are dropped.
    std::vector<QStringList> events;
    QStringList event;
    for (const QString &field : caret_fields(strip_crlf(reply))) {
        if (field == service_marker || field == "no_error")
            event.clear();
        else if (field == event_record.mark)
            events.push_back(std::exchange(event, {}));
        else
            event.append(field);
    }
    return events;
}

void store_events(Program &program, const std::vector<QStringList> &events)
{
    // Old rows go and new ones come in one transaction, so a refused value does not leave the
    // account with half a list. Fields after the second are not stored, and a missing name is
    // stored empty.
    program.init_db.transaction([&] {
        delete_stored_events(program);
        for (const QStringList &event : events)
            program.init_db.insert("acct_onlineevents", {{"custid", program.config.text("app.custid")},
                                                         {"eid", event.value(0)},
                                                         {"eventname", event.value(1)}});
    });
}

// The service does the same whenever its events are replaced.
void close_without_limits(Program &program)
{
    store_online_tournament(program, {{"maxevents", 0},
                                      {"scnti", "0"},
                                      {"dcnti", "0"},
                                      {"xcnti", "0"},
                                      {"xdcnti", "0"},
                                      {"entries_withdrawals", "closed^closed"}});
}

// "3,mens doubles,m,e,12,doubles,^"
QString upload_record(const Event &event)
{
    // The order of the fields is the format the service is sent; a comma parts them, which is why
    // `lost_in_event_names` looks at commas in the names.
    const QStringList fields = {QString::number(event.eid),     event_name_online(event.eventname),
                                letter_of_event_sex(event.sex), event.pte,
                                number_text(event.fee),         lower_case(event.singdobs)};
    return fields.join(',') + ",^";
}

QString events_as_text(Program &program, const Status &status)
{
    QString text;
    int count = 0;
    // The count starts at 1 and rises only when somebody listens; an empty `status` must not be
    // called.
    program.db.each("select * from events order by eid", {}, [&](const Row &row) {
        text += upload_record(event_of_row(row));
        if (status)
            status("preparing event " + QString::number(++count));
    });
    return text;
}

// What the service says of the text is a remark if it is about a limit, else it took no events.
ServiceAnswer process_upload(Program &program, const Status &status)
{
    if (status)
        status("server is processing request...");
    ServiceAnswer answer = ask_for_default_account(program, "uploadevents_parse_execute_text", {}, status);
    // Looked for in the full text, before it is shortened, so that a limit mentioned late in a
    // long answer is still recognised.
    const bool is_remark = answer.data.contains("event limit of");
    answer.data.truncate(longest_quote);
    // An empty answer leaves the refusal empty as well and so counts as success. Other text
    // without the remark becomes the refusal.
    if (answer.refusal.isEmpty() && !is_remark)
        answer.refusal = answer.data;
    return answer;
}

} // namespace

std::vector<Line> online_events(Program &program)
{
    // Reads the stored copy and does not ask the service. The eid serves as the id of the line.
    return program.init_db.rows("select * from acct_onlineevents where custid=? order by eid",
                                {program.config.text("app.custid")}, [](const Row &event) {
                                    const qint64 eid = event.number("eid");
                                    return Line{event_list_line(eid, event.text("eventname")), eid};
                                });
}

ServiceAnswer refresh_online_events(Program &program, const Status &status)
{
    const QString path = program.working_path + "raweventdata.txt";
    ServiceAnswer answer = fetch_for_default_account(program, "getrawevents", path, status);
    if (!answer.refusal.isEmpty())
        return answer;
    const std::optional<QString> reply = read_text(path);
    if (!reply)
        throw FileError("cannot read " + path);
    // Removed as soon as it is read, so the file does not stay behind when its content is refused
    // below.
    QFile::remove(path);
    try {
        store_events(program, events_in(*reply));
    } catch (const RefusedValue &) {
        // The transaction has been undone by then, so the list read earlier is still stored.
        answer.refusal = "an error occurred";
    }
    return answer;
}

ServiceAnswer upload_events(Program &program, const Status &status)
{
    // The status is used twice: while the text is prepared, then while it is sent. Nothing local
    // has changed if this stage or the next one is refused.
    const QString refusal =
        upload_text(program, "uploadevents_append_execute_text", {}, events_as_text(program, status), status);
    if (!refusal.isEmpty())
        return {refusal, {}};
    ServiceAnswer processed = process_upload(program, status);
    if (!processed.refusal.isEmpty())
        return processed;
    // Shows what the service really took, which can be fewer events than were sent if it remarked
    // on a limit. A refusal here returns before the limits and the state are reset locally.
    if (const ServiceAnswer read_back = refresh_online_events(program, status); !read_back.refusal.isEmpty())
        return read_back;
    close_without_limits(program);
    // Returns the answer of the processing stage and not of the reading, as its data carries the
    // remark.
    return processed;
}

QString lost_in_event_names(Database &db)
{
    return lost_characters(db.text("select group_concat(eventname, '') from events"), ",");
}

ServiceAnswer clear_online_events(Program &program, const Status &status)
{
    ServiceAnswer answer = ask_for_default_account(program, "clear_events", {}, status);
    if (answer.refusal.isEmpty())
        program.init_db.transaction([&] {
            // Both changes share a transaction, so the local list cannot be empty while the old
            // limits and state are still recorded.
            delete_stored_events(program);
            close_without_limits(program);
        });
    return answer;
}
