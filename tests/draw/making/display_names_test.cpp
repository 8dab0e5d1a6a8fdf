/*
 * Checks how players, teams and pairs get their two short names, one for the first round and a
 * tighter one for the later rounds. The helpers build entries by hand, and names turns them into
 * sides, lets the given function name these and joins each side's two results. The expected
 * strings thus pin down the room, the order in which short forms are tried and what counts as
 * taken.
 */
#include "draw/making/display_names.h"

#include <gtest/gtest.h>

namespace {

EntryName player(const QString &fname, const QString &sname)
{
    return {fname + " " + sname, fname, sname, "", ""};
}

EntryName team(const QString &name)
{
    // A team has its whole name in place of a first name and no surname, which is also what pair
    // takes over for each half.
    return {name, name, "", "", ""};
}

EntryName pair(const EntryName &first, const EntryName &second)
{
    return {first.player + "/" + second.player, first.playerfname, first.playersname, second.playerfname,
            second.playersname};
}

// Each side as "first-round name|sub-round name", in the order of the draw.
QStringList names(const std::vector<EntryName> &entries,
                  int (*give)(std::vector<Side> &, const std::vector<EntryName> &))
{
    // The sides get just the full name, so the naming has to find each one's entry by it.
    std::vector<Side> sides;
    for (const EntryName &entry : entries)
        sides.emplace_back().name = entry.player;
    give(sides, entries);
    QStringList all;
    for (const Side &side : sides)
        all += side.first_round_name + "|" + side.sub_round_name;
    return all;
}

TEST(DisplayNames, are_as_long_as_the_room_allows)
{
    // Up to 18 characters stay whole in the first round, while "christopher johnson" with 19 is
    // shortened. A long pair is cut on both sides of the slash: 9+1+8 characters make 18, and
    // 6+1+6 make the 13 of the later rounds.
    const struct {
        EntryName entry;
        QString names;
    } cases[] = {
        {player("anna", "berg"), "anna berg|anna berg"},
        {player("jonathan", "smithson"), "jonathan smithson|J.Smithson"},
        {player("christopher", "johnson"), "C.Johnson|C.Johnson"},
        {player("robert", "macdonald-ross"), "R.Macdonald-ross|macdonald-ros"},
        {player("maria", "van der bergh-oosterhout"), "van der bergh-o|van der bergh"},
        {team("northern counties seniors"), "northern counties|northern coun"},
        {pair(player("john", "smith"), player("ann", "jones")), "smith/jones|smith/jones"},
        {pair(player("eleni", "papadopoulou"), player("maria", "konstantinidou")),
         "papadopou/konstant|papado/konsta"},
        {pair(team("northern counties"), team("southern counties")), "northern /southern|northe/southe"},
        {{"bye", "", "", "", ""}, "bye|bye"},
        {{"qualifier", "", "", "", ""}, "qualifier|qualifier"},
    };
    for (const auto &[entry, expected] : cases)
        EXPECT_EQ(names({entry}, name_knockout), QStringList{expected});
}

TEST(DisplayNames, differ_where_a_short_form_is_left)
{
    EXPECT_EQ(names({player("jonathan", "smithson"), player("jennifer", "smithson")}, name_knockout),
              (QStringList{"jonathan smithson|J.Smithson", "jennifer smithson|JSmithson"}));

    // Somebody else's full name is taken, also when he is named later; in a round robin it isn't yet.
    const std::vector<EntryName> entries = {player("christopher", "johnson"), team("c.johnson")};
    // Names are compared without regard to case: "c.johnson" blocks "C.Johnson", and the form
    // without the dot comes next.
    EXPECT_EQ(names(entries, name_knockout), (QStringList{"CJohnson|CJohnson", "c.johnson|c.johnson"}));
    EXPECT_EQ(names(entries, name_round_robin), (QStringList{"C.Johnson|C.Johnson", "c.johnson|c.johnson"}));
}

TEST(DisplayNames, of_teams_keep_a_short_last_word)
{
    const std::vector<EntryName> teams = {team("Grün-Weiß Staffel I"), team("Grün-Weiß Staffel II"),
                                          team("Grün-Weiß Stamm II"), team("Grün-Weiß Strand II")};
    // The cut is made before the last word, so "I" and "II" survive. In the later rounds Stamm and
    // Strand would both become "Grün-Weiß II", which is taken, so they are cut further and
    // numbered.
    EXPECT_EQ(names(teams, name_knockout),
              (QStringList{"Grün-Weiß Staff I|Grün-Weiß S I", "Grün-Weiß Staf II|Grün-Weiß II",
                           "Grün-Weiß Stamm II|Grün-We II1", "Grün-Weiß Stra II|Grün-We II2"}));
}

TEST(DisplayNames, of_namesakes_keep_their_number)
{
    const std::vector<EntryName> players = {player("Max", "Schwarzenberger"),
                                            player("Max", "Schwarzenberger 2"),
                                            player("Max", "Schwarzenberger 13")};
    // The number 2 fits behind "MSchwarzenberger" with exactly 18 characters. With 13 that form
    // would have 19, so the initial goes too.
    EXPECT_EQ(names(players, name_knockout),
              (QStringList{"M.Schwarzenberger|Schwarzenberg", "MSchwarzenberger 2|Schwarzenbe 2",
                           "Schwarzenberger 13|Schwarzenb 13"}));
}

TEST(DisplayNames, are_numbered_when_no_short_form_is_left)
{
    const EntryName smith = player("maximilian-peter", "smith");
    EXPECT_EQ(
        names(std::vector(5, smith), name_knockout),
        (QStringList{"M.Smith|M.Smith", "MSmith|MSmith", "Smith|Smith", "smith1|smith1", "smith2|smith2"}));

    // The 1 is the last number already given, so counting goes on with 2. Smith2 is in use,
    // whatever its case, and 3 is the first free one.
    DisplayNames replacement({smith}, 1); // a reloaded draw may have more numbered names than that
    for (const char *name : {"m.smith", " MSmith", "smith", "Smith2"})
        replacement.use(name);
    Side side;
    side.name = smith.player;
    replacement.make(side);
    EXPECT_EQ(side.first_round_name, "smith3");
    EXPECT_EQ(replacement.last_number(), 3);
}

TEST(DisplayNames, a_round_robin_shows_the_first_round_name_everywhere)
{
    EXPECT_EQ(names({player("jonathan", "smithson")}, name_round_robin),
              QStringList{"jonathan smithson|jonathan smithson"});
}

} // namespace
