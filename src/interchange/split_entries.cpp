#include "interchange/split_entries.h"

#include "core/text.h"
#include "interchange/entries_layout.h"

#include <algorithm>

namespace {

const RecordLayout *const layouts[] = {&entry_record, &event_record, &player_record};

bool is_of_service(const QString &field)
{
    return field == QLatin1String(service_marker) || field == QLatin1String("no_error");
}

bool is_record_mark(const QString &field)
{
    return std::any_of(std::begin(layouts), std::end(layouts),
                       [&](const RecordLayout *layout) { return field == layout->mark; });
}

// Every field is there, and the mark behind the last one. The ids tell a record from the first fields of a
// longer one that holds such a mark as a value.
bool is_whole(const QStringList &fields, qsizetype start, const RecordLayout &layout)
{
    const qsizetype count = layout.columns.size();
    if (start + count >= fields.size() || fields[start + count] != layout.mark)
        return false;
    for (qsizetype i = 0; i < count; ++i)
        if (is_id_column(layout.columns[i]) && !is_id(fields[start + i]))
            return false;
    return true;
}

// Of the record that begins at `start`; behind the last field: none closes it. Where the record is whole,
// what reads like a mark within it is a value. The header and the service's own words come before all
// records.
qsizetype closing_mark(const QStringList &fields, qsizetype start, bool is_header_due)
{
    if (is_header_due && is_of_service(fields[start]))
        return start;
    if (is_header_due && fields.value(start + 1) == entries_header_mark)
        return start + 1;
    for (const RecordLayout *layout : layouts)
        if (is_whole(fields, start, *layout))
            return start + layout->columns.size();
    const auto is_mark = [&](const QString &field) {
        return is_record_mark(field) ||
               (is_header_due && (field == entries_header_mark || is_of_service(field)));
    };
    return std::find_if(fields.begin() + start, fields.end(), is_mark) - fields.begin();
}

bool is_short(const EntriesText::Record &record)
{
    return std::any_of(std::begin(layouts), std::end(layouts), [&](const RecordLayout *layout) {
        return record.mark == layout->mark && record.fields.size() < layout->columns.size();
    });
}

// A file that breaks off behind a value that reads like a mark seems to end in short records, while those of
// that kind before it are whole. Answers where they begin.
std::vector<EntriesText::Record>::iterator broken_end(std::vector<EntriesText::Record> &records)
{
    const auto first = std::find_if(records.begin(), records.end(), is_short);
    const bool is_broken =
        first != records.end() && std::all_of(first, records.end(), is_short) &&
        std::any_of(records.begin(), first, [&](const auto &whole) { return whole.mark == first->mark; });
    return is_broken ? first : records.end();
}

} // namespace

QString EntriesText::fault() const
{
    if (!has_header && records.empty())
        return "it is no entries file";
    return is_cut_off ? QString("it ends inside record %1").arg(number_of(records.size())) : QString();
}

EntriesText split_entries(const QString &text)
{
    QStringList fields = strip_crlf(text).split('^');
    const QString behind_last_field = fields.takeLast();

    EntriesText entries;
    qsizetype start = 0;
    while (start < fields.size()) {
        const bool is_header_due = !entries.has_header && entries.records.empty();
        const qsizetype mark = closing_mark(fields, start, is_header_due);
        if (mark == fields.size())
            break;
        const QStringList record = fields.mid(start, mark - start);
        if (is_record_mark(fields[mark])) {
            entries.records.push_back({fields[mark], record});
        } else if (fields[mark] == entries_header_mark) {
            entries.has_header = true;
            entries.tournament = record.join('^');
        }
        start = mark + 1;
    }
    const auto broken = broken_end(entries.records);
    entries.is_cut_off =
        start < fields.size() || !is_blank(behind_last_field) || broken != entries.records.end();
    entries.records.erase(broken, entries.records.end());
    return entries;
}
