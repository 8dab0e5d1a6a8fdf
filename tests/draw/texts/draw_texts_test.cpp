/*
 * Checks the plain text made of a saved draw: a knock out told round by round, a round robin in
 * four tables, and the list of the forms each player's name has. The texts are made from the
 * database by event id, so the fixture saves a draw first, and the tests then alter single columns
 * by SQL to reach cases that the draw object does not give. Lines are compared as a whole, blanks
 * at the end included.
 */
#include "draw/texts/draw_texts.h"

#include "draw/roundrobin/round_robin.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "draw/texts/alias_list.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct DrawTextsTest : testing::Test, TestTournament {
    Event save(const QString &name, EventDraw &draw)
    {
        const Event event = *read_event(db, add_event(name));
        draw.never_saved = true;
        save_draw(db, event, draw);
        // Read once more, because the save has changed the record since the event was added.
        return *read_event(db, event.eid);
    }
};

const DrawTextOptions everything{.with_countries = true, .with_pointers = true};

TEST_F(DrawTextsTest, tells_a_knock_out_round_by_round)
{
    std::vector<Side> sides(8, {"bye", "bye", "bye", "", "", "", ""});
    sides[0] = {"John Smith", "J.Smith", "Smith", "GBR", "1", "", "m"};
    sides[1] = {"Joe Bloggs", "Joe Bloggs", "Joe Bloggs", "USA", "", "", "m"};
    sides[2] = {"Al Day/Bo Kim", "Day/Kim", "Day/Kim", "ger/kor", "", "", "mm"};
    KnockoutSheet sheet(sides);
    sheet.side(2, 1) = sides[0];
    sheet.match(1, 1).score = "6-3";
    sheet.match(1, 1).long_score = "6-3 6-4";
    const Event event = save("Mens Open", sheet);
    // A winner is recognised in spite of other letter case, and is written as he stands in the
    // match.
    db.run("update schedule set mwttt='john smith' where match=1"); // the same player

    const QStringList lines = draw_text(db, event.eid, everything);
    // The winner comes first whatever his place. The brackets at the end tell where he goes on:
    // from match 2 to match 5, place 2.2.
    EXPECT_EQ(lines.mid(0, 4),
              (QStringList{"Mens Open", "",
                           "1 quaters (1)John Smith(GBR) def Joe Bloggs(USA)      6-3~6-3 6-4    (5,2.1)",
                           "2 quaters Al Day(ger)/Bo Kim(kor) vs bye          (5,2.2)"}));
    // The two lines left out before this are matches 3 and 4, byes against byes. The final has no
    // brackets, as no match follows it.
    EXPECT_EQ(lines.mid(6), (QStringList{"", "5 semis (1)John Smith(GBR) vs           (7,3.1)",
                                         "6 semis  vs           (7,3.2)", "", "7 final  vs           "}));
    EXPECT_EQ(draw_text(db, event.eid, {})[2], "1 quaters (1)John Smith def Joe Bloggs      6-3~6-3 6-4    ");

    // The number is the place in the draw and not the seeding. A name whose three forms are the
    // same is written once, as with Joe Bloggs.
    EXPECT_EQ(alias_list(db).mid(0, 7),
              (QStringList{"alias(full name,first round name,sub-round name)", "", "Mens Open",
                           "(1)John Smith=J.Smith=Smith", "(2)Joe Bloggs", "(3)Al Day/Bo Kim=Day/Kim=Day/Kim",
                           "(4)bye"}));
}

TEST_F(DrawTextsTest, tells_a_round_robin_in_four_tables)
{
    RoundRobin draw({{"Zir Lee", "A.Lee", "A.Lee", "GBR", "", "", "f"},
                     {"Bea Ford", "B.Ford", "B.Ford", "", "", "", "f"},
                     {"Cat Moss", "Cat Moss", "Cat Moss", "", "", "", "f"}},
                    Scoring::PointsAndScores);
    draw.match(1).winner = Half::Top;
    // Four decimals go in and three come out, 1.333, in the table of points as well as in that of
    // matches.
    draw.match(1).points = {"1.3333", "0"};
    draw.match(1).score = "6-2 6-1";
    const Event event = save("Girls U12", draw);
    db.run("update events set pts=3");
    db.run("update schedule set mwttt='zir lee' where match=1");
    EXPECT_EQ(draw_text(db, event.eid, everything), (QStringList{"Girls U12",
                                                                 "",
                                                                 "#,name,1,2,3,total wins",
                                                                 "1,A.Lee,0,1,0,1",
                                                                 "2,B.Ford,0,0,0,0",
                                                                 "3,Cat Moss,0,0,0,0",
                                                                 "",
                                                                 "",
                                                                 "#,name,points",
                                                                 "1,Zir Lee,1.333",
                                                                 "2,Bea Ford,0",
                                                                 "3,Cat Moss,0",
                                                                 "",
                                                                 "",
                                                                 "#,p1,p2,score,points1,points2",
                                                                 "1,Zir Lee,Bea Ford,6-2 6-1,1.333,0",
                                                                 "2,Zir Lee,Cat Moss,,0,0",
                                                                 "3,Bea Ford,Cat Moss,,0,0",
                                                                 "",
                                                                 "",
                                                                 "#,name,country",
                                                                 "(1)Zir Lee=A.Lee(GBR)",
                                                                 "(2)Bea Ford=B.Ford",
                                                                 "(3)Cat Moss"}));

    const Event other = save("Names that run to the left", draw);
    db.run("update schedule set mtttt='\u05d3\u05df' where mtttt='Zir Lee' and eid=?", {other.eid});
    // After a name written from right to left, a left-to-right mark goes before the next name and
    // before the score; without it, commas and digits would be shown in the direction of the name
    // before them.
    EXPECT_TRUE(
        draw_text(db, other.eid, everything).contains("1,\u05d3\u05df,\u200eBea Ford,\u200e6-2 6-1,1.333,0"));
    EXPECT_EQ(alias_list(db, event.eid).mid(3),
              (QStringList{"(1)Zir Lee=A.Lee=A.Lee", "(2)Bea Ford=B.Ford=B.Ford", "(3)Cat Moss"}));
}

TEST_F(DrawTextsTest, gives_the_heading_alone_without_records)
{
    const Event event = *read_event(db, add_event("undrawn"));
    EXPECT_EQ(draw_text(db, event.eid, everything), (QStringList{"undrawn", ""}));
    // The title and a blank line; an event without records is not even named.
    EXPECT_EQ(alias_list(db, event.eid).size(), 2);
}

} // namespace
