/*
 * Tests how lines of one event, or of the player register, are entered into another event. A batch
 * is first judged by the kinds of its two events, which can refuse it whole; after that each line
 * is added or adds its reasons to the refusals. Singles end up in evententries and doubles as
 * requests in rawdoublesentries, which the fixture reads back as comma-joined rows. Both readers
 * look at the event in "into", so a test sets that before it calls them.
 */
#include "events/entry_batch.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

// Sam Fox has no sex on record and Lions is a team, for the refusals that depend on either.
struct Entries : ::testing::Test, TestTournament {
    Entries()
    {
        add_player("Ann", "Lee", "female");
        add_player("Eve", "Gray", "female");
        add_player("Bob", "Ray", "male");
        add_player("Carl", "Dunn", "male");
        add_player("Sam", "Fox", "");
        add_team("Lions");
    }

    // The source event holds the line already; what counts is its kind.
    BatchResult add(const char *source, const char *target, const QStringList &lines,
                    const char *source_pte = "p", const char *target_pte = "p")
    {
        // Both events are created anew on each call, so cases in a loop don't see one another's
        // entries, even under equal names.
        from = event(source, source_pte);
        into = event(target, target_pte);
        return add_entries_of_event(db, from, {.target = into, .lines = lines});
    }

    // "mixed doubles": sex and singles/doubles, its name too.
    qint64 event(const QString &kind, const char *pte = "p")
    {
        // "mixed doubles" splits at the space: section 1 gives "doubles" and section 0 "mixed".
        return add_event(kind, kind.section(' ', 1), kind.section(' ', 0, 0), pte);
    }

    QStringList rows(const QString &sql)
    {
        QStringList found;
        db.each(sql, {into}, [&](const Row &row) {
            QStringList cells;
            // An empty column leaves nothing between its commas, as in "Bob Ray,preq preq,,male,",
            // where p2 and p2sex are blank.
            for (int column = 0; column < row.columns(); ++column)
                cells << row.text(column);
            found << cells.join(',');
        });
        return found;
    }
    QStringList singles() { return rows("select player from evententries where eid=? order by ent_idx"); }
    QStringList requests()
    {
        return rows(
            "select player, partnername, p2, p1sex, p2sex from rawdoublesentries where eid=? order by rdidx");
    }

    qint64 from = 0, into = 0;
};

TEST_F(Entries, EventsOfOppositeKindsRefuseTheWholeBatch)
{
    // Players against teams is judged before sex: the first case differs in both and gets the
    // first reason. With "e" as the target's pte players are let in, so the sexes decide there. A
    // neutral source or a mixed target contradicts neither sex, hence no refusal.
    struct {
        const char *source, *source_pte, *target, *target_pte, *text;
    } const cases[] = {
        {"male singles", "p", "female doubles", "t",
         "cannot add players only event entries to teams only event"},
        {"male singles", "t", "male singles", "p",
         "cannot add teams only event entries to players only event"},
        {"male singles", "p", "female doubles", "p", " cannot add male singles to female doubles"},
        {"female doubles", "p", "male singles", "e", " cannot add female doubles to male singles"},
        {"neutral singles", "p", "female singles", "p", ""},
        {"female doubles", "p", "mixed doubles", "p", ""},
    };
    for (const auto &events : cases)
        EXPECT_EQ(add(events.source, events.target, {}, events.source_pte, events.target_pte).refusal,
                  events.text)
            << events.source << " into " << events.target;
}

TEST_F(Entries, SinglesOfANeutralEventIntoAFemaleOne)
{
    // Ann Lee goes in; Bob Ray fails on sex. "ann lee" is found regardless of case and is by then
    // a duplicate, so the order of the lines matters.
    const BatchResult result =
        add("neutral singles", "female singles", {"Ann Lee", "Bob Ray", "ann lee", "Nobody"});

    EXPECT_EQ(singles(), QStringList{"Ann Lee"});
    EXPECT_EQ(result.added, 1);
    EXPECT_EQ(result.refusals,
              (QStringList{"Bob Ray,sex=male,cannot add to female singles",
                           "ann lee already entered into female singles", "Nobody not found,stale data"}));
}

TEST_F(Entries, HowAPairEntersDoubles)
{
    // A woman and a man make one request for a mixed event, while two men become two requests with
    // "preq preq" as the partner. For a male event a mixed pair is split and the man enters alone.
    // An unknown sex refuses the pair as a whole, and two women get one joint refusal with no name
    // before the comma.
    struct {
        const char *source, *target, *line;
        QStringList requests, refusals;
    } const cases[] = {
        {"neutral doubles", "mixed doubles", "Ann Lee/Bob Ray", {"Ann Lee,Bob Ray,free,female,male"}, {}},
        {"neutral doubles",
         "mixed doubles",
         "Bob Ray/Carl Dunn",
         {"Bob Ray,preq preq,,male,", "Carl Dunn,preq preq,,male,"},
         {}},
        {"neutral doubles",
         "mixed doubles",
         "Ann Lee/Sam Fox",
         {},
         {"Ann Lee/Sam Fox,sex unknown,cannot add to mixed doubles"}},
        {"mixed doubles",
         "male doubles",
         "Ann Lee/Bob Ray",
         {"Bob Ray,preq preq,,male,"},
         {"Ann Lee,sex=female,cannot add to male doubles"}},
        {"mixed doubles", "neutral doubles", "Ann Lee/Bob Ray", {"Ann Lee,Bob Ray,free,female,male"}, {}},
        {"neutral doubles",
         "male doubles",
         "Ann Lee/Eve Gray",
         {},
         {",sex=female,cannot add to male doubles"}},
        {"male doubles",
         "mixed doubles",
         "Bob Ray/Carl Dunn",
         {"Bob Ray,preq preq,,male,", "Carl Dunn,preq preq,,male,"},
         {}},
    };
    for (const auto &team : cases) {
        const BatchResult result = add(team.source, team.target, {team.line});
        EXPECT_EQ(requests(), team.requests) << team.source << " into " << team.target << ": " << team.line;
        EXPECT_EQ(result.refusals, team.refusals);
        // Requests are counted, not players: a pair kept together adds 1, a pair split in two adds
        // 2.
        EXPECT_EQ(result.added, team.requests.size());
    }
}

TEST_F(Entries, WhoIsNamedInADoublesRequestIsEntered)
{
    into = event("neutral doubles");
    const qint64 pairs = event("mixed doubles");
    // Called directly because add() would create a new target, and the second batch has to meet
    // the entries of the first.
    add_entries_of_event(db, pairs, {.target = into, .lines = {"Ann Lee/Bob Ray"}});

    const BatchResult result =
        add_entries_of_event(db, pairs, {.target = into, .lines = {"Bob Ray/Carl Dunn", "Ann Lee/Bob Ray"}});

    EXPECT_EQ(requests().last(), "Carl Dunn,preq preq,,male,");
    // Bob Ray is already in as Ann Lee's partner, so Carl Dunn alone is added. The three refusals
    // are Bob from the first line and both players of the second.
    EXPECT_EQ(result.added, 1);
    EXPECT_EQ(result.refusals.size(), 3);

    const qint64 men = event("male doubles");
    add_players(db, {.target = men, .lines = {"Bob Ray"}});
    // Each player has a reason of their own, and the one about sex comes first although Bob Ray
    // leads the line.
    EXPECT_EQ(add_entries_of_event(db, pairs, {.target = men, .lines = {"Bob Ray/Ann Lee"}}).refusals,
              (QStringList{"Ann Lee,sex=female,cannot add to male doubles",
                           "Bob Ray already entered into male doubles"}));
}

TEST_F(Entries, APairBecomesTwoSinglesEntries)
{
    add("mixed doubles", "neutral singles", {"Ann Lee/Bob Ray"});
    EXPECT_EQ(singles(), (QStringList{"Ann Lee", "Bob Ray"}));
}

TEST_F(Entries, PlayersOfTheRegister)
{
    into = event("female singles", "p");
    // Register lines name single players or teams, and each is held against the event by itself:
    // one refusal doesn't stop the lines after it.
    EXPECT_EQ(add_players(db, {.target = into, .lines = {"Ann Lee", "Bob Ray", "Lions", "Ann Lee"}}).refusals,
              (QStringList{"Bob Ray to female singles:sexes dont match",
                           "Lions to female singles:cannot add team to a players only event",
                           "Ann Lee already entered into female singles"}));
    // From here on requests() reads this new teams-only event, where the roles turn round: the
    // player is refused and the team gets in.
    into = event("mixed doubles", "t");
    EXPECT_EQ(add_players(db, {.target = into, .lines = {"Ann Lee", "Lions"}}).refusals,
              QStringList{"Ann Lee to mixed doubles:cannot add player to a teams only event"});
    EXPECT_EQ(requests(), QStringList{"Lions,preq preq,,male,"});
}

TEST_F(Entries, AMadeDrawTakesReservesOnly)
{
    into = event("male singles");
    add_players(db, {.target = into, .lines = {"Bob Ray"}});
    // Bob Ray entered before the draw and the fee, so his row keeps reserve 0 and fee 0.0. Carl
    // Dunn comes afterwards and gets reserve 1 and the fee of that moment, 12.5. The statement has
    // no condition, which is enough with a single event.
    db.run("update events set drawdone=1, fee=12.5");
    add_players(db, {.target = into, .lines = {"Carl Dunn"}});
    EXPECT_EQ(rows("select player, reserve, eventfee from evententries where eid=? order by ent_idx"),
              (QStringList{"Bob Ray,0,0.0", "Carl Dunn,1,12.5"}));
}

} // namespace
