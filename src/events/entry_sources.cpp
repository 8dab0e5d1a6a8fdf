/*
 * Offers the choices by which names can be picked for an event, and runs the query behind the one
 * chosen. For another event, entry_criteria() lists what its state allows and entries_of_event()
 * turns the chosen criterion into names, taken from the entries, from the matches of one round, or
 * from the points table of a round robin. For the register, a fixed table pairs each description
 * with a condition on the matches, and players_of_set() finds its row by position. The functions
 * keep no state, so the criterion or position handed back must come from the matching list.
 */
#include "events/entry_sources.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "players/player_query.h"

namespace {

// One side of one match. `lost` stays false while the match has no winner.
struct Side {
    QString name, seeding;
    bool lost = false;
};

// Top and bottom sides in the order of the matches, without placeholders.
std::vector<Side> sides_of_round(Database &db, qint64 eid, qint64 rid)
{
    std::vector<Side> sides;
    db.each("select * from schedule where eid=? and rid=? order by match", {eid, rid}, [&](const Row &row) {
        const QString top = row.text("mtttt");
        const QString bottom = row.text("mbttt");
        const QString winner = row.text("mwttt");
        const auto add = [&](const QString &name, const QString &other, const char *seeding) {
            // The test for an empty winner is needed: in an unplayed match the winner and a
            // missing opponent are both empty, and comparing them alone would mark this side as
            // the loser. Names are compared as stored and trimmed only for the result.
            if (is_real_name(name, Reading::AsWritten))
                sides.push_back({trim_blanks(name), row.text(seeding), !winner.isEmpty() && winner == other});
        };
        add(top, bottom, "mtseeding");
        add(bottom, top, "mbseeding");
    });
    return sides;
}

// Keeps the match order of the round, top side before bottom side; `wanted` is called with each
// Side and decides whether its name is taken.
template <class Wanted>
std::vector<Line> names_in_round(Database &db, qint64 eid, qint64 rid, Wanted wanted)
{
    std::vector<Line> names;
    for (const Side &side : sides_of_round(db, eid, rid))
        if (wanted(side))
            names.push_back({side.name});
    return names;
}

// A seed is told by what its mark is not: "1" or "3" counts, while a blank, "q", "WC" or "ll" does
// not.
bool is_seed(const Side &side)
{
    const QStringList other_marks{"q", "wc", "ll"};
    return !is_blank(side.seeding) && !other_marks.contains(side.seeding, Qt::CaseInsensitive);
}

// `condition` is pasted into the SQL as it is, so it must be a fixed text that starts with " and
// "; values belong in the bound list.
std::vector<Line> entries(Database &db, qint64 eid, const QString &condition = {})
{
    return db.rows("select player from evententries where eid=?" + condition + " order by ent_idx", {eid},
                   [](const Row &row) { return Line{row.text("player")}; });
}

// Each match is read as two rows, one for each side with its own points, and these are summed by
// name. Sides with 1.5 and 3 points under one name give "Ann Lee(4.5)". Totals are rounded before
// they are ordered, so that tiny floating-point differences do not break a tie; the lower first
// `sid` then decides. Placeholders are dropped after the summing.
std::vector<Line> standing(Database &db, qint64 eid)
{
    std::vector<Line> lines;
    db.each("with sides as (select sid, mtttt as name, points1 as points from schedule where eid=?1"
            " union all select sid, mbttt, points2 from schedule where eid=?1)"
            " select name, sum(points) as total from sides group by name collate vmtext"
            " order by round(total, 3) desc, min(sid), name",
            {eid}, [&](const Row &row) {
                const QString name = row.text("name");
                if (is_real_name(name, Reading::AsWritten))
                    lines.push_back({name + "(" + number_text(round3(row.real("total"))) + ")"});
            });
    return lines;
}

// `matches` is a piece of SQL put behind "where" on the schedule; "1" is true for every match.
struct PlayerSet {
    const char *name;
    enum { All, NotIn, In } kind;
    const char *matches; // which draws count
};

constexpr const char *singles = "singdobs='singles'";
constexpr const char *doubles = "singdobs='doubles'";
constexpr const char *doubles_but_mixed = "singdobs='doubles' and evtsex<>'mixed'";
constexpr const char *mixed = "evtsex='mixed'";

// The position in this table is the value players_of_set() receives, and player_set_names() gives
// the texts in the same order. Adding or moving a row is enough to change both.
constexpr PlayerSet player_sets[] = {
    {"all players", PlayerSet::All, "1"},
    {"all players NOT in a draw", PlayerSet::NotIn, "1"},
    {"all players NOT in a SINGLES draw", PlayerSet::NotIn, singles},
    {"all players NOT in a DOUBLES (including mixed) draw", PlayerSet::NotIn, doubles},
    {"all players NOT in a DOUBLES (excluding mixed) draw", PlayerSet::NotIn, doubles_but_mixed},
    {"all players NOT in a MIXED draw", PlayerSet::NotIn, mixed},
    {"all players in an draw", PlayerSet::In, "1"},
    {"all players in a SINGLES draw", PlayerSet::In, singles},
    {"all players in a DOUBLES (including mixed) draw", PlayerSet::In, doubles},
    {"all players in a DOUBLES (excluding mixed) draw", PlayerSet::In, doubles_but_mixed},
    {"all players in a MIXED draw", PlayerSet::In, mixed},
};

} // namespace

// What is offered grows with the draw. An event without one has entered and reserves; a drawn
// round robin adds the players in the draw; any other drawn event also gets the four first-round
// choices and one choice for each round.
std::vector<EntryCriterion> entry_criteria(Database &db, const Event &event)
{
    using enum EntryCriterion::Kind;
    std::vector<EntryCriterion> criteria = {{Entered, "all players entered"}, {Reserves, "all reserves"}};
    if (!event.drawdone)
        return criteria;
    criteria.push_back({InDraw, "all players in draw"});
    if (event.drawtype == "rr")
        return criteria;
    criteria.push_back({Seeds, "all seeds"});
    criteria.push_back({Qualifiers, "qualifiers"});
    criteria.push_back({Wildcards, "wildcards"});
    criteria.push_back({LostFirstRound, "lost first round"});
    // The round's name is what the user reads, but its `rid` is what entries_of_event() searches
    // by, so both are kept.
    db.each("select distinct rname, rid from schedule where eid=? order by rid", {event.eid},
            [&](const Row &row) {
                criteria.push_back({InRound, row.text("rname"), row.number("rid")});
            });
    return criteria;
}

bool is_standing(const Event &event, const EntryCriterion &criterion)
{
    return event.drawtype == "rr" && criterion.kind == EntryCriterion::InDraw;
}

std::vector<Line> entries_of_event(Database &db, const Event &event, const EntryCriterion &criterion)
{
    // Builds the test for one exact mark. The pointer is copied into the inner lambda, which is
    // sound because the marks passed below are string literals.
    const auto marked = [](const char *mark) {
        return [mark](const Side &side) { return side.seeding == mark; };
    };
    // Has to come before the switch, where InDraw would give a round robin's players in entry
    // order and without points.
    if (is_standing(event, criterion))
        return standing(db, event.eid);
    switch (criterion.kind) {
    case EntryCriterion::Entered:
        return entries(db, event.eid);
    case EntryCriterion::Reserves:
        return entries(db, event.eid, " and reserve<>0");
    case EntryCriterion::InDraw:
        return entries(db, event.eid, " and reserve=0");
    case EntryCriterion::Seeds:
        // Marks and first losses are read from the matches with `rid` 1, so these four cases give
        // names in match order, not entry order.
        return names_in_round(db, event.eid, 1, is_seed);
    case EntryCriterion::Qualifiers:
        return names_in_round(db, event.eid, 1, marked("q"));
    case EntryCriterion::Wildcards:
        return names_in_round(db, event.eid, 1, marked("wc"));
    case EntryCriterion::LostFirstRound:
        return names_in_round(db, event.eid, 1, [](const Side &side) { return side.lost; });
    case EntryCriterion::InRound:
        return names_in_round(db, event.eid, criterion.rid, [](const Side &) { return true; });
    }
    return {};
}

QStringList split_pairs(const QStringList &names)
{
    QStringList players;
    for (const QString &name : names) {
        const Pair pair = split_pair(name);
        // Both halves are empty when the name is not a pair, so a single player or team passes
        // unchanged. A pair with just one half filled gives that one player.
        if (pair.first.isEmpty() && pair.second.isEmpty())
            players << name;
        for (const QString &player : {pair.first, pair.second})
            if (!player.isEmpty())
                players << player;
    }
    return players;
}

QStringList player_set_names()
{
    QStringList names;
    for (const PlayerSet &set : player_sets)
        names << set.name;
    return names;
}

// `set` is a position in player_sets, 0 to 10, and is used without a check. The traits narrow each
// set, "all players" included.
std::vector<Line> players_of_set(Database &db, int set, const PlayerTraits &traits)
{
    const PlayerSet &chosen = player_sets[set];
    if (chosen.kind == PlayerSet::All)
        return players_with(db, traits);
    // Few names stand in many matches: they are sorted out to the letter before letter case is looked at.
    const QString playing = QString("(with matches as (select p1, p2, p3, p4 from schedule where %1),"
                                    " names as (select p1 collate binary as name from matches"
                                    " union select p2 from matches union select p3 from matches"
                                    " union select p4 from matches)"
                                    " select lcase(trim(name)) from names)")
                                .arg(chosen.matches);
    const QString in = chosen.kind == PlayerSet::In ? " in " : " not in ";
    Conditions conditions;
    // Both sides of the comparison are trimmed and in lower case, so "Ann Lee " in the register
    // meets "ann lee" in a match. All four player columns are searched, which finds partners in
    // doubles as well.
    conditions.add("lcase(trim(player))" + in + playing);
    return players_with(db, traits, conditions);
}
