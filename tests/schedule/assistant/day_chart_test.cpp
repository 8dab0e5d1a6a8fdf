/*
 * Lays a day's matches out as boxes, bands of courts down and hours across, and compares the
 * result with matches just written to a test database. make_day_chart reads them back by day,
 * event and state filters; an empty day or event 0 sets no limit.
 */
#include "schedule/assistant/day_chart.h"

#include "core/courts.h"
#include "placed_matches.h"

TEST_F(PlacedMatches, AreBoxesOnTheBandOfTheirCourt)
{
    add_match(1, "Ann Lee", "Bo Ray", {"sat", 2, "10:30"}, match_played,
              {{"eid", 3}, {"mtseeding", "1"}, {"mwttt", "Bo Ray"}});
    add_match(2, "Ann", "Bo", {"sat", 1, "00:00"}, match_live, {{"eid", 4}});
    add_match(3, "Ann", "Bo", {"sun", cid_first_available, "09:00"}, match_unfinished, {{"eid", 4}});
    add_match(4, "Ann", "bye", {"sat", 1, "09:00"}, match_bye);
    add_match(5, "Ann", "Bo", {"sat", 1});

    // Match 3 is on Sunday, 4 is a bye and 5 has no time, so two boxes remain, while fa keeps its
    // band without one. Court 2 is one band below court 1, so its box is 630 - 345 = 285 lower.
    const DayChart chart = make_day_chart(db, "sat12dec26", 0, every_state);
    QStringList bands;
    for (const ChartBand &band : chart.bands)
        bands << band.label + "=" + band.tip;
    EXPECT_EQ(bands, (QStringList{"fa=first available", "1=court 1", "2=court 2"}));
    ASSERT_EQ(chart.boxes.size(), 2U);
    EXPECT_EQ(chart.boxes[0].tip, "(3) Ann Lee(1) lost to Bo Ray* at 10:30");
    EXPECT_DOUBLE_EQ(chart.boxes[0].place.left(), 3926.2);
    EXPECT_EQ(chart.boxes[0].place.top(), 630);
    EXPECT_EQ(chart.boxes[1].tip, "(4) Ann v Bo at 00:00");
    EXPECT_EQ(chart.boxes[1].place, QRectF(625, 345, 240, 185));

    const DayChart of_event = make_day_chart(db, "", 4, {.shown = {true, false, true, true}});
    ASSERT_EQ(of_event.boxes.size(), 1U);
    EXPECT_EQ(of_event.boxes[0].sid, 3);
    // Live match 2 is filtered out of the boxes but still counted.
    EXPECT_EQ(of_event.counts, (StateCounts{{0, 1, 1, 0}, 2}));
}

TEST_F(PlacedMatches, AreCutOffAfterAThousandBoxes)
{
    db.transaction([this] {
        for (qint64 sid = 1; sid <= 1000; ++sid)
            add_match(sid, "Ann", "Bo", {"sat", 1, "10:00"});
    });
    EXPECT_FALSE(make_day_chart(db, "", 0, every_state).is_cut);
    add_match(1001, "Ann", "Bo", {"sat", 1, "10:00"});
    add_match(1002, "Ann", "Bo", {"sat", 1, "10:00"});
    const DayChart chart = make_day_chart(db, "", 0, every_state);
    EXPECT_TRUE(chart.is_cut);
    EXPECT_EQ(chart.boxes.size(), 1000U);
    // Counting stops at the first match past the limit, which is enough to know that the chart is
    // cut: 1002 matches give 1001.
    EXPECT_EQ(chart.counts.total, 1001);
}

TEST_F(PlacedMatches, WithTimesBringTheirDayAndEventIntoTheChoosers)
{
    add_days();
    add_event("men");
    add_event("women");
    // A match on the clipboard has a time but no day, so it brings nothing into the choosers.
    add_match(1, "Ann", "Bo", {"", cid_clipboard, "10:00"}, match_live, {{"eid", 2}});
    EXPECT_TRUE(days_with_times(db).empty());
    EXPECT_TRUE(events_with_times(db, "").empty());

    add_match(2, "Ann", "Bo", {"sat", 1, "10:00"}, match_live, {{"eid", 1}});
    EXPECT_EQ(texts(days_with_times(db)), (QStringList{"all days", "sat12dec26+?"}));
    EXPECT_EQ(events_with_times(db, "sat12dec26"), (std::vector<Line>{{"all events", 0}, {"(1)men", 1}}));
    EXPECT_TRUE(events_with_times(db, "sun13dec26").empty());
}

TEST(DayChart, SomeHourLinesStandALittleToTheLeft)
{
    // An hour is (3926.2 - 625) / 10.5 = 314.4 wide, so 7 and 8 o'clock fall at 2825.8 and 3140.2;
    // their lines stand 5 and 15 to the left.
    EXPECT_DOUBLE_EQ(chart::hour_line(7), 2820.8);
    EXPECT_DOUBLE_EQ(chart::hour_line(8), 3125.2);
}
