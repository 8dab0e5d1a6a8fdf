// Whoever tells where a match stands in the order of play names the same number.
#include "core/order_of_play.h"
#include "documents/day_schedule.h"
#include "documents/player_times.h"
#include "draw/event_draw.h"
#include "schedule/assistant/placed_matches.h"
#include "schedule/board/board_moves.h"
#include "website/reports.h"

namespace {

const QString day = "sat12dec26";

// Puts the same matches before four readers: the day schedule, the match sheet, the times of one
// player and the report for the website. They share the words in content, so a difference in a
// number cannot come from different wording.
struct OrderNumbers : PlacedMatches {
    SiteContent content{db, program.config.words()};

    OrderNumbers()
    {
        content.player_times_days = {day};
        // Either lets in matches with and without a clock time; Bea has none and Dee has one, and
        // both are expected in the report.
        content.options.in_player_times.time = TimeFilter::Either;
    }

    // Finds the first line about a player, passing over the heading "times for ...", which holds
    // the name too. Runs of blanks are reduced to one, so column widths do not matter. No line
    // gives an empty string, which is what the cases without an entry expect.
    static QString line_with(const QString &player, const QStringList &lines)
    {
        for (const QString &line : lines)
            if (line.contains(player) && !line.contains("times for"))
                return line.simplified();
        return {};
    }
    QString on_sheet(qint64 sid)
    {
        return *db.row("select * from schedule where sid=?", {sid}, [&](const Row &match) {
            return time_texts(match_play_of_row(match), content.words).caption;
        });
    }
};

} // namespace

TEST_F(OrderNumbers, AreTheSameForWhoeverReadsThem)
{
    // Live matches are counted for each court: on court 2 Bea is 1 and Dee is 2, as Ann has played
    // and Cy is not live, while Eve starts again at 1 on the court to be confirmed. Ann and Cy
    // fall back on their matchnumber, shown with a minus: -1 and -3. A clock time takes the place
    // of the number on the sheet and in the player's line.
    const struct {
        QString player;
        Place place;
        const char *state;
        QString in_schedule, on_sheet, for_player;
    } cases[] = {
        {"Ann", {"sat", 2}, match_played, "(-1)", "12dec-m-1c2", ""},
        {"Bea", {"sat", 2}, match_live, "(1)", "12dec-m1c2", "court2 r1 sat12dec26-m1c2"},
        {"Cy", {"sat", 2}, match_open, "(-3)", "12dec-m-3c2", ""},
        {"Dee", {"sat", 2, "10:30"}, match_live, "(2)", "12dec-at 10:30", "court2 r1 sat12dec26-at 10:30"},
        {"Eve", {"sat", -3}, match_live, "(1)", "12dec-m1c(tbc)", "tbc r1 sat12dec26-m1c(tbc)"},
        {"Fay", {"sat", -4, "10:30"}, match_live, "", "", ""}, // on the day's clipboard
    };
    qint64 sid = 0;
    // The sids follow the order of the table, so the second loop finds each case again by counting
    // from 1.
    for (const auto &test : cases)
        add_match(++sid, test.player, "Zoe", test.place, test.state,
                  {{"eventname", "Open"}, {"rname", "r1"}, {"matchnumber", sid}});
    live_match_numbers_do(db, day);

    const QStringList schedule = texts(day_schedule(db, content.words, day, {.filters = every_state}).lines);
    sid = 0;
    for (const auto &test : cases) {
        SCOPED_TRACE(test.player.toStdString());
        EXPECT_EQ(line_with(test.player, schedule).section(' ', 0, 0), test.in_schedule);
        EXPECT_EQ(on_sheet(++sid), test.on_sheet);
        const QString line = test.for_player.isEmpty() ? "" : test.player + " Open " + test.for_player;
        EXPECT_EQ(line_with(test.player, texts(times_of_player(db, content.words, test.player))), line);
        EXPECT_EQ(line_with(test.player, player_times_report(content)), line);
    }

    gather_to_cb(program, match_played);
    EXPECT_TRUE(texts(day_schedule(db, content.words, day, {.filters = every_state}).lines)
                    .join('\n')
                    .contains("(1) Bea vs Zoe"));
    // Bea was added with matchnumber 2. After the played matches are gathered her stored number is
    // 1, the one the schedule shows.
    EXPECT_EQ(db.number("select matchnumber from schedule where p1='Bea'"), 1);
}
