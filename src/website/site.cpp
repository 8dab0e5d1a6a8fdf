/*
 * Picks the chosen events that can be shown and writes the site's files.
 */
#include "website/site.h"

#include "platform/text_files.h"

std::vector<Event> chosen_draws(const SiteContent &content)
{
    std::vector<Event> events;
    // An event that can't be read any more, or whose draw is no longer done, is passed over.
    for (const qint64 eid : content.events)
        if (const std::optional<Event> event = read_event(content.db, eid); event && event->drawdone)
            events.push_back(*event);
    return events;
}

void Site::write(const QString &file, const QStringList &lines) const
{
    // The listener is told only after a successful write.
    if (!listbox_to_file(lines, folder_ + file))
        throw FileError("cannot write " + file);
    note(file);
}
