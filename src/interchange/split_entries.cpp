#include "interchange/split_entries.h"

#include "core/text.h"
#include "interchange/entries_layout.h"

#include <utility>

EntriesText split_entries(const QString &text)
{
    const QStringList marks = {event_record.mark, player_record.mark, entry_record.mark};
    QStringList fields = strip_crlf(text).split('^');
    const QString behind_last_field = fields.takeLast();

    EntriesText entries;
    QStringList record;
    for (const QString &field : fields) {
        if (field == service_marker || field == "no_error") {
            record.clear();
        } else if (field == entries_header_mark) {
            entries.has_header = true;
            if (!record.isEmpty())
                entries.tournament = std::exchange(record, {}).join('^');
        } else if (marks.contains(field)) {
            entries.records.push_back({field, std::exchange(record, {})});
        } else {
            record.append(field);
        }
    }
    entries.is_cut_off = !record.isEmpty() || !is_blank(behind_last_field);
    return entries;
}
