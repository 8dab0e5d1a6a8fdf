/*
 * Carries knock-out sheets between memory and the schedule table, where one record holds both
 * sides of a match, its result and its time of play. The columns mt and mb hold the places of the
 * two sides as "round.place", and these tie a record to the sheet when reading and when storing
 * edits. The winner has a record too, with a top side and no match. load_knockout builds a whole
 * sheet and read_plays refreshes the times of play in one; create_records fills the records of a
 * new draw and store_sheet_edits changes those that an edit touches.
 */
#include "core/numbers.h"
#include "draw/making/match_records.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"

namespace {

// The winner is not kept with the match but read from the place it moves on to, so that place must
// be up to date before the call. A bye moving on is written as an empty side.
void append_result(Fields &fields, const KnockoutSheet &sheet, SheetPlace place)
{
    const SheetMatch &match = sheet.match(place.round, place.match());
    const Side &winner = sheet.side(place.next());
    const bool is_bye = placeholder_kind(winner.name) == Placeholder::Bye; // which has won nothing
    append(fields, winner_fields(is_bye ? Side() : winner));
    append(fields, score_fields(match.score, match.long_score));
}

void change_match_at(Database &db, qint64 eid, SheetPlace place, Into into, const Fields &fields)
{
    const QString column = place.half() == Half::Top ? "mt" : "mb";
    change_match(db, into, fields, "eid=? and " + column + "=?", {eid, place.text()});
}

// The place of the match's top side; none: the sheet has no such place.
std::optional<SheetPlace> top_place(const KnockoutSheet &sheet, const Row &row)
{
    // "2.3" gives round 2, place 3. Text that is no number turns into 0 and fails the test below,
    // as does an even place, which would be a bottom side.
    const int round = row.text("mt").section('.', 0, 0).toInt();
    const int top = row.text("mt").section('.', 1, 1).toInt();
    if (round < 1 || round > sheet.winner_round() || top < 1 || top > sheet.places(round) || top % 2 == 0)
        return {};
    return SheetPlace{round, top};
}

} // namespace

void read_match(KnockoutSheet &sheet, const Row &row)
{
    const auto top = top_place(sheet, row);
    if (!top)
        return;
    sheet.side(*top) = side_of_row(row, Half::Top);
    // The winner's round has a single place, so there is neither an opponent nor a match to fill.
    if (top->round == sheet.winner_round())
        return;
    sheet.side(top->opponent()) = side_of_row(row, Half::Bottom);
    sheet.match(top->round, top->match()) = {row.text("matchscore"), row.text("matchlongscore"),
                                             match_play_of_row(row)};
}

void KnockoutSheet::create_records(Database &db, const Event &event) const
{
    add_draw_stub(db, event, drawsize());
    // Runs on through the rounds, the winner's included: a draw of 8 has matches 1 to 4 in round
    // 1, 5 and 6 in round 2, 7 as the final and 8 for the winner.
    int number = 0;
    for (int round = 1; round <= winner_round(); ++round)
        for (int top = 1; top <= places(round); top += 2) {
            Fields fields = side_fields(Half::Top, side(round, top));
            if (round < winner_round()) {
                append(fields, side_fields(Half::Bottom, side(round, top + 1)));
                append_result(fields, *this, {round, top});
            }
            change_match(db, Into::Both, fields, "eid=? and match=?", {event.eid, ++number});
        }
}

std::unique_ptr<KnockoutSheet> load_knockout(Database &db, qint64 eid)
{
    const qint64 drawsize = db.number("select max(ds) from schedule where eid=?", {eid});
    // Callers must be ready for null: it comes back when the stored size is none that a knock-out
    // draw can have.
    if (rounds_for_drawsize(static_cast<int>(drawsize)) == 0)
        return nullptr;
    auto sheet = std::make_unique<KnockoutSheet>(std::vector<Side>(drawsize));
    db.each("select * from schedule where eid=? order by match", {eid},
            [&](const Row &row) { read_match(*sheet, row); });
    sheet->timestamp_text = stamp_of_draw(db, eid);
    return sheet;
}

void read_plays(Database &db, qint64 eid, KnockoutSheet &sheet)
{
    db.each("select * from schedule where eid=?", {eid}, [&](const Row &row) {
        const auto top = top_place(sheet, row);
        // The winner's record is left out, having no match. Sides and scores in the sheet stay
        // untouched, so edits not yet stored survive.
        if (top && top->round <= sheet.rounds())
            sheet.match(top->round, top->match()).play = match_play_of_row(row);
    });
}

void store_sheet_edits(Database &db, qint64 eid, const KnockoutSheet &sheet,
                       const std::vector<SheetPlace> &edited, bool save_as_you_go)
{
    if (sheet.never_saved)
        return;
    store_edit(db, eid, save_as_you_go, [&](Into into) {
        for (const SheetPlace place : edited) {
            // An edit touches two records. For place 1.3 the first is its own match, found by mt
            // "1.3", which gets the side and the result; the second is found by mb "2.2", where
            // the winner of that match stands. An edited place must therefore have a round after
            // it.
            const SheetPlace next = place.next();
            Fields fields = side_fields(place.half(), sheet.side(place));
            append_result(fields, sheet, place);
            change_match_at(db, eid, place, into, fields);
            change_match_at(db, eid, next, into, side_fields(next.half(), sheet.side(next)));
        }
    });
}
