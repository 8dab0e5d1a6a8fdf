/*
 * Checks how names are compared, capitalised, split into pairs, joined with countries and told
 * from placeholders. It also covers the real players of a match, the codes for sexes and the
 * labels of rounds. Comparison folds case and outer blanks but keeps accents and inner blanks.
 */
#include "core/names.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const Words tennis = sports().front().words;

} // namespace

TEST(Names, CompareWithoutCaseAndOuterBlanks)
{
    EXPECT_EQ(name_key(QStringLiteral(u" ÉLODIE Roy ")), QStringLiteral(u"élodie roy"));
    EXPECT_TRUE(same_name(QStringLiteral(u"ÖSTEN"), QStringLiteral(u"östen ")));
    EXPECT_FALSE(same_name("Ann  Lee", "Ann Lee"));
    EXPECT_FALSE(same_name(QStringLiteral(u"é"), "e"));
}

TEST(Names, FirstLetterIsTheOnlyCapital)
{
    // Lower case depends on the place in a word: a Greek sigma takes its final form at the end of
    // a word, but not when it stands alone. The Turkish capital with a dot must not leave a loose
    // dot behind, and the last script needs two QChar units per letter.
    const std::pair<const char *, const char *> names[] = {
        {"mcDONALD", "Mcdonald"},
        {" van  der berg", "Van der berg"},
        {"éLODIE", "Élodie"},
        {"ΝΙΚΟΣ", "Νικος"},
        {"ΠΑΠΑΣ-ΣΟΥΣΟΣ Σ", "Παπας-σουσος σ"},
        {"İBRAHİM", "İbrahim"},
        {"I\u0307brahi\u0307m", "İbrahim"},
        {"kır", "Kır"},
        {"ნინო", "ნინო"},
        {"𞤆𞤓𞤂", "𞤆𞤵𞤤"},
        {"", ""},
    };
    for (const auto &[typed, stored] : names)
        EXPECT_EQ(firstcap(typed), QString(stored)) << typed;
}

TEST(Names, PairsSplitAtTheFirstSlash)
{
    EXPECT_EQ(split_pair("A / B"), (Pair{"A", "B", true}));
    EXPECT_EQ(split_pair(" Lions "), (Pair{"Lions", "", false}));
    // Only the first slash divides, so the second half keeps the others. The flag tells "A/" from
    // "A", whose second half is empty too.
    EXPECT_EQ(split_pair("A/B/C"), (Pair{"A", "B/C", true}));
}

TEST(Names, CountriesStandBehindTheirPlayer)
{
    EXPECT_TRUE(is_single_country(" GBR "));
    // An empty country is accepted, while a slash or a fourth letter is not.
    EXPECT_TRUE(is_single_country(""));
    EXPECT_FALSE(is_single_country("G/U"));
    EXPECT_FALSE(is_single_country("GBRX"));

    EXPECT_EQ(name_with_country("A/B", true, "gbr/usa"), "A(gbr)/B(usa)");
    // Countries are dealt out by position, so with one country for a pair the second player gets
    // no brackets.
    EXPECT_EQ(name_with_country("A / B", true, "gbr"), "A(gbr)/B");
    EXPECT_EQ(name_with_country("Ann", true, "gbr"), "Ann(gbr)");
    EXPECT_EQ(name_with_country("Ann", true, " "), "Ann");
    // Without the flag the name comes back as it was, blanks round the slash included.
    EXPECT_EQ(name_with_country("A / B", false, "gbr"), "A / B");
}

TEST(Names, PlaceholdersAreNoPlayers)
{
    // Folded reading ignores case and outer blanks; reading as written does not. In both, the
    // placeholder word must stand at the start and must not run on into other letters, so "Byeong
    // Kim" and "byers" are players.
    const struct {
        const char *name;
        Placeholder folded, as_written;
    } cases[] = {
        {"  ", Placeholder::Empty, Placeholder::Empty},
        {"bye", Placeholder::Bye, Placeholder::Bye},
        {"Bye", Placeholder::Bye, Placeholder::None},
        {" wildcard 2", Placeholder::Wildcard, Placeholder::None},
        {"qualifier12", Placeholder::Qualifier, Placeholder::Qualifier},
        {"Byeong Kim", Placeholder::None, Placeholder::None},
        {"byers", Placeholder::None, Placeholder::None},
        {"Jo Mcwildcard", Placeholder::None, Placeholder::None},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.name);
        EXPECT_EQ(placeholder_kind(c.name), c.folded);
        EXPECT_EQ(placeholder_kind(c.name, Reading::AsWritten), c.as_written);
    }
}

TEST(Names, PlayersOfAMatchAreTheRealOnes)
{
    TestTournament tournament;
    tournament.add_match(1, "Ann Lee", "bye");
    tournament.add_match(2, "Ann Lee / Bo Ray", "Cy Fox/");
    tournament.add_match(3, "", "");

    EXPECT_EQ(match_players(tournament.db, 1).names, QStringList{"Ann Lee"});
    EXPECT_EQ(match_players(tournament.db, 2).names, (QStringList{"Ann Lee", "Bo Ray", "Cy Fox"}));
    // A match with two empty sides has no names, just like a match that does not exist; found
    // tells them apart.
    EXPECT_TRUE(match_players(tournament.db, 3).found);
    EXPECT_TRUE(match_players(tournament.db, 3).names.isEmpty());
    EXPECT_FALSE(match_players(tournament.db, 4).found);
}

TEST(Names, SexCodes)
{
    EXPECT_EQ(sex_code("male.female"), "mf");
    EXPECT_EQ(sex_code("female"), "f");
    // The words are matched in lower case, so "Male" gives no code.
    EXPECT_EQ(sex_code("Male"), "");
}

TEST(Names, RoundsAreSpelledOut)
{
    // "5.7" is round 5 of 7: the draw has 2^7 = 128 places and 2^(7-5+1) = 8 players are left. A
    // round beyond the last, or more than 7 rounds, gives empty brackets. A slash means a match of
    // a group instead.
    const struct {
        const char *short_name, *label;
    } cases[] = {
        {"1.7", "(r1,round of 128,ds=128),"},
        {"5.7", "(r5,round of 8,ds=128,quaters),"},
        {"4.5", "(r4,round of 4,ds=32,semis),"},
        {"1.1", "(r1,round of 2,ds=2,final),"},
        {"1.8", "(),"},
        {"3.2", "(),"},
        {"", "(),"},
        {" 3 / 10 ", "(rr,match 3 of 10),"},
    };
    for (const auto &c : cases)
        EXPECT_EQ(round_label(c.short_name, tennis), c.label);
}
