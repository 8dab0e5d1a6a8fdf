/*
 * Tests the drawing of a first round at two levels. place_by_chance() is run on thousands of
 * made-up entry lists and judged by check_draw(), while draw_first_round() is run on events in the
 * test database to check size, seeding, refusals and the text each side carries. The fixture holds
 * a FixedChance, so each test begins with a fresh generator and a failing draw can be repeated.
 * Tests change entries or event settings by SQL and then draw again.
 */
#include "draw/making/generator.h"

#include "core/numbers.h"
#include "doubles/teams.h"
#include "draw/edits/first_round_edits.h"
#include "draw/making/draw_config_rules.h"
#include "draw/saved_draws.h"
#include "platform/random.h"
#include "support/tournament.h"

#include <gtest/gtest.h>
#include <random>

namespace {

// Chance that takes the same course in every run.
class FixedChance : public Chance {
public:
    // The distribution includes both ends, hence limit - 1: below(8) gives 0 to 7. The limit must
    // be at least 1.
    int below(int limit) override { return std::uniform_int_distribution(0, limit - 1)(generator_); }

private:
    std::mt19937 generator_;
    // Declared after the generator, so it is destroyed first and the generator outlives it.
    Replaceable<Chance>::StandIn stand_in_{*this};
};

struct Generator : testing::Test, TestTournament {
    FixedChance chance;
    qint64 eid = add_event("singles");

    // One transaction around all inserts spares a commit for each entry, which counts with 120 of
    // them.
    void add_entries(int count)
    {
        db.transaction([&] {
            for (int number = 1; number <= count; ++number)
                add_entry(eid, QString("player %1").arg(number));
        });
    }
    FirstRound draw(Countries countries = Countries::AsStored)
    {
        return draw_first_round(db, program.init_db, eid, countries);
    }
};

QStringList names(const std::vector<Side> &sides)
{
    QStringList all;
    for (const Side &side : sides)
        all += side.name;
    return all;
}

// Takes the list of names by value because it pads and sorts it. The pattern must have as many
// positions as there are sides. A failed ASSERT leaves only this function, so the caller has to
// look for it.
void check_draw(const std::vector<Side> &sides, QStringList everybody, qint64 seeded, const Seeds &pattern)
{
    // With 5 names on 8 sides this gives 3 byes, and the list is filled up with three "bye" before
    // the sorted lists are compared.
    const auto byes = static_cast<qint64>(sides.size()) - everybody.size();
    everybody.resize(static_cast<qsizetype>(sides.size()), "bye");
    QStringList drawn = names(sides);
    std::ranges::sort(drawn);
    std::ranges::sort(everybody);
    ASSERT_EQ(drawn, everybody);

    for (size_t position = 0; position < sides.size(); ++position) {
        const Side &side = sides[position];
        // Flipping the lowest bit gives the other half of the pair: 0 and 1, 2 and 3, and so on.
        const Side &opponent = sides[position ^ 1];
        ASSERT_FALSE(side.name == "bye" && opponent.name == "bye");
        const qint64 seed = pattern[position];
        // A pattern position without a seed, or with one beyond those handed out, must carry no
        // seeding; wildcards and qualifiers are exempt from that.
        if (seed == 0 || seed > seeded) {
            ASSERT_TRUE(side.seeding.isEmpty() || side.name == "wildcard" || side.name == "qualifier");
            continue;
        }
        ASSERT_EQ(side.name, QString("player %1").arg(seed));
        ASSERT_EQ(side.seeding, QString::number(seed));
        // Byes go to the best seeds first: with 3 byes, seeds 1 to 3 must meet a bye, while seed 4
        // may meet anybody.
        ASSERT_TRUE(seed > byes || opponent.name == "bye");
    }
}

TEST_F(Generator, every_draw_is_complete_and_fair)
{
    // Read once for each size, so the 10000 runs below need no database.
    std::map<int, Seeds> patterns;
    for (int drawsize = 2; drawsize <= 128; drawsize *= 2)
        patterns[drawsize] = default_seeds(program.init_db, drawsize);
    for (int run = 0; run < 10000; ++run) {
        // About one run in eight may have up to 99 entries, the others up to 19. With at most 4
        // wildcards and 5 qualifiers the total stays at 108, within the largest pattern, and at
        // least one qualifier keeps the list from being empty. The count is declared first because
        // the number of seeds depends on it.
        const int count = random_below(random_below(8) == 0 ? 100 : 20), wildcards = random_below(5),
                  qualifiers = 1 + random_below(5), seeded = random_below(count + 1);
        std::vector<DrawEntry> entries(static_cast<size_t>(count));
        QStringList everybody = QStringList(wildcards, "wildcard") + QStringList(qualifiers, "qualifier");
        for (int number = 1; number <= count; ++number) {
            DrawEntry &entry = entries[static_cast<size_t>(number - 1)];
            entry.side.name = QString("player %1").arg(number);
            entry.seed = number <= seeded ? number : 0;
            everybody += entry.side.name;
        }
        const Seeds &pattern = patterns[drawsize_for(everybody.size())];
        check_draw(place_by_chance(entries, wildcards, qualifiers, pattern), everybody, seeded, pattern);
        // Stops at the first bad draw and prints its make-up; without this check the loop would go
        // on after a failed ASSERT in check_draw().
        if (HasFatalFailure())
            FAIL() << count << " entries, " << seeded << " seeded, " << wildcards << " wildcards, "
                   << qualifiers << " qualifiers";
    }
}

TEST_F(Generator, free_pairs_get_an_entry_on_top)
{
    add_entries(6);
    add_entry(eid, "reserve", true);
    db.run("update events set qualifiers=2");
    const FirstRound round = draw();
    // Six entries and two qualifiers fill 8 exactly, so the reserve was left out and there are no
    // byes. Four entries take the upper places, and the other two share the lower ones with the
    // qualifiers.
    ASSERT_EQ(round.sides.size(), 8);
    for (size_t top = 0; top < 8; top += 2)
        EXPECT_TRUE(round.sides[top].name.startsWith("player"));
}

TEST_F(Generator, the_size_holds_entries_wildcards_and_qualifiers)
{
    const struct {
        int entries, wildcards, qualifiers;
        qsizetype drawsize, byes;
        QString refusal;
    } cases[] = {
        {0, 0, 0, 0, 0, "no players"},
        {0, 2, 0, 2, 0, ""},
        {1, 0, 0, 2, 1, ""},
        {3, 0, 0, 4, 1, ""},
        {5, 0, 0, 8, 3, ""},
        {120, 4, 4, 128, 0, ""},
        {120, 5, 4, 0, 0, "max 128 players, you have 129,edit in draw config"},
    };
    add_entry(eid, "reserve", true);
    for (const auto &c : cases) {
        // The reserve stays through all cases, and nameless entries are added again in each.
        // Neither may count, which is why the first case still ends in "no players".
        db.run("delete from evententries where reserve=0");
        add_entries(c.entries);
        add_nameless_entries(eid);
        db.run("update events set wildcards=?, qualifiers=?", {c.wildcards, c.qualifiers});
        const FirstRound round = draw();
        EXPECT_EQ(round.refusal, c.refusal);
        EXPECT_EQ(round.sides.size(), c.drawsize) << c.entries;
        EXPECT_EQ(names(round.sides).count("bye"), c.byes) << c.entries;
    }
}

TEST_F(Generator, a_seed_that_has_no_place_is_drawn_without_it)
{
    add_entries(4);
    db.run("update evententries set seeding=1 where player in ('player 1', 'player 2')");
    db.run("update evententries set seeding=9 where player='player 3'");
    QStringList seeds;
    for (const Side &side : draw().sides)
        seeds += side.seeding;
    // The two entries that share seeding 1 come out as seeds 1 and 2. Seeding 9 is larger than the
    // draw of 4, so player 3 is drawn with none.
    EXPECT_EQ(seeds, (QStringList{"1", "", "", "2"}));
}

TEST_F(Generator, the_next_seed_takes_the_place_of_one_who_left)
{
    // Three ways for the first seed to leave an event. Each gets an event of its own with eight
    // teams, of which the first three are seeded.
    const std::pair<const char *, std::function<void(const Event &event)>> ways[] = {
        {"removed",
         [&](const Event &event) {
             DrawSetup setup = read_draw_setup(db, event.eid);
             remove_entries(db, setup, {setup.seeds.front().ent_idx});
         }},
        {"restored", [&](const Event &event) { restore_teams(db, event.eid, {"Al 1/Bo 1"}); }},
        {"replaced",
         [&](const Event &event) {
             const qint64 reserve = add_entry(event.eid, "Al 9/Bo 9", true);
             // A replacement needs a saved draw to act on, so one is drawn and saved, the reserve
             // is put in for the team at the top, and the draw is deleted to let the event be
             // drawn anew.
             KnockoutSheet sheet(draw_first_round(db, program.init_db, event.eid, {}).sides);
             ASSERT_EQ(sheet.side(1, 1).name, "Al 1/Bo 1");
             sheet.never_saved = true;
             save_draw(db, event, sheet);
             put_in_reserve({db, event, *load_knockout(db, event.eid), 1}, reserve, Countries::AsStored);
             delete_draw(db, event.eid);
         }},
    };
    for (const auto &[way, leave] : ways) {
        const Event event = *read_event(db, add_event(way, "doubles"));
        for (int number = 1; number <= 8; ++number) {
            const qint64 entry = add_entry(event.eid, QString("Al %1/Bo %1").arg(number));
            db.run("update evententries set seeding=? where ent_idx=?", {number <= 3 ? number : 0, entry});
        }
        leave(event);
        const std::vector<Side> sides = draw_first_round(db, program.init_db, event.eid, {}).sides;
        // Name and seeding are joined: "Al 2/Bo 21" is team "Al 2/Bo 2" with seed 1. The old seeds
        // 2 and 3 have moved up to 1 and 2, at the two ends of the draw.
        EXPECT_EQ(sides.front().name + sides.front().seeding, "Al 2/Bo 21") << way;
        EXPECT_EQ(sides.back().name + sides.back().seeding, "Al 3/Bo 32") << way;
    }
}

TEST_F(Generator, sides_carry_what_the_entry_says)
{
    // "Byeong" begins with "bye" and must still be drawn as a player.
    for (const char *name : {"Byeong", "Eva"})
        add_player(name, "Konstantinopoulos");
    db.run("update players set country='abc', availabilityrestrictions='late' where fname='Eva'");
    db.run(
        "insert into evententries (eid, player, playerfname, playersname, partnerfname, partnersname, psex,"
        " country, seeding)"
        " values (?, 'Byeong Konstantinopoulos/Eva Konstantinopoulos', 'Byeong', 'Konstantinopoulos', 'Eva',"
        " 'Konstantinopoulos', 'male.female', 'old', 1)",
        {eid});
    // The long surnames are cut to share a fixed width: 9 + 1 + 8 makes 18 characters for the
    // first round, 6 + 1 + 6 makes 13 for later ones.
    Side pair{.name = "Byeong Konstantinopoulos/Eva Konstantinopoulos",
              .first_round_name = "Konstanti/Konstant",
              .sub_round_name = "Konsta/Konsta",
              .country = "old",
              .seeding = "1",
              .availability = "",
              .sex = "mf"};
    EXPECT_EQ(draw().sides.front(), pair);
    // Only Eva has a country in her player record, so nothing stands before the slash.
    pair.country = "/abc";
    pair.availability = ".";
    EXPECT_EQ(draw(Countries::Refreshed).sides.front(), pair);
    // A plain draw now shows the refreshed values too, which proves that refreshing stored them
    // with the entry.
    EXPECT_EQ(draw().sides.front(), pair);
}

} // namespace
