#include "interchange/split_entries.h"

#include "core/text.h"
#include "interchange/entries_layout.h"

#include <algorithm>

namespace {

const RecordLayout *const layouts[] = {&entry_record, &event_record, &player_record};

bool is_record_mark(const QString &field)
{
    return std::any_of(std::begin(layouts), std::end(layouts),
                       [&](const RecordLayout *layout) { return field == layout->mark; });
}

// By these fields, which can't hold just anything, a record is told from several shorter ones.
bool fits(const QString &field, const QString &column)
{
    if (column == "eid" || column == "pid")
        return is_id(field);
    if (column == "pval")
        return field.isEmpty() || field == "0" || field == "1";
    return column != "p2sex" || !is_id(field);
}

// Every field is there, and the mark behind the last one.
bool is_whole(const QStringList &fields, qsizetype start, const RecordLayout &layout)
{
    const qsizetype count = layout.columns.size();
    if (fields.value(start + count) != layout.mark)
        return false;
    for (qsizetype i = 0; i < count; ++i)
        if (!fits(fields[start + i], layout.columns[i]))
            return false;
    return true;
}

// The tournament's name is one field, whatever it reads like; older headers had none or several. No header:
// the place of another mark, or behind the last field.
qsizetype end_of_header(const QStringList &fields, qsizetype start)
{
    if (fields.value(start + 1) == entries_header_mark)
        return start + 1;
    const auto is_mark = [](const QString &field) {
        return field == entries_header_mark || is_record_mark(field);
    };
    return std::find_if(fields.begin() + start, fields.end(), is_mark) - fields.begin();
}

// Of the record that begins at `start`; behind the last field: none closes it. Where the record is whole,
// what reads like a mark within it is a value.
qsizetype closing_mark(const QStringList &fields, qsizetype start)
{
    for (const RecordLayout *layout : layouts)
        if (is_whole(fields, start, *layout))
            return start + layout->columns.size();
    return std::find_if(fields.begin() + start, fields.end(), is_record_mark) - fields.begin();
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
    return is_cut_off ? QString("it ends inside record %1").arg(next_number()) : QString();
}

EntriesText split_entries(const QString &text)
{
    QStringList fields = strip_crlf(text).split('^');
    const QString behind_last_field = fields.takeLast();

    EntriesText entries;
    qsizetype start = fields.value(1) == "no_error" ? 2 : 0; // behind the service's own words
    if (const qsizetype mark = end_of_header(fields, start); fields.value(mark) == entries_header_mark) {
        entries.has_header = true;
        entries.tournament = fields.mid(start, mark - start).join('^');
        start = mark + 1;
    }
    while (start < fields.size()) {
        const qsizetype mark = closing_mark(fields, start);
        if (mark == fields.size())
            break;
        entries.records.push_back({fields[mark], fields.mid(start, mark - start), entries.next_number()});
        start = mark + 1;
    }
    const auto broken = broken_end(entries.records);
    entries.is_cut_off =
        start < fields.size() || !is_blank(behind_last_field) || broken != entries.records.end();
    entries.records.erase(broken, entries.records.end());
    std::ranges::stable_partition(entries.records,
                                  [](const auto &record) { return record.mark != entry_record.mark; });
    return entries;
}
