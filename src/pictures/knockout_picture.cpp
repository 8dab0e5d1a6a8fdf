/*
 * Builds the picture of a knock-out draw from the match records, or two pictures for a draw of 128
 * if halves are wanted. read_sheet fills one sheet for the whole draw and adapts its times to the
 * options; half_of copies out a half as a smaller sheet of its own. picture_of then wraps sheet,
 * layout and look into a function that paints later, when the records are no longer needed.
 */
#include "pictures/knockout_picture.h"

#include "core/text.h"
#include "draw/sheet/sheet_painting.h"

namespace {

// What hangs on the wall names a match without a time by its fixed number on the court, not by the one that
// moves on during the day.
MatchPlay pictured_play(MatchPlay play, const PictureOptions &options)
{
    // Without times the whole play is blanked, which also affects what final_result finds for an
    // unplayed final.
    if (!options.with_times)
        return {};
    // play is a copy, so the number is changed for the picture alone.
    play.matchnumber_live = play.matchnumber;
    return play;
}

KnockoutSheet read_sheet(const Records &records, qint64 eid, const PicturedEvent &event,
                         const PictureOptions &options)
{
    // The sheet starts with blank sides for the full draw size, and the match records fill in what
    // they have.
    KnockoutSheet sheet{std::vector<Side>(event.drawsize)};
    each_match(records, eid, [&](const Row &match) { read_match(sheet, match); });
    sheet.timestamp_text = event.timestamp_text;
    // A round has as many matches as the next round has places: in a draw of 64, round 1 has 64
    // places and 32 matches. The winner's round is left out, as no match is played in it.
    for (int round = 1; round < sheet.winner_round(); ++round)
        for (int number = 1; number <= sheet.places(round + 1); ++number) {
            MatchPlay &play = sheet.match(round, number).play;
            play = pictured_play(play, options);
        }
    return sheet;
}

KnockoutSheet half_of(const KnockoutSheet &whole, Half half)
{
    // How many places, or matches, of the whole lie before this half. In round 1 of 128, the
    // bottom half's place 1 is place 64 + 1 = 65 of the whole, and its match 1 is match 32 + 1 =
    // 33.
    const auto before = [&](int places) { return half == Half::Top ? 0 : places / 2; };
    KnockoutSheet sheet{std::vector<Side>(whole.drawsize() / 2)};
    sheet.timestamp_text = whole.timestamp_text;
    // The winner's round is included here: the winner of a half of 64 is one of the two finalists
    // in round 7 of the whole. That round has one place in the half, and 1 / 2 gives no match to
    // copy.
    for (int round = 1; round <= sheet.winner_round(); ++round) {
        for (int place = 1; place <= sheet.places(round); ++place)
            sheet.side(round, place) = whole.side(round, before(whole.places(round)) + place);
        for (int number = 1; number <= sheet.places(round) / 2; ++number)
            sheet.match(round, number) = whole.match(round, before(whole.places(round + 1)) + number);
    }
    return sheet;
}

// Who beat whom, or when the final is played, or nothing. The first line tells it from the semi-final below.
QStringList final_result(const KnockoutSheet &sheet, const Words &words)
{
    // The final's round; the winner stands one round further, at place 1. For a draw of 128 these
    // are rounds 7 and 8.
    const int last = sheet.rounds();
    const QString winner = sheet.side(last + 1, 1).name;
    const Side &top = sheet.side(last, 1), &bottom = sheet.side(last, 2);
    // The winner is recognised by name. One who matches neither finalist is passed over, and the
    // final is treated as not yet decided.
    if (!winner.isEmpty() && (winner == top.name || winner == bottom.name)) {
        const bool top_won = winner == top.name;
        return {"final", (top_won ? top : bottom).sub_round_name, " def ",
                (top_won ? bottom : top).sub_round_name, sheet.match(last, 1).score};
    }

    const MatchPlay &play = sheet.match(last, 1).play;
    if (!play.is_in_order_of_play())
        return {};
    if (!is_blank(play.matchtime))
        return {"final", time_texts(play, words).caption};
    // Without a time, the date is followed by the match number and cid, each after its word:
    // number 3 and cid 5 end in words.m, 3, words.c, 5.
    return {"final", mid_range(play.scheduledate, 4, 8) + "-" + words.m + QString::number(play.matchnumber) +
                         words.c + QString::number(play.cid)};
}

SheetLook look_of(const PicturedEvent &event, const PictureOptions &options)
{
    SheetLook look;
    look.titles = {event.tournament_name, event.event_name};
    look.words = options.words;
    return look;
}

DrawPicture picture_of(const KnockoutSheet &sheet, const DrawKind &kind, const SheetLayout &layout,
                       const SheetLook &look)
{
    // The kind must be one that size_of_kind knows, since its result is used without a test.
    const QSize size = *size_of_kind(kind);
    // Everything is captured by value, because the sheet and look of the caller are gone by the
    // time the picture is painted.
    return {kind, size, [sheet, size, layout, look](QPainter &painter) {
                paint_sheet(painter, QRect({}, size), sheet, layout, look);
            }};
}

DrawPicture picture_of_half(const KnockoutSheet &whole, Half half, SheetLook look, bool with_countries)
{
    const KnockoutSheet sheet = half_of(whole, half);
    // For the bottom half of 128 this is 64, the places of the top half.
    look.places_above = half == Half::Top ? 0 : sheet.drawsize();
    // Seven headers for a half of 64: its six rounds, and a last column for the final and the
    // winner.
    look.headers = {"round1",      "round2",  "round3",
                    "round4",      "quaters", half == Half::Top ? "semi_1" : "semi_2",
                    "final/winner"};
    // Taken from the whole draw, as the final belongs to neither half.
    look.final_result = final_result(whole, look.words);
    const SheetLayout layout(sheet.drawsize(), with_countries, {}, LastColumn::FinalAboveWinner);
    // The negative size, -64 for a half of 128, keeps this kind apart from a full draw of 64.
    return picture_of(sheet, {"ko", -sheet.drawsize()}, layout, look);
}

} // namespace

std::vector<DrawPicture> knockout_pictures(const Records &records, qint64 eid, const PicturedEvent &event,
                                           const PictureOptions &options)
{
    const KnockoutSheet sheet = read_sheet(records, eid, event, options);
    const SheetLook look = look_of(event, options);
    // The option applies to a draw of exactly 128; other sizes give one picture whatever it says.
    if (options.in_halves && event.drawsize == 128)
        return {picture_of_half(sheet, Half::Top, look, options.with_countries),
                picture_of_half(sheet, Half::Bottom, look, options.with_countries)};
    const SheetLayout layout(event.drawsize, options.with_countries, {});
    return {picture_of(sheet, {"ko", event.drawsize}, layout, look)};
}
