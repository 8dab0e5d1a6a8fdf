/*
 * Checks the small text helpers at their edges: empty and blank texts, ranges beyond the end, and
 * brackets that are part of a name.
 */
#include "core/text.h"
#include "support/print.h"

#include <gtest/gtest.h>

TEST(Text, BlanksAreTrimmedButLineBreaksStay)
{
    // Only blanks are trimmed, so a text that is just a line break does not count as blank.
    EXPECT_EQ(trim_blanks(" a\r\n "), "a\r\n");
    EXPECT_EQ(trim_blanks("   "), "");
    EXPECT_TRUE(is_blank("  "));
    EXPECT_TRUE(is_blank(QString()));
    EXPECT_FALSE(is_blank("\r\n"));
}

TEST(Text, RangesCountFromOneAndStopAtTheEnd)
{
    // Both ends belong to the range: characters 4 to 8 of fri05oct07 are 05oct. A start beyond the
    // end of the text, or behind the end of the range, gives an empty text.
    EXPECT_EQ(mid_range("fri05oct07", 4, 8), "05oct");
    EXPECT_EQ(mid_range("ab", 2, 9), "b");
    EXPECT_EQ(mid_range("ab", 5, 9), "");
    EXPECT_EQ(mid_range("ab", 2, 1), "");
    EXPECT_EQ(mid_range("  ", 1, 1), "");
}

TEST(Text, BracketsOfNumbersComeAndGoButThoseOfNamesStay)
{
    EXPECT_EQ(in_brackets(" 3"), "( 3)");
    EXPECT_EQ(in_brackets("  "), "");
    // A bracket is cut off only if it holds a number, such as 3 or 4.5; (jr) and (jun) belong to
    // the name.
    EXPECT_EQ(text_after_paren("(3)Smith (jun)"), "Smith (jun)");
    EXPECT_EQ(text_after_paren("Ann (jr)"), "Ann (jr)");
    EXPECT_EQ(text_before_paren("Bob (jr) Ray(4.5)"), "Bob (jr) Ray");
    EXPECT_EQ(text_before_paren("Ann Lee(12)"), "Ann Lee");
    EXPECT_EQ(text_before_paren("Ann (jr)"), "Ann (jr)");
}

TEST(Text, MarksAndLineBreaks)
{
    EXPECT_EQ(strip_list_marks(QStringLiteral(u"fri05oct07+¿\t?^")), "fri05oct07");
    EXPECT_EQ(strip_crlf("a\r\nb"), "ab");
}

TEST(Text, LongTextsBreakAtTheFirstBlankFromCharacter150On)
{
    const QString letters(148, 'x');
    // Here the blank is character 150 and the break goes behind it. With one letter less it is
    // character 149, and the text stays whole.
    EXPECT_EQ(wrap_text(letters + "x b"), letters + "x \r\nb");
    EXPECT_EQ(wrap_text(letters + " b"), letters + " b");
}

TEST(Text, SwitchesAreOneOrZero)
{
    EXPECT_EQ(toggle_flag("1"), "0");
    EXPECT_EQ(toggle_flag("0"), "1");
    EXPECT_EQ(toggle_flag("x"), "");
}
