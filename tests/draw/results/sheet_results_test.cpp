#include "draw/results/sheet_results.h"

#include "support/print.h"

#include <gtest/gtest.h>

namespace {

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
    EXPECT_EQ(answer(send_on(sheet, {1, 3})), "1.3"); // won by the other one
    EXPECT_EQ(sheet.side(2, 2).name, "Cid");
    sheet.match(2, 1).score = "6-1";
    EXPECT_EQ(answer(send_on(sheet, {2, 2})), "2.2");
    EXPECT_EQ(sheet.side(3, 1), sheet.side(1, 3));

    // Or the champion would be somebody who isn't in the final.
    EXPECT_EQ(answer(send_on(sheet, {1, 4})), "next round already played,roll back first");
    EXPECT_EQ(answer(take_back(sheet, {2, 1})), "clear result first");
    EXPECT_EQ(answer(take_back(sheet, {3, 1})), "2.2");
    EXPECT_TRUE(sheet.side(3, 1).is_open());
    EXPECT_EQ(sheet.match(2, 1).score, "6-1");
    EXPECT_EQ(answer(take_back(sheet, {2, 1})), "1.2");
}

TEST(SheetResults, SendWhoeverMeetsAByeToRoundTwo)
{
    KnockoutSheet sheet = sheet_of({"Ann", "bye", "bye", "bye", "bye", "qualifier", "bye", "Bob", "Cid",
                                    "Dan", "Eva", "BYE", "Fay", "Gus", "Hal", "Ida"});
    EXPECT_EQ(send_byes_through(sheet), (std::vector<SheetPlace>{{1, 1}, {1, 8}}));
    EXPECT_EQ(sheet.side(2, 1).name, "Ann");
    EXPECT_EQ(sheet.side(2, 4).name, "Bob");
    EXPECT_TRUE(sheet.side(2, 2).is_open());
    EXPECT_TRUE(send_byes_through(sheet).empty());
}

} // namespace
