/*
 * Supplies the pieces that the documents have in common: plain text lines, titles, counts,
 * timestamps, court headings and the condition that picks the matches of some days. Text lines get
 * the id 0, which marks them as having no match.
 */
#include "documents/document.h"

#include "core/courts.h"
#include "core/dates.h"
#include "platform/clock.h"

void add_texts(Document &document, const QStringList &texts)
{
    for (const QString &text : texts)
        document.push_back({text, 0});
}

QStringList texts_of(const Document &document)
{
    QStringList texts;
    for (const Line &line : document)
        texts << line.text;
    return texts;
}

QString tournament_title(Database &db)
{
    return db.text("select tournament from tournament where idx=1");
}

QString counted(int matches, const Words &words)
{
    return QString::number(matches) + " " + (matches == 1 ? words.match : words.matches);
}

QString created_text()
{
    return "created @ " + document_timestamp(now());
}

Conditions on_days(const QStringList &days)
{
    // The days are first joined with "or" and then added as a single condition. A caller can so
    // add more conditions that hold for all of the days. The values stay in the order of the days,
    // one for each question mark.
    Conditions each_day, any_day;
    for (const QString &day : days)
        each_day.add("scheduledate=?", {day});
    any_day.add(each_day.any(), each_day.values);
    return any_day;
}

QString court_heading(Database &db, const QString &day, qint64 cid, const Words &words)
{
    const auto court = db.row("select starttime, courtname from scheduledays_courts where sdate=? and cid=?",
                              {day, cid}, [](const Row &row) {
                                  return CourtOfDay{row.text("starttime"), row.text("courtname")};
                              });
    return words.court + "=" + cid_tag_text(cid) + court_details(court, words);
}
