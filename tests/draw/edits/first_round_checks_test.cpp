/*
 * Tests the checks behind changes to the first round: whether a reserve is already drawn, whether
 * a pair of short names is well formed, and whether another place uses one of them. Each check
 * returns its refusal as text, empty if there is none; for short names a flag also tells which of
 * the two is at fault. Several cases break more than one rule, so the tables fix the order of the
 * checks too.
 */
#include "draw/edits/first_round_checks.h"

#include "support/print.h"

#include <gtest/gtest.h>

namespace {

KnockoutSheet sheet_of(const std::vector<Side> &sides)
{
    return KnockoutSheet(sides);
}

Side named(const QString &name, const QString &first_round_name = "", const QString &sub_round_name = "")
{
    return {name, first_round_name, sub_round_name, "", "", "", ""};
}

TEST(FirstRoundChecks, RefuseAReserveWhoIsDrawn)
{
    const KnockoutSheet players =
        sheet_of({named("Ann Day"), named("zir lee "), named("bye"), named("Al/Bo")});
    // Case and outer blanks don't count, so this matches "zir lee ", but a part of a name such as
    // "Zir" does not.
    EXPECT_EQ(reserve_refusal(players, "Zir Lee", "singles"), "Zir Leeplayer already in draw");
    EXPECT_EQ(reserve_refusal(players, "Zir", "singles"), "");

    const KnockoutSheet pairs =
        sheet_of({named("bo kim/Cy Ng"), named("Di Fox/Eve Gay"), named("Sole"), named("/Hal Ito")});
    // A whole pair is compared in its order, so the swapped "Eve Gay/Di Fox" is refused for a
    // single player instead. With "eve gay/cy ng" both are drawn, and cy ng is reported because
    // that pair stands at place 1. Empty halves don't match each other, as "/Jo Kay" shows beside
    // "/Hal Ito".
    const struct {
        const char *reserve, *refusal;
    } cases[] = {
        {"Zir Lee/Bo Kim", "Bo Kim already in the draw, teambo kim/cy ng"},
        {"eve gay/cy ng", "cy ng already in the draw, teambo kim/cy ng"}, // place by place
        {"DI FOX/EVE GAY", "DI FOX/EVE GAY already in the draw"},
        {"Eve Gay/Di Fox", "Eve Gay already in the draw, teamdi fox/eve gay"},
        {"Sole/Jo Kay", ""}, // that one is no pair
        {"/Jo Kay", ""},
        {"Jo Kay", ""},
    };
    for (const auto &[reserve, refusal] : cases)
        EXPECT_EQ(reserve_refusal(pairs, reserve, "doubles"), refusal);
}

TEST(FirstRoundChecks, TakeShortNamesInTheirOrder)
{
    const QString no_slash = "doubles requires/(forward slash) separator between names for ";
    // Missing names are reported first, then forbidden words, then the slash for doubles: "Lee"
    // with "Wildcards" lacks a slash twice, yet the word is what gets refused. Within each step
    // the first round name goes before the sub round one.
    const struct {
        ShortNames names;
        const char *singdobs;
        QString refusal;
        bool is_sub_round;
    } cases[] = {
        {{" ", ""}, "singles", "first round name required", false},
        {{"Wildcard", " "}, "singles", "sub round handle required", true},
        {{"a Wildcard", "qualifier"}, "singles", "first round name cannot contain the word wildcard", false},
        {{"QUALIFIERS", "x"}, "singles", "first round name cannot contain the word qualifier", false},
        {{"Lee", "Wildcards"}, "doubles", "sub round handle  cannot contain the word wildcard", true},
        {{"Lee", "qualifier"}, "doubles", "sub round handle  cannot contain the word qualifier", true},
        {{"Lee-Kim", "Lee"}, "doubles", no_slash + "first round name", false},
        {{"Lee/Kim", "Lee"}, "doubles", no_slash + "sub round name", true},
        {{"Lee/Kim", "L/K"}, "doubles", "", false},
        {{" Lee", "Lee"}, "singles", "", false},
    };
    for (const auto &[names, singdobs, text, is_sub_round] : cases) {
        const ShortNameRefusal refusal = short_name_refusal(names, singdobs);
        EXPECT_EQ(refusal.text, text);
        EXPECT_EQ(refusal.is_sub_round, is_sub_round) << text.toStdString();
    }
}

TEST(FirstRoundChecks, RefuseNamesOfOtherPlaces)
{
    const KnockoutSheet sheet = sheet_of({named("Ann Lee", "A.Lee", "Lee"), named("Bo Kim", "B.Kim", "Kim"),
                                          named("bye", "bye", "bye"), named("smith", "smith", "smith")});
    // Place 1 is being renamed, so its own names are free to it. The places are walked in order
    // with both names tried at each: "smith" with "Kim" reports Kim at position 2 before reaching
    // smith at position 4. At one place the first round name is tried first, as "KIM" with "bo
    // kim" shows.
    const struct {
        ShortNames names;
        const char *text;
        bool is_sub_round;
    } cases[] = {
        {{"A.Lee", "Lee"}, "", false},
        {{"Lee", "Lee"}, "", false},
        {{"Smith ", "x"}, "Smith  already in use as a player/team name at position 4", false},
        {{"x", "b.kim"}, "b.kim already in use as first round name at position 2", true},
        {{"KIM", "bo kim"}, "KIM already in use as a sub round handle at position 2", false},
        {{"smith", "Kim"}, "Kim already in use as a sub round handle at position 2", true},
        {{"bye", "x"}, "bye already in use as a player/team name at position 3", false},
    };
    for (const auto &[names, text, is_sub_round] : cases) {
        const ShortNameRefusal refusal = used_name_refusal(sheet, 1, names);
        EXPECT_EQ(refusal.text, text);
        EXPECT_EQ(refusal.is_sub_round, is_sub_round) << text;
    }
}

} // namespace
