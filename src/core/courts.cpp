/*
 * Words the place, order number and time of a match. The tags of `cid_tag_text` are the base, and
 * the other functions differ in which places they write as a number, in brackets or after the word
 * for a court.
 */
#include "core/courts.h"

#include "core/text.h"

QString cid_tag_text(qint64 cid)
{
    switch (cid) {
    case cid_first_available:
        return "fa";
    case cid_clipboard:
        return "cb";
    case cid_to_be_confirmed:
        return "tbc";
    case cid_day_clipboard:
        return "dcb";
    default:
        return QString::number(cid);
    }
}

QString pseudo_court_tag(qint64 cid)
{
    // The clipboard alone differs from `cid_tag_text`: -2 gives "-2", but -1 gives "fa".
    return cid == cid_clipboard ? "-2" : cid_tag_text(cid);
}

QString cid_tag_in_brackets(qint64 cid)
{
    const bool is_open_place = cid == cid_first_available || cid == cid_to_be_confirmed;
    return is_open_place ? in_brackets(cid_tag_text(cid)) : QString::number(cid);
}

QString court_place_text(qint64 cid, const Words &words, bool lead)
{
    const QString tag = cid_tag_text(cid);
    // With "court" as the word, 3 gives "court3". A negative place gets neither the word nor the
    // leading blank.
    return cid < 0 ? tag : (lead ? " " : "") + words.court + tag;
}

qint64 match_order_value(const MatchPlace &match)
{
    if (match.cid == 0 || match.cid == cid_clipboard)
        return 0;
    // The sign tells the two numberings apart: live number 7 gives 7, without one match number 12
    // gives -12. 0 is left for matches without a place.
    return match.matchnumber_live != 0 ? match.matchnumber_live : -match.matchnumber;
}

QString order_number_text(qint64 live, qint64 number)
{
    return live != 0 ? QString::number(live) : "-" + QString::number(number);
}

QString time_or_place_text(const QString &matchtime, const QString &nbat, qint64 cid, const QString &number,
                           const Words &words)
{
    if (!is_blank(matchtime))
        return nbat + matchtime;
    return words.m + number + words.c + cid_tag_in_brackets(cid);
}

qint64 played_live_number(qint64 number)
{
    constexpr qint64 played_offset = 1147483647;
    // The limit itself already counts as played: 1147483646 stays, 1147483647 gives 0.
    return number >= played_offset ? 0 : number;
}

QString court_details(const std::optional<CourtOfDay> &court, const Words &words)
{
    // A missing court gives a single comma, a court without time and name an empty text.
    if (!court)
        return ",";
    QString text;
    if (!is_blank(court->starttime))
        text += ",start=" + trim_blanks(court->starttime);
    if (!is_blank(court->courtname))
        text += "," + words.court + "name=" + trim_blanks(court->courtname);
    return text;
}
