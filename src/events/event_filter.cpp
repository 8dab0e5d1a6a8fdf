/*
 * Turns the stored filter text into a query for the list of events, and back into text or readable
 * lines. One table of labels and member pointers drives parsing, writing and display, so the three
 * agree on the order of the fields. filtered_events() parses the text, lets two helpers add their
 * conditions, and picks the order columns.
 */
#include "events/event_filter.h"

#include "core/names.h"
#include "core/text.h"

namespace {

struct Setting {
    const char *label;
    QString EventFilter::*choice;
};

// The order here is the order of the fields in stored texts: moving a row would make texts already
// stored read wrongly. A new setting belongs at the end.
constexpr Setting settings[] = {
    {"singles/doubles", &EventFilter::singdobs}, {"event sex", &EventFilter::sex},
    {"event type", &EventFilter::type},          {"draw done", &EventFilter::draw},
    {"has entries", &EventFilter::entries},      {"order by", &EventFilter::order},
};

// `stored` is what the column holds where that differs from the choice's text, as with the event
// type.
void add_choice(Conditions &conditions, const QString &column, const QString &choice, const QString &stored)
{
    if (choice != "*")
        conditions.add(column + "=?", {stored});
}

void add_kind_and_draw(Conditions &conditions, const EventFilter &filter)
{
    // An empty text leaves all three blank. Without this return it would ask for singdobs='' and
    // the like, instead of leaving the choice to add_entries().
    if (filter.singdobs.isEmpty() && filter.sex.isEmpty() && filter.type.isEmpty())
        return;
    add_choice(conditions, "singdobs", filter.singdobs, filter.singdobs);
    add_choice(conditions, "sex", filter.sex, filter.sex);
    // The column holds one letter: "players only" is looked up as "p".
    add_choice(conditions, "pte", filter.type, filter.type.left(1));
    if (filter.draw == "draw done")
        conditions.add("drawdone<>0");
    if (filter.draw == "draw not done")
        conditions.add("drawdone=0");
}

void add_entries(Conditions &conditions, const EventFilter &filter)
{
    if (filter.entries == "*")
        return;
    // Whatever is neither "*" nor "has entries" means without entries, the empty field too.
    // Doubles requests count as entries here.
    conditions.add(QString(filter.entries == "has entries" ? "" : "not ") +
                   "(exists (select 1 from evententries e where e.eid=events.eid)"
                   " or exists (select 1 from rawdoublesentries r where r.eid=events.eid))");
}

// `eid` comes last in each order, so that events with equal names or draw states keep a fixed
// sequence.
QString order_columns(const QString &order)
{
    if (order == "drawdone")
        return "drawdone desc, eid";
    return order == "event name" ? "eventname, eid" : "eid";
}

} // namespace

EventFilter parse_event_filter(const QString &text)
{
    const QStringList fields = caret_fields(text);
    EventFilter filter;
    // value() gives an empty string for a position past the end, so a short text leaves the later
    // fields empty.
    for (size_t at = 0; at < std::size(settings); ++at)
        filter.*settings[at].choice = fields.value(static_cast<int>(at));
    return filter;
}

QString event_filter_text(const EventFilter &filter)
{
    QString text;
    for (const Setting &setting : settings)
        text += filter.*setting.choice + "^";
    return text;
}

QStringList event_filter_lines(const QString &text)
{
    const EventFilter filter = parse_event_filter(text);
    QStringList lines;
    for (const Setting &setting : settings)
        lines << QString(setting.label) + ": " + filter.*setting.choice;
    return lines;
}

std::vector<Line> filtered_events(Database &db, const QString &text, DrawnMark mark)
{
    const EventFilter filter = parse_event_filter(text);
    Conditions conditions;
    add_kind_and_draw(conditions, filter);
    add_entries(conditions, filter);
    return db.rows("select eid, eventname, drawdone from events where " + conditions.all() + " order by " +
                       order_columns(filter.order),
                   conditions.values, [mark](const Row &row) {
                       const qint64 eid = row.number("eid");
                       const bool marked = mark == DrawnMark::Shown && row.flag("drawdone");
                       return Line{event_list_line(eid, row.text("eventname"), marked), eid};
                   });
}
