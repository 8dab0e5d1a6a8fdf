/*
 * Finds the heading for each record of a list in one pass down, then fills blank lines in a second
 * pass up.
 */
#include "shell/text_lines.h"

#include "core/text.h"

static QStringList group_headings(const std::vector<Line> &lines)
{
    QStringList headings;
    QString heading;
    for (auto line = lines.begin(); line != lines.end(); ++line) {
        const bool is_record = line->id != 0, is_gap = !is_record && is_blank(line->text);
        const bool heads_records = line + 1 != lines.end() && (line + 1)->id != 0;
        if (!is_record && !is_gap)
            heading = heads_records ? line->text : QString();
        headings << (is_record ? heading : QString());
    }
    // Lines "A", record, blank, record have the headings "", A, "", A so far; going upwards, the
    // blank line takes A from the record below it.
    for (qsizetype line = headings.size() - 2; line >= 0; --line) // gaps between the records of a group
        if (lines[line].id == 0 && is_blank(lines[line].text))
            headings[line] = headings[line + 1];
    return headings;
}

TextLines::TextLines(const LineList &list)
    : texts(list.texts()), tab_stops(list.tab_stops()), group_headings(::group_headings(list.lines()))
{
}
