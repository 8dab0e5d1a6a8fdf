/*
 * Reads match rows into MatchPlay values and turns these into the short texts of a draw.
 * match_columns and match_play_of_row go together: the query has to supply the columns that the
 * row reader asks for by name. time_texts and handle_text then work on the MatchPlay alone,
 * without the database.
 */
#include "draw/event_draw.h"

#include "core/courts.h"
#include "core/text.h"

MatchPlay match_play_of_row(const Row &match)
{
    return {match.number("sid"),         match.text("match_state"),       match.text("scheduledate"),
            match.text("nbat"),          match.text("matchtime"),         match.number("cid"),
            match.number("matchnumber"), match.number("matchnumber_live")};
}

bool MatchPlay::is_in_order_of_play() const
{
    return !scheduledate.isEmpty() && !has_bye() && cid != cid_day_clipboard;
}

QString match_columns(const Records &records)
{
    return records.is_tournament() ? "*" : "*, '' as mtar, '' as mbar, '' as match_state";
}

TimeTexts time_texts(const MatchPlay &play, const Words &words)
{
    if (!play.is_in_order_of_play())
        return {};
    const QString day = mid_range(play.scheduledate, 4, 8);
    const QString number = order_number_text(played_live_number(play.matchnumber_live), play.matchnumber);
    const QString place = words.m + number + words.c + cid_tag_in_brackets(play.cid);
    // The place is the caption only while there is no time: with one, day and time take the
    // caption and the place moves to the tool tip.
    if (is_blank(play.matchtime))
        return {day + "-" + place, {}};
    return {day + "-" + play.nbat + play.matchtime, place};
}

QString handle_text(const MatchPlay &play, const Words &words)
{
    if (play.sid == 0 || play.has_bye())
        return {};
    const qint64 position = match_order_value({play.cid, play.matchnumber, play.matchnumber_live});
    return words.m + "id=" + QString::number(play.sid) + ",position=" + QString::number(position) + "," +
           words.court + "=" + cid_tag_text(play.cid) + ",day/time=" + play.scheduledate + " " + play.nbat +
           play.matchtime;
}
