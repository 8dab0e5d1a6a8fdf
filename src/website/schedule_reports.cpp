/*
 * Builds the schedule of one day as text: a heading, the matches in groups, and the totals. The
 * query sorts by the keys that belong to the chosen order, and ScheduleGroups takes the matches
 * one by one as they arrive. line_of starts from the general schedule texts and replaces number,
 * sides and score by what the website's options want.
 */
#include "core/courts.h"
#include "core/match_states.h"
#include "core/text.h"
#include "documents/schedule_groups.h"
#include "draw/match_rows.h"
#include "website/reports.h"

namespace {

QString side_behind_seeding(const Row &match, Half half, const ShownDetails &shown)
{
    // The seeding is put in front here, so detailed_side is asked for the countries only.
    const QString seeding = match.text(half == Half::Top ? "mtseeding" : "mbseeding");
    return (shown.seeding ? in_brackets(seeding) : "") +
           detailed_side(match, half, {.countries = shown.countries});
}

QString line_of(const Row &match, ScheduleOrder order, const Words &words, const ShownDetails &shown)
{
    ScheduleTexts texts = schedule_texts(match, words, {});
    texts.number = match.text("matchnumber_live");
    texts.sides = side_behind_seeding(match, Half::Top, shown) + " vs " +
                  side_behind_seeding(match, Half::Bottom, shown);
    // Only an unfinished match shows a score, as what it has to go on from; for a live one the
    // field is emptied.
    texts.score = match.text("match_state") == match_unfinished
                      ? "(to finish) " + score_text(match, {.short_score = shown.short_score})
                      : "";
    return schedule_line(texts, order, words);
}

} // namespace

QStringList schedule_report(const SiteContent &content, ScheduleOrder order, const QString &day)
{
    // std::tie makes references, so neither the database nor the words are copied.
    const auto &[db, words] = std::tie(content.db, content.words);
    Document lines;
    // The enum's value serves as an index, so schedule_orders has to list its names in the order
    // of ScheduleOrder.
    add_texts(lines, {tournament_title(db),
                      "schedule (" + schedule_orders(words)[static_cast<int>(order)] + ") for " + day, ""});

    ScheduleGroups groups(db, words, order);
    // The sort keys and the groups must be given the same order, or matches of one group would not
    // arrive together. The values below follow the question marks: day, two states, two
    // clipboards.
    db.each(matches_where + "scheduledate=? and match_state in (?, ?) and cid not in (0, ?, ?) order by " +
                ScheduleGroups::sort_keys(order, "matchnumber_live"),
            {day, match_live, match_unfinished, cid_clipboard, cid_day_clipboard}, [&](const Row &match) {
                groups.add(lines, match, line_of(match, order, words, content.options.in_schedules.shown));
            });
    // The totals are asked for only now, when every match has been added.
    add_texts(lines, {"", groups.totals(), "", created_text()});
    return texts_of(lines);
}
