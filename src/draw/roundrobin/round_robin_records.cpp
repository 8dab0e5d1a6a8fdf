// The match records of round robins: created, edited and read.
#include "core/match_states.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "draw/making/countries.h"
#include "draw/making/display_names.h"
#include "draw/match_change.h"
#include "draw/results/points.h"
#include "draw/roundrobin/round_robin_edits.h"
#include "draw/saved_draws.h"

#include <algorithm>

namespace {

constexpr int fewest_players = 2, most_players = 8;

// Inserts the bare rows of the matches, which create_records then fills. Each match counts as a
// round of its own: match 2 of 6 gets rid 2, maxrounds 6 and the names "match 2/6" and "2/6". In
// mt and mb stand the players' numbers as text, from which round_robin_row reads them back.
void add_draw_stub_rr(Database &db, const Event &event, const RoundRobin &draw)
{
    qint64 sid = db.next_id("schedule", "sid");
    for (int number = 1; number <= draw.matches(); ++number) {
        const QString place = QString("%1/%2").arg(number).arg(draw.matches());
        db.insert("schedule", {{"sid", sid++},
                               {"eid", event.eid},
                               {"match", number},
                               {"rid", number},
                               {"maxrounds", draw.matches()},
                               {"rname", "match " + place},
                               {"rsname", place},
                               {"mt", QString::number(draw.match(number).top)},
                               {"mb", QString::number(draw.match(number).bottom)},
                               {"drawtype", "rr"},
                               {"ds", draw.drawsize()},
                               {"singdobs", event.singdobs},
                               {"eventname", event.eventname},
                               {"evtsex", event.sex},
                               {"match_state", match_live}});
    }
}

// What is stored of a result. A group without a known scoring keeps neither points nor scores.
Fields result_of(const RoundRobin &draw, int number)
{
    const RoundRobinMatch &match = draw.match(number);
    // Without a winner an empty side is stored, which is how a winner that was taken back leaves
    // the record.
    const Side winner = match.winner ? draw.side(number, *match.winner) : Side();
    if (draw.scoring() == Scoring::None)
        return winner_fields(winner);

    // Points go in as a pair or not at all. If one of them isn't valid, both are left out, and
    // under PointsAlone the score with them, as it follows from the points.
    const bool has_points = are_points(match.points[0]) && are_points(match.points[1]);
    Fields fields = winner_fields(winner);
    if (has_points)
        append(fields,
               {{"points1", points_value(match.points[0])}, {"points2", points_value(match.points[1])}});
    if (has_points || draw.scoring() != Scoring::PointsAlone)
        append(fields, score_fields(trim_blanks(match.score), trim_blanks(match.long_score)));
    return fields;
}

// The tag counts only if no name is stored. A name that fits both sides or neither gives no
// winner, as it can't tell them apart.
std::optional<Half> winner_of_row(const RoundRobinRow &row)
{
    const bool by_tag = row.winner.isEmpty();
    const QString &winner = by_tag ? row.winner_tag : row.winner;
    const bool is_top = same_name(winner, by_tag ? row.top_side.sub_round_name : row.top_side.name);
    const bool is_bottom = same_name(winner, by_tag ? row.bottom_side.sub_round_name : row.bottom_side.name);
    if (winner.isEmpty() || is_top == is_bottom)
        return {};
    return is_top ? Half::Top : Half::Bottom;
}

RoundRobinMatch match_of_row(const RoundRobinRow &row)
{
    RoundRobinMatch match;
    match.top = row.top;
    match.bottom = row.bottom;
    match.winner = winner_of_row(row);
    match.points = {number_text(row.points1), number_text(row.points2)};
    match.score = row.score;
    match.long_score = row.long_score;
    match.play = row.play;
    return match;
}

// Guards the indexing by player number in round_robin_of: text that is no number has become 0 by
// toInt and fails here.
bool has_players(const RoundRobinRow &row, int players)
{
    const auto is_player = [&](int number) { return number >= 1 && number <= players; };
    return is_player(row.top) && is_player(row.bottom);
}

} // namespace

void RoundRobin::create_records(Database &db, const Event &event) const
{
    add_draw_stub_rr(db, event, *this);
    // apply_scoring changes the matches, so it works on a copy and the draw itself stays as it is.
    // The rows must exist by now, since change_match finds them by event and match number.
    RoundRobin saved = *this;
    for (int number = 1; number <= matches(); ++number) {
        RoundRobinMatch &match = saved.match(number);
        // Asked before apply_scoring, which may change the points. A match whose points were both
        // blank is stored without a score under PointsAlone, whatever apply_scoring has made of
        // it.
        const bool was_left_empty = is_blank(match.points[0]) && is_blank(match.points[1]);
        apply_scoring(match, scoring_);
        if (was_left_empty && scoring_ == Scoring::PointsAlone)
            match.score.clear();
        Fields fields = side_fields(Half::Top, side(number, Half::Top));
        append(fields, side_fields(Half::Bottom, side(number, Half::Bottom)));
        append(fields, result_of(saved, number));
        change_match(db, Into::Both, fields, "eid=? and match=?", {event.eid, number});
    }
}

void store_result(Database &db, qint64 eid, const RoundRobin &draw, int match, bool save_as_you_go)
{
    // There are no rows yet for this draw; its results stay in memory until create_records writes
    // them.
    if (draw.never_saved)
        return;
    store_edit(db, eid, save_as_you_go, [&](Into into) {
        change_match(db, into, result_of(draw, match), "eid=? and match=?", {eid, match});
    });
}

MadeDraw make_round_robin(Database &db, const Event &event, Countries countries)
{
    // The players' numbers follow from this order, with ent_idx deciding between equal names so
    // that they don't depend on chance.
    const auto read_players = [&] {
        return db.rows("select * from evententries where eid=? and reserve=0 and " + can_be_drawn +
                           " order by player, ent_idx",
                       {event.eid}, side_of_entry);
    };
    std::vector<Side> players = read_players();
    if (players.empty())
        return {nullptr, "no players", {}};
    if (players.size() < fewest_players || players.size() > most_players)
        return {nullptr, "round robin format is for 2-8 players,edit in draw config", {}};
    if (countries == Countries::Refreshed) {
        pull_ar_countries(db, event.eid);
        // Read again, since the countries were changed in the database and not in the list.
        players = read_players();
    }
    name_round_robin(players, entry_names(db, event.eid));
    for (Side &player : players) { // a short name is stored without a leading number in brackets
        player.first_round_name = text_after_paren(player.first_round_name);
        player.sub_round_name = player.first_round_name;
    }
    auto draw = std::make_unique<RoundRobin>(players, scoring_of(event.pts));
    // Keeps store_result away from the database and makes save_draw create the records.
    draw->never_saved = true;
    return {std::move(draw), {}, {}};
}

RoundRobinRow round_robin_row(const Row &match)
{
    // The values stand in the order of RoundRobinRow's members, so a member added there needs its
    // value at the same place here.
    return {static_cast<int>(match.number("match")),
            match.text("mt").toInt(),
            match.text("mb").toInt(),
            side_of_row(match, Half::Top),
            side_of_row(match, Half::Bottom),
            match.text("mwttt"),
            match.text("mwtag"),
            match.text("matchscore"),
            match.text("matchlongscore"),
            match.real("points1"),
            match.real("points2"),
            match_play_of_row(match)};
}

std::unique_ptr<RoundRobin> read_round_robin(const Records &records, qint64 eid, Scoring scoring)
{
    std::vector<RoundRobinRow> rows;
    each_match(records, eid, [&](const Row &match) { rows.push_back(round_robin_row(match)); });
    // The number of players is found from the number of rows. With 2, 3 and 4 players there are 1,
    // 3 and 6 matches: 6 rows stop the search at 4, while 5 rows stop there too and fail the
    // comparison below. No rows at all fail it at 2 players.
    int players = fewest_players;
    while (players < most_players && rr_match_count(players) < static_cast<int>(rows.size()))
        ++players;
    if (rr_match_count(players) != static_cast<int>(rows.size()))
        return nullptr;

    // One row with a player number out of range makes the whole draw unreadable, whereas
    // round_robin_of by itself passes over such rows.
    const bool is_whole =
        std::ranges::all_of(rows, [&](const RoundRobinRow &row) { return has_players(row, players); });
    return is_whole ? round_robin_of(players, rows, scoring) : nullptr;
}

std::unique_ptr<RoundRobin> round_robin_of(int players, const std::vector<RoundRobinRow> &rows,
                                           Scoring scoring)
{
    // A player stands in several rows; the first that has a side for him that isn't open fills his
    // place. A player without such a row stays open.
    std::vector<Side> sides(players);
    for (const RoundRobinRow &row : rows) {
        if (!has_players(row, players))
            continue;
        for (const auto &[number, side] :
             {std::pair(row.top, row.top_side), std::pair(row.bottom, row.bottom_side)})
            if (sides[number - 1].is_open())
                sides[number - 1] = side;
    }
    auto draw = std::make_unique<RoundRobin>(sides, scoring);
    for (int number = 1; number <= draw->matches(); ++number)
        draw->match(number).score.clear();
    for (const RoundRobinRow &row : rows)
        if (has_players(row, players) && row.match >= 1 && row.match <= draw->matches())
            draw->match(row.match) = match_of_row(row);
    // Counts what the matches hold, so it must follow the loop that fills them.
    draw->count_standings();
    return draw;
}

std::unique_ptr<RoundRobin> load_round_robin(Database &db, const Event &event)
{
    auto draw = read_round_robin(db, event.eid, scoring_of(event.pts));
    if (draw)
        draw->timestamp_text = stamp_of_draw(db, event.eid);
    return draw;
}
