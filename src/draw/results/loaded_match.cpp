/*
 * Reads one match from the schedule, with the scoring of its event, and turns the row into a
 * LoadedMatch. load_match adds the following match by a second query; after that the members
 * answer from the loaded data alone who can win and whether the winner is fixed. An id without a
 * row gives an empty optional.
 */
#include "draw/results/loaded_match.h"

#include "core/names.h"
#include "draw/match_rows.h"

namespace {

// A time without a day gives an empty text, which leaves the first line of the details blank; a
// day without a time gives "day=" and the day.
QString day_time(const QString &day, const QString &time)
{
    if (day.isEmpty())
        return time.isEmpty() ? "day/time=unscheduled" : "";
    return time.isEmpty() ? "day=" + day : "day/time=" + day + "/" + time;
}

QString drawtype_text(const LoadedMatch &match)
{
    if (!match.is_round_robin)
        return "ko";
    return match.scoring == Scoring::None ? "rr" : "rr (" + scoring_text(match.scoring) + ")";
}

QString details_of(const LoadedMatch &match, const Row &row, const Words &words)
{
    return QStringList{
        day_time(row.text("scheduledate"), row.text("matchtime")),
        "event id=" + row.text("eid"),
        "eventname=" + row.text("eventname"),
        "drawtype=" + drawtype_text(match),
        (match.is_round_robin ? words.match + " number=" : "round=") + row.text("rname"),
        words.match + " id=" + row.text("sid"),
        words.court + " " + row.text("cid"),
    }
        .join("\r\n");
}

LoadedMatch match_of_row(const Row &row, const Words &words)
{
    LoadedMatch match;
    match.sid = row.number("sid");
    match.is_winners_record = row.text("rname") == "winner";
    match.is_singles = row.text("singdobs") == "singles";
    match.is_round_robin = row.text("drawtype") == "rr";
    // A knock-out match keeps Scoring::None, whatever its event says.
    if (match.is_round_robin)
        match.scoring = scoring_of(row.number("scoring"));
    // details_of reads is_round_robin and scoring from the match, so both must be set before:
    // called earlier, it would describe a round robin as "ko".
    match.details = details_of(match, row, words);
    match.top = side_of_row(row, Half::Top);
    match.bottom = side_of_row(row, Half::Bottom);
    match.result = {winner_half(row), row.text("matchscore"), row.text("matchlongscore"), row.real("points1"),
                    row.real("points2")};
    return match;
}

} // namespace

bool LoadedMatch::can_win(Half half) const
{
    const QString &name = half == Half::Top ? top.name : bottom.name;
    const QString &opponent = half == Half::Top ? bottom.name : top.name;
    return is_real_name(name) && (is_real_name(opponent) || placeholder_kind(opponent) == Placeholder::Bye);
}

bool LoadedMatch::can_have_result() const
{
    // Against a bye the player can win but the bye can't, so such a match takes no result.
    return can_win(Half::Top) && can_win(Half::Bottom);
}

bool LoadedMatch::has_fixed_winner() const
{
    return following && following->is_decided;
}

std::optional<LoadedMatch> load_match(Database &db, qint64 sid, const Words &words)
{
    // The left join still finds a match whose event is missing; an inner join would drop it.
    auto match = db.row("select schedule.*, events.pts as scoring from schedule left join events on "
                        "events.eid=schedule.eid where sid=?",
                        {sid}, [&](const Row &row) { return match_of_row(row, words); });
    if (match)
        match->following = following_match(db, sid);
    return match;
}
