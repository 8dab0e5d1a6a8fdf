/*
 * Runs text through the checks for typed and imported values: characters by class, unsigned and
 * signed numbers, and values that must be given. A check returns a Finding, which holds the place
 * of the first bad character and two separate wordings, one for an entry box and one for an
 * import. The tables pin both wordings, because the two can judge the same text differently.
 */
#include "core/checks.h"
#include "support/print.h"

#include <gtest/gtest.h>

TEST(Checks, EachClassHasItsCharacters)
{
    const struct {
        CharClass kind;
        QString allowed, refused;
    } cases[] = {
        {CharClass::SystemDisallow, "a (),.:", QStringLiteral(u"'\"/\\¿&#^%*")},
        {CharClass::SystemDisallowEventName, "a ,.:", QStringLiteral(u"'\"/\\¿&#^%*()")},
        {CharClass::Country, "a #", QStringLiteral(u"'\"/\\¿&^%*")},
        {CharClass::OverideNames, "a /#", QStringLiteral(u"'\"\\¿&^%*")},
        {CharClass::SearchDisallow, "O'Neill /*", "\""},
        {CharClass::ServletName, "a /:*", QStringLiteral(u"'\"¿&^%#")},
        {CharClass::FileName, "a ,_", "'\"/\\:*?<>|."},
        {CharClass::CustId, "aZ09_", QStringLiteral(u" -é.")},
        {CharClass::AlphaNumeric, "aZ09", QStringLiteral(u" _é.")},
        {CharClass::SafeName, "az09_-", QStringLiteral(u" é.")},
    };
    for (const auto &c : cases) {
        EXPECT_TRUE(check_chars(c.kind, c.allowed).ok_in_box()) << c.allowed.toStdString();
        // The allowed letter in front puts the refused character at index 1, so this also shows
        // that positions count from zero and that the letter itself passed.
        for (const QChar refused : c.refused)
            EXPECT_EQ(check_chars(c.kind, QString("a") + refused).position, 1)
                << QString(refused).toStdString();
        // Empty text passes the character classes; demanding a value is left to check_value_given.
        EXPECT_TRUE(check_chars(c.kind, "").ok_in_box());
    }
}

TEST(Checks, SayWhatIsWrongAndWhere)
{
    // A lambda without captures converts to a plain function pointer, so this check can stand in
    // the same table as check_integer and check_double.
    const auto name = [](const QString &text) { return check_chars(CharClass::SystemDisallow, text); };
    const struct {
        Finding (*check)(const QString &);
        const char *text;
        // The position counts from zero and the import wording from one: the quote in O'Brien is
        // at 1 here and "position 2" there. It is -1 when no single character is to blame, as with
        // a second point. Two blanks fail in a box but are "ok" in an import.
        int position;
        const char *box_text, *import_text;
    } cases[] = {
        {name, "O'Brien", 1, "illegal character \"'\"", "illegal character ' at position 2"},
        {check_integer, "12", -1, "", "ok"},
        {check_integer, " 5", 0, "invalid character for integer \" \"",
         "invalid character for integer at position 1"},
        {check_double, "", -1, "", "ok"},
        {check_double, "2.5", -1, "", "ok"},
        {check_double, "  ", 0, "invalid character for double \" \"", "ok"},
        {check_double, " . ", -1, "invalid double value", "invalid double/integer value"},
        {check_double, "1.2.5x", -1, "invalid double value, more than one point (.)",
         "invalid double/integer value, more than one point (.)"},
        {check_double, "-5", 0, "invalid character for double \"-\"",
         "invalid character for double/integer at position 1"},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.text);
        const Finding finding = c.check(c.text);
        // An empty box text in the table means that the value passes.
        EXPECT_EQ(finding.ok_in_box(), *c.box_text == 0);
        EXPECT_EQ(finding.position, c.position);
        EXPECT_EQ(finding.box_text, c.box_text);
        EXPECT_EQ(finding.import_text, c.import_text);
    }
}

TEST(Checks, SignedNumbers)
{
    // The order of the reasons matters: "--1" is reported for its second minus, "3-" for a minus
    // that is not in front, and "-." for having no digit although its characters are allowed.
    const struct {
        const char *text, *reason;
    } cases[] = {
        {"", ""},
        {"-2.5", ""},
        {"-.", "invalid double value"},
        {"1.2.", "invalid double value, more than one ."},
        {"--1", "invalid double value, more than one -"},
        {"3-", "invalid double value,negative sign must be first character"},
        {"-3a", "invalid character for double \"a\""},
    };
    for (const auto &c : cases)
        EXPECT_EQ(check_signed_double(c.text).box_text, c.reason) << c.text;
    EXPECT_EQ(check_value_given("  ").box_text, "value required");
    EXPECT_TRUE(check_value_given("x").ok_in_box());
}
