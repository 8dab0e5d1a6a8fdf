#include "events/event_filter.h"

#include "core/names.h"
#include "core/text.h"

namespace {

struct Setting {
    const char *label;
    QString EventFilter::*choice;
};

constexpr Setting settings[] = {
    {"singles/doubles", &EventFilter::singdobs}, {"event sex", &EventFilter::sex},
    {"event type", &EventFilter::type},          {"draw done", &EventFilter::draw},
    {"has entries", &EventFilter::entries},      {"order by", &EventFilter::order},
};

struct Query {
    QStringList conditions;
    Values values;

    void add_choice(const QString &column, const QString &choice, const QString &stored)
    {
        if (choice == "*")
            return;
        conditions << column + "=?";
        values.push_back(stored);
    }
};

void add_kind_and_draw(Query &query, const EventFilter &filter)
{
    if (filter.singdobs.isEmpty() && filter.sex.isEmpty() && filter.type.isEmpty())
        return;
    query.add_choice("singdobs", filter.singdobs, filter.singdobs);
    query.add_choice("sex", filter.sex, filter.sex);
    query.add_choice("pte", filter.type, filter.type.left(1));
    if (filter.draw == "draw done")
        query.conditions << "drawdone<>0";
    if (filter.draw == "draw not done")
        query.conditions << "drawdone=0";
}

void add_entries(Query &query, const EventFilter &filter)
{
    if (filter.entries == "*")
        return;
    query.conditions << QString(filter.entries == "has entries" ? "" : "not ") +
                            "(exists (select 1 from evententries e where e.eid=events.eid)"
                            " or exists (select 1 from rawdoublesentries r where r.eid=events.eid))";
}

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
    Query query;
    add_kind_and_draw(query, filter);
    add_entries(query, filter);
    const QString where = query.conditions.isEmpty() ? QString() : " where " + query.conditions.join(" and ");
    return db.rows("select eid, eventname, drawdone from events" + where + " order by " +
                       order_columns(filter.order),
                   query.values, [mark](const Row &row) {
                       const qint64 eid = row.number("eid");
                       const bool marked = mark == DrawnMark::Shown && row.flag("drawdone");
                       return Line{event_list_line(eid, row.text("eventname"), marked), eid};
                   });
}
