/*
 * Checks what can be asked of a build compiled from .vm4 files: a player's results, the opponents,
 * head to head meetings and the export of all matches. The fixture writes two files and compiles
 * them before each test. Tests that need other matches write their own files and compile again,
 * which replaces the earlier content.
 */
#include "archive/build_results.h"

#include "archive/current_build.h"
#include "platform/text_files.h"
#include "support/tournament.h"
#include "vm4_texts.h"

#include <gtest/gtest.h>

namespace {

// Two tournaments of overlapping days.
struct BuildResults : testing::Test, TestProgram {
    Database &db = program.peek_db;

    BuildResults()
    {
        const QString path = program.vm4_archive_path;
        // Four matches in all with the next file. The bye must stay out of results and opponents,
        // yet it is exported.
        write_text(path + "a.vm4",
                   header_of("Spring") + mixed_match +
                       singles_match({.sid = 2, .top = "Ann Fox", .bottom = "bye", .winner = "Ann Fox"}) +
                       singles_match({.sid = 3,
                                      .rid = 2,
                                      .top = "Zir Lee",
                                      .bottom = "Ann Fox",
                                      .winner = "Ann Fox",
                                      .day = "07/oct/07"}));
        // Has no header, so its heading lacks name and dates, and spells the player in capitals to
        // show that case doesn't matter.
        write_text(
            path + "b.vm4",
            singles_match({.top = "ANN FOX", .bottom = "O'Neil", .winner = "O'Neil", .day = "06/oct/07"}));
        compile_build(db, path, {"a.vm4", "b.vm4"}, [](int) {});
    }
};

// The heading expected above matches of a.vm4: name, days and file, in capitals.
const QString spring = "SPRING,FRI05OCT07-SUN07OCT07,A.VM4";
const QString mixed = "Mixed final Ann Fox(gbr)/Bo Kim(usa)(2) lost to Zir Lee(usa)/Cy Day(gbr)   6-3";

} // namespace

TEST_F(BuildResults, NewestFirstUnderTheHeadingsOfTheirFiles)
{
    // The match of 6 October comes from b.vm4 and falls between two of a.vm4, so the heading of
    // a.vm4 is expected twice.
    EXPECT_EQ(players_results(db, "ann fox"),
              QStringList({"results for ann fox", "", spring, "Open r2 Ann Fox def Zir Lee   6-1", "",
                           ",,B.VM4", "Open r1 ANN FOX lost to O'Neil   6-1", "", spring, mixed}));
}

TEST_F(BuildResults, FilesOfOneDayStayApart)
{
    const QString path = program.vm4_archive_path;
    const QString undated = singles_match({.top = "Ann Fox", .bottom = "Zir Lee", .winner = "Ann Fox"}) +
                            singles_match({.sid = 2, .top = "Ann Fox", .bottom = "Cy", .winner = "Ann Fox"});
    for (const char *file : {"c.vm4", "d.vm4"})
        write_text(path + file, undated);
    compile_build(db, path, {"c.vm4", "d.vm4"}, [](int) {});
    // Counts headings: two files with two matches each give 2. Joining the files would give 1, a
    // heading for each match 4.
    EXPECT_EQ(players_results(db, "Ann Fox").filter(".VM4").size(), 2);
}

TEST_F(BuildResults, OpponentsAndWhatWasPlayedAgainstThem)
{
    // Bo Kim is missing because he was Ann Fox's partner in the mixed final, and the bye is no
    // opponent.
    EXPECT_EQ(players_opponents(db, "Ann Fox"), QStringList({"Cy Day", "O'Neil", "Zir Lee"}));
    EXPECT_EQ(players_opponents(db, "Cy Day"), QStringList({"Ann Fox", "Bo Kim"}));
    // Told from the side of the player named first: the final that Ann Fox "lost to" reads "def"
    // here, with Cy Day's pair in front.
    EXPECT_EQ(head_to_head(db, "Cy Day", "Bo Kim"),
              QStringList({"Head to Head results for Cy Day vs Bo Kim", "", spring,
                           "doubles Mixed final Zir Lee(usa)/Cy Day(gbr) def Ann Fox(gbr)/Bo Kim(usa)(2)   "
                           "6-3"}));
    // They shared a side, and partners have not met.
    EXPECT_EQ(head_to_head(db, "Cy Day", "Zir Lee"),
              QStringList({"Head to Head results for Cy Day vs Zir Lee", "no results found"}));
}

TEST_F(BuildResults, NamesakesMeetEachOthersPartners)
{
    QString namesakes = mixed_match;
    // Makes the final Ann Fox/Bo Kim against Ann Fox/Cy Day. replace changes the local copy, so
    // other tests keep mixed_match as it is.
    write_text(program.vm4_archive_path + "c.vm4", namesakes.replace("Zir Lee", "Ann Fox"));
    compile_build(db, program.vm4_archive_path, {"c.vm4"}, [](int) {});
    EXPECT_EQ(players_opponents(db, "Ann Fox"), QStringList({"Ann Fox", "Bo Kim", "Cy Day"}));
    // Title, empty line, heading and one match: the match is listed once, though the name stands
    // on both sides.
    EXPECT_EQ(head_to_head(db, "Ann Fox", "Bo Kim").size(), 4);
}

TEST_F(BuildResults, ExportsEveryMatch)
{
    const QString path = folder.filePath("all.txt");
    // Stops the test if nothing was written, since the next line reads the file without asking
    // whether it could.
    ASSERT_TRUE(write_build_results(db, path));
    const QStringList lines = read_text(path)->split("\r\n");
    EXPECT_TRUE(lines[0].startsWith("drawtype,id,drawsize,") && lines[0].endsWith(",original_filename,"));
    // The second pair stands twice, as a side and as the winner, and names are exported in small
    // letters.
    EXPECT_EQ(lines[1], "ko,1,2,1,1.1,ann fox/bo kim,zir lee/cy day,zir lee/cy day,6-3,,2,,gbr/usa,usa/gbr,"
                        "doubles,mixed,mixed,spring,fri05oct07-sun07oct07,clay,oz (aus),a.vm4,");
    // The line of column names, four matches with the bye among them, and the empty piece after
    // the last line break.
    EXPECT_EQ(lines.size(), 6);
}
