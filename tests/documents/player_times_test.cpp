/*
 * Checks two documents about when players have to play: the one for chosen days and the one for a
 * single player. The fixture adds matches with common defaults and cuts the frame off the first
 * document, so that the tests compare order and wording of the lines that matter.
 */
#include "documents/player_times.h"

#include "schedule/assistant/placed_matches.h"

namespace {

const Words tennis = sports().front().words;

struct PlayerTimesTest : PlacedMatches {
    // Every match gets matchnumber 3. Without a live number it is therefore shown as "m-3", while
    // matchnumber_live 2 gives "m2". The fields of the caller stand before these defaults.
    void add(qint64 sid, const QString &top, const QString &bottom, const Place &place,
             const QString &match_state = match_live, Fields others = {})
    {
        others.insert(others.end(), {{"eventname", "Open singles"}, {"rname", "r1"}, {"matchnumber", 3}});
        add_match(sid, top, bottom, place, match_state, others);
    }

    // Cuts six heading lines and the last line, which holds the time of creation. From a document
    // of 16 lines the 9 from index 6 on remain.
    QStringList made(const QStringList &days, const PlayerTimesOptions &options)
    {
        const QStringList lines = texts(player_times(db, tennis, days, options).lines);
        EXPECT_TRUE(lines.last().startsWith("created @ "));
        return lines.mid(6, lines.size() - 7);
    }
    QStringList made_for(const QString &player) { return texts(times_of_player(db, tennis, player)); }
};

// Live and unfinished matches pass; played ones, such as match 5 below, do not.
constexpr StateFilters to_play = {.shown = {false, true, true}};

} // namespace

TEST_F(PlayerTimesTest, StandByNameThenDayAndTime)
{
    add(1, "Ann Fox", "O'Hara", {"sun", 2, "10:30"}, match_live, {{"p1_matchnote", "late"}});
    // Names are sorted without regard to case, so "ann fox" stands among the lines of "Ann Fox".
    // The qualifier gets no line of his own.
    add(2, "ann fox", "qualifier 2", {"sat", 2}, match_live, {{"matchnumber_live", 2}});
    add(3, "Al/Ann Fox", "Bo/Cy", {"sat", -1}, match_unfinished);
    add(4, "Ann Fox", "Bo", {"sat", -4}, match_live);
    add(5, "Ann Fox", "Bo", {"sat", 1}, match_played);

    // Match 1 gives two lines, match 2 one and the doubles match four, which makes 7. The match on
    // the clipboard, court -4, gives none. The note "late" belongs to p1 and so stays off O'Hara's
    // line.
    EXPECT_EQ(made({"sat12dec26", "sun13dec26"}, {.filters = to_play}),
              (QStringList{"Al Open singles fa r1 sat12dec26 m-3c(fa) (unf)",
                           "ann fox Open singles  court2 r1 sat12dec26 m2c2 ",
                           "Ann Fox Open singles fa r1 sat12dec26 m-3c(fa) (unf)",
                           "Ann Fox Open singles  court2 r1 sun13dec26 at 10:30 (late)",
                           "Bo Open singles fa r1 sat12dec26 m-3c(fa) (unf)",
                           "Cy Open singles fa r1 sat12dec26 m-3c(fa) (unf)",
                           "O'Hara Open singles  court2 r1 sun13dec26 at 10:30 ", "", "7 player times"}));
    // Explicit keeps matches with a clock time only, which moves match 1 to the top.
    EXPECT_EQ(made({"sat12dec26", "sun13dec26"},
                   {.filters = to_play, .time = TimeFilter::Explicit, .match_context = true})[0],
              "Ann Fox Open singles  court2 r1 sun13dec26 at 10:30          (Ann Fox vs O'Hara)(late)");
    // An empty list of days means no day at all, not every day.
    EXPECT_EQ(made({}, {.filters = to_play}), (QStringList{"", "0 player times"}));
    // Counted on Saturday: one live, one unfinished and one played match. Match 4 on the clipboard
    // is not counted.
    EXPECT_EQ(player_times(db, tennis, {"sat12dec26"}, {}).counts, (StateCounts{{0, 1, 1, 1}, 3}));
}

TEST_F(PlayerTimesTest, OfOnePlayerTakeNoNoticeOfDays)
{
    add(1, "Ann Fox", "O'Hara", {"sun", 2, "10:30"}, match_live, {{"p1_matchnote", "late"}});
    // A leading blank and small letters must not hide the player; the line shows the name as it
    // was asked for.
    add(2, "Bea Cox", " ann fox", {"sat", -1}, match_live, {{"matchnumber_live", 2}});
    add(3, "Ann Fox", "Bea Cox", {"sat", 1}, match_played);
    QStringList lines = made_for("Ann Fox");
    // takeLast also removes the line, so the comparisons below end before the time of creation.
    EXPECT_TRUE(lines.takeLast().startsWith("created @ "));
    EXPECT_EQ(lines.mid(1, 2),
              (QStringList{"times for Ann Fox",
                           "court=c,match=m,fa=first available court,tbc=court to be confirmed,(unf)= "
                           "unfinished match,(*)=dead match"}));
    EXPECT_EQ(lines.mid(3),
              (QStringList{"", "Ann Fox Open singles fa r1 sat12dec26-m2c(fa) ",
                           "Ann Fox Open singles court2 r1 sun13dec26-at 10:30 ", "", "2 player times", ""}));
    // Two matches made ten lines, so one makes nine. A name without matches is left with four.
    EXPECT_EQ(made_for("o'hara").size(), 9);
    EXPECT_EQ(made_for("nobody").size(), 4);
}
