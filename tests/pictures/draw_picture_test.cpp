/*
 * Paints knockouts and groups into a recorder of texts and checks which text starts in which cell.
 * A test makes a draw with a helper of DrawnEvents, changes the stored rows by SQL and then has
 * the picture made from the database. A PaintedTexts taken earlier does not follow later updates,
 * so it has to be made again after a change. The cells come from the layout classes, so the
 * expectations hold no coordinates. The last test reads copies of the same rows in the
 * vm4_multiple_ tables instead.
 */
#include "pictures/draw_picture.h"

#include "core/schema.h"
#include "draw/roundrobin/round_robin_layout.h"
#include "draw/sheet/sheet_layout.h"
#include "pictures/painted_texts.h"
#include "support/drawn_events.h"

#include <gtest/gtest.h>

namespace {

const PictureOptions with_times{.with_countries = true, .with_times = true};
const PictureOptions halves_with_times{.with_countries = true, .in_halves = true, .with_times = true};

struct DrawPictureTest : testing::Test, DrawnEvents {
    // The options come by value because the words of this program's configuration have to be put
    // into them first. With halves, which is 0 for the upper and 1 for the lower one. If there is
    // no such picture, at() throws and the test fails instead of reading past the end.
    PaintedTexts texts(const Records &records, qint64 eid, PictureOptions options = with_times, int which = 0)
    {
        options.words = program.config.words();
        return PaintedTexts(make_draw_pictures(records, eid, options).at(which));
    }

    // There is no where clause, so each match gets the same day, time and court. The two match
    // numbers differ on purpose: a knockout shows 4 as in "m4c(fa)", a group shows the live 3 as
    // in "m3c2". Without a time the "at " is left out too.
    void set_time(const QString &day, const QString &time, qint64 cid)
    {
        db.run("update schedule set scheduledate=?, nbat=?, matchtime=?, cid=?, matchnumber=4,"
               " matchnumber_live=3",
               {day, time.isEmpty() ? "" : "at ", time, cid});
    }

    // Puts the tournament's draws among the results files.
    void copy_to_results_files(const QString &file)
    {
        for (const QString kind : {"events", "schedule"}) {
            const QString table = "vm4_multiple_" + kind;
            db.each("select * from " + kind, {}, [&](const Row &row) {
                Fields fields{{"fn", file}};
                // Only columns that the target table has are copied. Those starting with "mw" are
                // held back and just mwtag is put in again below, so the winner's name in mwttt
                // does not reach the copy and the winner has to be known by his tag.
                for (int column = 0; column < row.columns(); ++column)
                    if (const QString name = row.column_name(column);
                        column_names(browse_tables(), table).contains(name) && !name.startsWith("mw"))
                        fields.push_back({name, row.text(column)});
                if (kind == "events")
                    fields.push_back({"tn", "tournament of " + file});
                else
                    fields.push_back({"mwtag", row.text("mwtag")});
                program.peek_db.insert(table, fields);
            });
        }
    }
};

TEST_F(DrawPictureTest, shows_when_an_open_place_is_played_for)
{
    const qint64 eid = knockout(4);
    const SheetLayout layout(4, true, {});
    const auto open_place = [&](const PictureOptions &options) {
        // Place 1 of round 2 waits for the winner of the first match, so it is free to show when
        // that match is played.
        return texts(db, eid, options).in(layout.name(2, 1));
    };
    set_time("sat12dec26", "10:30", 2);
    EXPECT_EQ(open_place(with_times), "12dec-at 10:30");
    EXPECT_EQ(open_place({.with_countries = true}), "");
    // Without a time the match number and the court stand in for it, and court -1 is written
    // "(fa)".
    set_time("sat12dec26", "", -1);
    EXPECT_EQ(open_place(with_times), "12dec-m4c(fa)");
    // Court and match number are still set here, but without a day nothing is shown.
    set_time("", "", 2);
    EXPECT_EQ(open_place(with_times), "");
}

TEST_F(DrawPictureTest, shows_what_was_last_saved)
{
    const qint64 eid = knockout(4);
    db.run("update schedule set imtfrn='Edited'");
    EXPECT_EQ(texts(db, eid).in(SheetLayout(4, true, {}).name(1, 1)), "P1");
    // Making the picture must leave the unsaved edit alone. A draw of 4 has four rows: two first
    // matches, the final and one for the winner's place.
    EXPECT_EQ(db.number("select count(*) from schedule where imtfrn='Edited'"), 4);
}

TEST_F(DrawPictureTest, ends_each_half_of_a_draw_with_its_winner_and_above_him_the_final)
{
    const qint64 eid = knockout(128);
    // Half of 128 is laid out as a draw of 64: rounds 1 to 6, the winner of the half at name(7, 1)
    // and the final above him.
    const SheetLayout layout(64, true, {}, LastColumn::FinalAboveWinner);
    const auto last_column = [&] { // of the lower half
        const PaintedTexts half = texts(db, eid, halves_with_times, 1);
        return QStringList{half.in(layout.final_result()), half.in(layout.name(7, 1)),
                           half.in(layout.score(6, 1))};
    };
    EXPECT_EQ(last_column(), QStringList({"", "", ""}));
    set_time("sat12dec26", "", -1);
    EXPECT_EQ(last_column(), QStringList({"final|12dec-m4c-1", "12dec-m4c(fa)", ""}));
    // Round 6 decides who wins the half, so its time belongs in the winner's place, while the time
    // of round 7 belongs to the final. The start is "14:00" without "at" because set_time left
    // nbat empty.
    db.run("update schedule set matchtime='14:00' where rid=6");
    db.run("update schedule set matchtime='18:30' where rid=7");
    EXPECT_EQ(last_column(), QStringList({"final|12dec-18:30", "12dec-14:00", ""}));

    // Each score before the final now names the lower place of its own match, so a cell tells
    // which match it was read from. "of 6.4" is the semifinal between 6.3 and 6.4, the one in the
    // lower half.
    db.run("update schedule set matchscore='of '||mb where rid<7");
    // The final has its two players but no winner yet, so its time stays, and Bob, its lower
    // player, takes the winner's place of the lower half.
    db.run("update schedule set mtttt='Ann', mttag='Ann', mbttt='Bob', mbtag='Bob' where mt='7.1'");
    EXPECT_EQ(last_column(), QStringList({"final|12dec-18:30", "Bob", "of 6.4"}));
    db.run("update schedule set matchscore='6-4' where rid=7");
    // The row of place 8.1 holds the winner of the whole draw. His tag there, "A", is not the
    // "Ann" of the final, and the result must name him as the winner nevertheless.
    db.run("update schedule set mtttt='Ann', mttag='A' where mt='8.1'");
    EXPECT_EQ(last_column(), QStringList({"final|Ann| def |Bob|6-4", "Bob", "of 6.4"}));

    // Cells are counted from 1 within the half but show the numbers of the whole draw: position 1
    // is 65, and the score of the first match comes from 1.65 against 1.66.
    const PaintedTexts bottom = texts(db, eid, halves_with_times, 1);
    EXPECT_EQ(bottom.in(layout.position(1)), "65");
    EXPECT_EQ(bottom.in(layout.name(1, 2)), "P66");
    EXPECT_EQ(bottom.in(layout.score(1, 1)), "of 1.66");
    EXPECT_EQ(bottom.in(layout.header(6)), "semi_2");
    const PaintedTexts top = texts(db, eid, halves_with_times);
    EXPECT_EQ(top.in(layout.name(7, 1)), "Ann");
    EXPECT_EQ(top.in(layout.score(6, 1)), "of 6.2");
}

TEST_F(DrawPictureTest, shows_all_games_of_a_long_score)
{
    const qint64 ko = knockout(4), rr = group(3);
    const RoundRobinLayout grid(3, {}, PlayerList::WholeLines);
    for (const QString score : {"21-19 19-21 22-20", "11-13 13-11 11-13 13-11 12-14 14-12 15-13",
                                "11-13,13-11,11-13,13-11,12-14,14-12,15-13"}) {
        db.run("update schedule set matchscore=?", {score});
        const QString in_knockout = texts(db, ko).in(SheetLayout(4, true, {}).score(1, 1));
        const QString in_group = texts(db, rr).in(grid.match(1, RoundRobinLayout::Column::Score));
        // A long score is painted in several lines, which come back with "|" between them. Without
        // these the text must equal the stored score, so a line break may not swallow a game, a
        // space or a comma. The loop copies the texts because remove() changes them.
        for (QString shown : {in_knockout, in_group})
            EXPECT_EQ(shown.remove('|'), score);
    }
}

TEST_F(DrawPictureTest, shows_a_round_robin_with_full_names)
{
    using Column = RoundRobinLayout::Column;
    const qint64 eid = group(3);
    // The short name is stored in one match only, the one with player 2 at the bottom. The grid
    // and the standings still say "P1", that match says "short" and the list of players joins
    // both.
    db.run("update schedule set mtfrn='short' where mb='2'");
    // Player 1 wins match 1 against player 2. From this come the star behind his name, the 1 in
    // the grid and the 2.5 in the standings.
    db.run("update schedule set mwttt=mtttt, points1=2.5 where match=1");
    set_time("sat12dec26", "", 2);
    const RoundRobinLayout layout(3, {}, PlayerList::WholeLines);
    const PaintedTexts picture = texts(db, eid);
    EXPECT_EQ(picture.in(layout.mark(1, RoundRobinLayout::Mark::Name)), "P1");
    EXPECT_EQ(picture.in(layout.standing(1)), "P1");
    EXPECT_EQ(picture.in(layout.standing_points(1)), "2.5");
    EXPECT_EQ(picture.in(layout.mark_against(1, 2)), "1");
    EXPECT_EQ(picture.in(layout.mark_against(3, 2)), "0");
    EXPECT_EQ(picture.in(layout.match(1, Column::Top)), "short*");
    EXPECT_EQ(picture.in(layout.match(1, Column::Time)), "12dec-m3c2"); // as in the order of play
    EXPECT_EQ(picture.in(layout.player(1)), "(1)P1=short(ger)");

    // This name is too long for the grid and the standings, which change to the short one, while
    // the list of players keeps both. The countries "/" are two empty ones, so no brackets follow.
    const QString pair = "Christopher Featherstone/Maximilian Hohenlohe";
    db.run("update schedule set mtttt=?, mtfrn='Feathers/Hohenlo', mt_country='/' where mt='1'", {pair});
    const PaintedTexts doubles = texts(db, eid);
    EXPECT_EQ(doubles.in(layout.mark(1, RoundRobinLayout::Mark::Name)), "Feathers/Hohenlo");
    EXPECT_EQ(doubles.in(layout.standing(1)), "Feathers/Hohenlo");
    EXPECT_EQ(doubles.in(layout.player(1)), "(1)" + pair + "=Feathers/Hohenlo");

    const std::pair<int, QString> scorings[] = {
        {0, "ko"}, {2, "drawtype: rr-a win is a point,scores open"}, {9, "scores are points"}};
    for (const auto &[pts, text] : scorings) {
        db.run("update events set pts=?", {pts});
        EXPECT_EQ(texts(db, eid).in(layout.scoring()), text);
    }
}

TEST_F(DrawPictureTest, reads_results_files_with_care)
{
    using Column = RoundRobinLayout::Column;
    const qint64 eid = group(3);
    // The winner has to be stored before the first copy. The second copy then has no winner and
    // other names, under the same event in the same tables, so a picture that mixed the files
    // would show it.
    db.run("update schedule set mwttt=mtttt, mwtag=mttag where match=2");
    copy_to_results_files("a.vm4");
    db.run("update schedule set mwtag='', mtfrn='other'");
    copy_to_results_files("b.vm4");
    Database &files = program.peek_db;
    const Records file(files, "vm4_multiple_", "a.vm4");

    const RoundRobinLayout layout(3, {}, PlayerList::WholeLines);
    const PaintedTexts picture = texts(file, eid);
    EXPECT_EQ(picture.all()[0], "tournament of a.vm4");
    EXPECT_EQ(picture.in(layout.match(2, Column::Top)), "P1*");
    EXPECT_EQ(picture.in(layout.match(1, Column::Top)), "P1");

    // These numbers do not exist in a group of three. The picture is made all the same, and P3 is
    // still found through his other match.
    files.run("update vm4_multiple_schedule set match=99, mb='77' where match=3");
    EXPECT_EQ(texts(file, eid).in(layout.mark(3, RoundRobinLayout::Mark::Name)), "P3");
    files.run("update vm4_multiple_schedule set ds=9");
    // Called directly, because texts() would throw on an empty list.
    EXPECT_TRUE(make_draw_pictures(file, eid, {}).empty());
    // In the picture sizes a negative number means a half, but as the stored size of a draw it
    // gives no picture.
    files.run("update vm4_multiple_schedule set ds=-64, drawtype='ko'");
    EXPECT_TRUE(make_draw_pictures(file, eid, {}).empty());
}

} // namespace
