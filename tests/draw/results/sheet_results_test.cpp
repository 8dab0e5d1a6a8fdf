/*
 * Checks the rules for moving sides through a knockout sheet, without a window or a database.
 * Sending on, taking back and sending byes through change the sheet they are given and report the
 * places concerned, or a refusal. The sheets are built from plain lists of names, and the results
 * are compared as short texts.
 */
#include "draw/results/sheet_results.h"

#include "support/print.h"

#include <gtest/gtest.h>

namespace {

// The three name fields of a side get the same text, so it doesn't matter which of them a rule
// reads. The lists have 4 or 8 names, which fill the first round.
KnockoutSheet sheet_of(const QStringList &names)
{
    std::vector<Side> sides;
    for (const QString &name : names)
        sides.push_back({name, name, name, "ger", "", "", "m"});
    return KnockoutSheet(sides);
}

// What a click answers: a refusal, the changed places, or nothing.
QString answer(const SheetEdit &edit)
{
    QStringList places{edit.refusal};
    for (const SheetPlace place : edit.changed)
        places += place.text();
    return places.join("");
}

TEST(SheetResults, AreRefusedWhereNothingCanBeWon)
{
    KnockoutSheet sheet = sheet_of({"Ann", "bye", "wildcard", "Bob", "Byers", "Cid", "Dan", "qualifier"});
    EXPECT_EQ(answer(send_on(sheet, {1, 2})), "cannot send bye to next round");
    EXPECT_EQ(answer(send_on(sheet, {1, 3})), "cannot send wildcard to next round");
    EXPECT_EQ(answer(send_on(sheet, {1, 8})), "cannot send qualifier to next round");
    EXPECT_EQ(answer(send_on(sheet, {1, 4})), "player must have opponent");
    EXPECT_EQ(answer(send_on(sheet, {1, 7})), "player must have opponent");
    // Byers is a player although his name begins with "bye". He then stands at 2.3 with 2.4 still
    // open, so an empty place answers nothing and his own place has no opponent. Place 4.1 is the
    // winner's, from where nobody goes on.
    EXPECT_EQ(answer(send_on(sheet, {1, 5})), "1.5");
    EXPECT_EQ(answer(send_on(sheet, {2, 4})), "");
    EXPECT_EQ(answer(send_on(sheet, {2, 3})), "no opponent");
    EXPECT_EQ(answer(send_on(sheet, {4, 1})), "");
    EXPECT_EQ(answer(take_back(sheet, {1, 1})), "");
    EXPECT_EQ(answer(take_back(sheet, {2, 4})), "");
}

TEST(SheetResults, AreTakenBackFromTheLatestRound)
{
    KnockoutSheet sheet = sheet_of({"Ann", "Bob", "Cid", "Dan"});
    send_on(sheet, {1, 1});
    send_on(sheet, {1, 4});
    // Cid replaces Dan at 2.2, which is allowed as long as the final has no winner.
    EXPECT_EQ(answer(send_on(sheet, {1, 3})), "1.3"); // won by the other one
    EXPECT_EQ(sheet.side(2, 2).name, "Cid");
    sheet.match(2, 1).score = "6-1";
    EXPECT_EQ(answer(send_on(sheet, {2, 2})), "2.2");
    EXPECT_EQ(sheet.side(3, 1), sheet.side(1, 3));

    // Or the champion would be somebody who isn't in the final.
    EXPECT_EQ(answer(send_on(sheet, {1, 4})), "next round already played,roll back first");
    EXPECT_EQ(answer(take_back(sheet, {2, 1})), "clear result first");
    // Taking back names the lower place of the match that is open again, not the one the winner
    // came from: below, Ann had come from 1.1 and the answer is 1.2. The score of the match
    // remains.
    EXPECT_EQ(answer(take_back(sheet, {3, 1})), "2.2");
    EXPECT_TRUE(sheet.side(3, 1).is_open());
    EXPECT_EQ(sheet.match(2, 1).score, "6-1");
    EXPECT_EQ(answer(take_back(sheet, {2, 1})), "1.2");
}

// The later rounds, an open place as "-".
QString beyond_round_one(const KnockoutSheet &sheet)
{
    QStringList rounds;
    for (int round = 2; round <= sheet.winner_round(); ++round) {
        QStringList names;
        for (int place = 1; place <= sheet.places(round); ++place)
            names += sheet.side(round, place).is_open() ? "-" : sheet.side(round, place).name;
        rounds += names.join(' ');
    }
    return rounds.join(", ");
}

TEST(SheetResults, SendByesAsFarAsTheyLead)
{
    const struct {
        const char *first_round, *later_rounds;
    } cases[] = {
        {"Ann bye Bob Cid", "Ann -, -"},
        {"Ann Bob Cid Dan Eva bye bye bye", "- - Eva bye, - Eva, -"},
        {"bye bye bye bye bye bye Ann bye", "bye bye bye Ann, bye Ann, Ann"},
        {"bye qualifier bye bye wildcard bye Ann bye", "- bye - Ann, - -, -"},
        {"Ann bye Eva BYE bye bye Bob Cid", "Ann - bye -, - -, -"},
        {"bye bye bye bye", "bye bye, -"}, // and wins no event
    };
    for (const auto &[first_round, later_rounds] : cases) {
        // In the second case Eva meets a bye in round 1 and another in round 2, so she reaches 3.2
        // and stops, as 3.1 is still open. A wildcard or qualifier isn't sent past a bye, since
        // its player isn't known yet.
        KnockoutSheet sheet = sheet_of(QString(first_round).split(' '));
        send_byes_through(sheet);
        EXPECT_EQ(beyond_round_one(sheet), later_rounds) << first_round;
        // A second run finds nothing to move.
        EXPECT_TRUE(send_byes_through(sheet).empty()) << first_round;
    }
}

TEST(SheetResults, SendAByeOnPastNobodyButAnother)
{
    const QString refused = "cannot send bye to next round";
    KnockoutSheet sheet = sheet_of({"bye", "bye", "Ann", "Bob", "bye", "bye", "bye", "bye"});
    EXPECT_EQ(answer(send_on(sheet, {1, 2})), "1.2");
    EXPECT_EQ(answer(send_on(sheet, {2, 1})), "no opponent");
    send_on(sheet, {1, 4}); // Bob waits beside the bye
    EXPECT_EQ(answer(send_on(sheet, {2, 1})), refused);
    EXPECT_EQ(answer(send_on(sheet, {2, 2})), "2.2");
    EXPECT_EQ(answer(take_back(sheet, {2, 1})), "clear result first");

    // Four moves: two pairs of byes fill 2.3 and 2.4, one of these goes on to 3.2, and Bob passes
    // it to 4.1.
    EXPECT_EQ(send_byes_through(sheet).size(), 4U);
    EXPECT_EQ(beyond_round_one(sheet), "bye Bob bye bye, Bob bye, Bob");
}

} // namespace
