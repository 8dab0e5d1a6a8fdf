/*
 * Checks how days and times are written and read back: four short forms of a day, the list of
 * days, clock arithmetic in minutes, and the various stamps. Text that is no valid time gives -1,
 * and a stamp that cannot be read gives no value.
 */
#include "core/dates.h"
#include "support/print.h"

#include <gtest/gtest.h>

TEST(Dates, ADayHasFourForms)
{
    const QDate friday(2007, 10, 5);
    const DayForms forms = day_forms(friday);
    EXPECT_EQ((QStringList{forms.fmt1, forms.fmt2, forms.fmt3, forms.fmt4}),
              (QStringList{"05oct07", "fri05oct07", "fri05oct", "05oct"}));

    EXPECT_EQ(date_to_slash_text("fri05oct07"), "05/oct/07");
    EXPECT_EQ(date_to_slash_text(""), "//");
}

TEST(Dates, LiveDaysComeSixToALine)
{
    EXPECT_EQ(live_days_text({}), "days:");
    // A day without a name is shown as unscheduled. Six days fill a line, and the break comes only
    // if a seventh follows.
    EXPECT_EQ(live_days_text({"", "b", "c", "d", "e", "f"}), "days:unscheduled,b,c,d,e,f");
    EXPECT_EQ(live_days_text({"a", "b", "c", "d", "e", "f", "g", "h"}), "days:a,b,c,d,e,f,\r\ng,h");
}

TEST(Dates, HoursGoTo24)
{
    // 24 * 60 + 45 = 1485, so times just past midnight still sort after the evening before.
    EXPECT_EQ(time_to_minutes("24:45"), 1485);
    EXPECT_EQ(time_to_minutes("9:05"), 545);
    // One digit is enough for the hour, as in 9:05, but minutes need two.
    for (const char *no_time : {"", "nb", "25:00", "10:60", "10", "10:5"})
        EXPECT_EQ(time_to_minutes(no_time), -1) << no_time;
    EXPECT_EQ(add_minutes_to_time("09:50", 25), "10:15");
    // The sum does not wrap round to 00:00.
    EXPECT_EQ(add_minutes_to_time("23:30", 60), "24:00");
}

TEST(Dates, StampsAreEnglishAndOfThisCentury)
{
    const QDateTime time(QDate(2024, 3, 5), QTime(0, 7, 3), Qt::UTC);
    EXPECT_EQ(player_timestamp(time), "05-Mar-2024 00:07:03");
    EXPECT_EQ(entries_file_timestamp(time), "24-03-05 00:07:03");
    EXPECT_EQ(document_timestamp(time), "05-Mar-24 00:07:03");
    EXPECT_EQ(draw_timestamp(time), "Tuesday, March 05, 2024 00:07:03");
    EXPECT_EQ(folder_timestamp(time), "05-Mar-2024 12:07 AM");
    EXPECT_EQ(browse_timestamp(time), "Tue Mar 24 00:07:03");
    EXPECT_EQ(compact_timestamp(time), "05032024000703");

    EXPECT_EQ(parse_stamp(player_timestamp(time)), time);
    EXPECT_EQ(parse_stamp(entries_file_timestamp(time)), time);
    // Two-digit years fall in both centuries: 00 is read as 2000 and 99 as 1999.
    EXPECT_EQ(parse_stamp("00-02-29 10:00:00")->date(), QDate(2000, 2, 29));
    EXPECT_EQ(parse_stamp("99-12-31 10:00:00")->date(), QDate(1999, 12, 31));
    EXPECT_FALSE(parse_stamp(""));
    EXPECT_FALSE(parse_stamp("24-13-05 00:07:03"));
}
