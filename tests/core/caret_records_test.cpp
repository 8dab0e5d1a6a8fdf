/*
 * Checks that free text cannot end a caret-closed field early or pass for one of the given marks.
 */
#include "core/caret_records.h"
#include "support/print.h"

#include <gtest/gtest.h>

TEST(CaretRecords, AValueBreaksNoRecord)
{
    const QStringList marks = {"/", "no_error"};
    const std::pair<const char *, const char *> cases[] = {
        {"late\r\nmonday", "late monday"},
        {"late \r\nmonday", "late monday"},
        {"a\n\nb\rc", "a b c"},
        {"a^b", "a b"},
        {"/", "/ "},
        {"/\r\n", "/ "},
        {"a/b", "a/b"},
        {"no_error", "no_error "},
        {"  a ", "  a "},
        {"", ""},
    };
    for (const auto &[value, field] : cases)
        EXPECT_EQ(clean_field(value, marks), field) << value;
    // A caret closes the last field too, and an empty field keeps its place.
    EXPECT_EQ(caret_record({"Zir", "", "/"}, marks), "Zir^^/ ^");
}
