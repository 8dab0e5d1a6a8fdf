/*
 * Turns the text of an entries file into records and back. Both ways rely on the mark behind each
 * record, which tells its kind.
 */
#include "service/entries_file.h"

#include "core/text.h"
#include "platform/text_files.h"

#include <stdexcept>

namespace stand_in {

EntriesFile EntriesFile::read(const QString &path)
{
    const std::optional<QString> text = read_text(path);
    if (!text)
        throw std::runtime_error("cannot read " + path.toStdString());
    EntriesFile file;
    QStringList record;
    // Fields pile up until a mark comes: in "7^Open^'^" the mark files {7, Open} under events.
    // Fields behind the last mark are dropped.
    for (const QString &field : caret_fields(strip_crlf(*text))) {
        if (field == "%")
            file.tournament = record.join('^');
        else if (field == "'")
            file.events.push_back(record);
        else if (field == "/")
            file.players.push_back(record);
        else if (field == "\\")
            file.entries.push_back(record);
        else {
            record.append(field);
            continue;
        }
        record.clear();
    }
    return file;
}

QString EntriesFile::text() const
{
    // Records come out grouped by kind, whatever their order was when read.
    QString text = tournament + "^%^";
    const auto add = [&](const std::vector<QStringList> &records, const QString &mark) {
        for (const QStringList &record : records)
            text += record.join('^') + "^" + mark + "^";
    };
    add(events, "'");
    add(players, "/");
    add(entries, "\\");
    return text;
}

} // namespace stand_in
