/*
 * Imports and exports players in two line formats, the full one with 16 fields and a short one
 * with names, sex, country and the player or team flag, and checks the extracts made for other
 * tools. The tests import lines, read the tables or the log, and often export again to compare.
 * Names are unique in the database, so a test must delete the players before it can import the
 * same ones a second time.
 */
#include "interchange/player_files.h"

#include "interchange/load_entries.h"
#include "interchange/player_extracts.h"
#include "players/player_rules.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct PlayerFilesTest : testing::Test, TestTournament {
    ImportResult import(const QStringList &lines, const PlayerFormat &format = whole_players, qint64 fid = 0)
    {
        return import_players(db, format, {"a." + format.name, lines}, fid);
    }
    // What the log says of a single refused line.
    QStringList refusal(const QString &line, const PlayerFormat &format = whole_players)
    {
        const ImportResult result = import({line}, format);
        EXPECT_EQ(result.errors, 1) << line.toStdString();
        // Five lines come before the reason: the title, the file, two empty ones and the refused
        // line.
        return result.log.mid(5);
    }
};

// A line of names with one field after another: first name, second name, sex, country, player or team.
QString names(const QString &fields)
{
    return QString(fields).replace(',', '^') + "^";
}

// Capitals and the blank after the first name are deliberate: the export below shows them cleaned
// up, with LEE as Lee and Female as female.
const QString zir = "Zir ^LEE^A@B.ORG^01/02/1990^1 High Street^Town^^^GBR^^^Female^12^3^^1^";

TEST_F(PlayerFilesTest, carry_players_and_teams_into_another_tournament)
{
    // The empty line is no error. The team loses its second name, and the text after its sixteenth
    // ^ is ignored.
    const ImportResult result =
        import({zir, "", "THE ACES^dropped^^^^^^^^^^male^^^^0^ignored", "a^b^"}, whole_players, 7);
    EXPECT_EQ(result.imported, 2);
    EXPECT_EQ(result.errors, 1);
    EXPECT_EQ(result.log, (QStringList{"vm1 file import errors", "file: a.vm1", "", "", "line: a^b^",
                                       "expecting 16 ^, got 2 ^"}));
    EXPECT_EQ(player_file(db, whole_players),
              (QStringList{"The aces^^^^^^^^^^^male^^^^0^",
                           "Zir^Lee^a@b.org^01/02/1990^1 high street^town^^^gbr^^^female^12^3^^1^"}));
    // Given ids set the order, and 9, which nobody has, is skipped. Without ids, as above, the
    // team comes first although it was imported second.
    EXPECT_EQ(player_file(db, player_names, std::vector<qint64>{1, 9, 2}),
              (QStringList{"Zir^Lee^female^gbr^1^", "The aces^^male^^0^"}));
    EXPECT_EQ(db.number("select count(*) from players where fid=7 and timestamp<>''"), 2);

    // The closing ^ is missing, so there are only four, and the line is still accepted.
    EXPECT_EQ(import({"Ann^Lee^female^gbr^1"}, player_names).imported, 1); // saved by a spreadsheet
    db.run("delete from players where fname='Ann'");

    // The stored name is "Zir Lee", so the search for an existing player ignores case.
    EXPECT_EQ(refusal(zir), QStringList("error description: Zir LEE already in db"));
    // A line break or a ^ inside a value would split its line or shift its fields. The export
    // writes each as one blank, which is why both lines can be read back.
    db.run("update players set address='1 High Street' || char(13) || char(10) || 'Leeds', club='a^b'");
    const QStringList written = player_file(db, whole_players);
    db.run("delete from players");
    EXPECT_EQ(import(written).imported, 2);
    EXPECT_EQ(db.text("select address || ',' || club from players where sname='Lee'"),
              "1 high street leeds,a b");
}

TEST_F(PlayerFilesTest, say_which_field_is_refused)
{
    const QString long_name(51, 'a');
    const struct {
        QString line;
        // A null text stands for long_name, which the loop fills in because it is no literal. At
        // 51 letters it is one over the limit.
        const char *field, *text, *description;
    } cases[] = {
        {" ,,male,,1", "1", " ", "first name/teamname required"},
        {long_name + ",Lee,male,,1", "1", nullptr, "first name length must be <= 50 characters"},
        {" O/x,Lee,male,,1", "1", " O/x", "illegal character / at position 2"},
        {"Wildcard Jones,Lee,male,,1", "1", "Wildcard Jones", " first name cannot contain word 'wildcard'"},
        {"Bye,Lee,male,,1", "1", "Bye", " first name cannot equal 'bye'"},
        {"Ann,O/Brien,male,,1", "2", "", "illegal character / at position 2"},
        {"Ann,qualifiers,male,,1", "2", "", "second name cannot contain word 'qualifier'"},
        {" ,Lee,male,,0", "1", " ", "first name/teamname required"},
        {"Ann Gray,,female,,1", "2", "", "second name required"},
        {"Ann,Lee,mixed,,1", "3", "mixed", "sex must be either male or female"},
        {"Ann,Lee,,,1", "3", "", "sex must be either male or female"},
        {"Ann,Lee,male,GB-1,1", "4", "gb-1", "country code length must be <= 3 characters"},
        {"Ann,Lee,male,G-B,1", "4", "g-b", "from code can be alphanumeric only"},
        {"Ann,Lee,male,,X", "5", "x", "player/team indicator must be eitehr 1 or 0"},
    };
    for (const auto &c : cases) {
        const QString text = c.text ? QString(c.text) : long_name;
        EXPECT_EQ(refusal(names(c.line), player_names),
                  (QStringList{QString("error at field: ") + c.field, "error text: " + text,
                               QString("error description: ") + c.description}));
    }
    // These are near misses of the refusals above: "wildcard" comes second in the first name here,
    // and Byers merely starts with "bye".
    EXPECT_EQ(import({names("Jo Wildcard,Byers,male,,1")}, player_names).imported, 1);
    EXPECT_EQ(refusal(QString(zir).replace("A@B.ORG", QString(201, 'a'))).last(),
              "error description: email length must be <= 200 characters");
}

TEST_F(PlayerFilesTest, take_whom_entries_files_brought)
{
    // The second argument fills both name fields, so it brings its own ^ between them; "Madonna^"
    // leaves the second name empty.
    const QString player =
        "t^z^%1^%2^^^^m^" + QString(60, 's') + "^" + QString(60, 't') + "^^^^^^^^^^%3^^^^%4^/^";
    const QString file = "t^z^5^^Zico^^^^m^/^" + // who has no first name, and no more fields
                         player.arg("1", "Sean^O'Neill", QString(60, 'c'), "1") +
                         player.arg("2", "Madonna^", "", "1") +
                         player.arg("3", "The Manchester Rovers 2^", "", "0");
    ASSERT_TRUE(load_entries(program, file));
    const Records browsed(program.peek_db, "browse_");
    // The name with a slash is added for browsing only. An import line with a slash is refused, so
    // the export has to turn it into a hyphen.
    ASSERT_TRUE(read_entries_to_browse(browsed, file + player.arg("4", "Kim^Groß/Klein", "", "1")));
    for (const PlayerFormat &format : {whole_players, player_names}) {
        const QStringList written = player_file(browsed, format);
        // The lines come from the browsed tables, so emptying the tournament does not affect them.
        // Without this the second format would find each name already in the database.
        db.run("delete from players");
        // A log without refusals has three lines, so nothing may follow them. Even those with a
        // single name get through, although the import demands a second name from a player.
        EXPECT_EQ(import(written, format).log.mid(3), QStringList());
        EXPECT_EQ(
            db.text("select group_concat(player, ',') from (select player from players order by player)"),
            "Kim Groß-klein,Madonna,Sean O'neill,The manchester rovers 2,Zico");
    }
}

TEST_F(PlayerFilesTest, leave_nothing_of_a_file_that_fails_in_the_middle)
{
    // The trigger fails the third insert, after two players have gone in. Such a failure is thrown
    // and not logged like a refused line, and the first two must be gone as well.
    db.run(
        "create trigger full before insert on players when new.pid=3 begin select raise(abort, 'full'); end");
    EXPECT_THROW(import({names("A,B,male,,1"), names("C,D,male,,1"), names("E,F,male,,1")}, player_names),
                 DatabaseError);
    EXPECT_FALSE(db.exists("select 1 from players"));
}

TEST_F(PlayerFilesTest, give_other_tools_what_is_known_of_the_chosen_players)
{
    for (const char *name : {"Ann", "Bob", "Cid"})
        add_player(name, "Lee");
    db.run("update players set email='b@b.org', rating='5', message='late' || char(10) || 'monday',"
           " address1='1 High St', address2='Leeds', address='1 High St Leeds' where pid=2");
    // Ann's address no longer matches its separate parts, so her extract has the whole address and
    // an empty second field. Bob's still matches, and his is given in two parts.
    db.run("update players set email='a@b.org', address='moved', address1='1 High St' where pid=1");
    const std::vector<qint64> chosen = {2, 3, 1};
    // One list for each extract, in the order of player_extracts. The lines follow the chosen ids,
    // 2 before 1, and Cid, of whom nothing is known, appears in none.
    const QStringList expected[] = {
        {"Bob Lee^b@b.org^", "Ann Lee^a@b.org^"},
        {"b@b.org", "a@b.org"},
        {"Bob Lee^1 High St^Leeds^", "Ann Lee^moved^^"},
        {"Bob Lee^5^^"},
        {"Bob Lee^late\nmonday^"},
        {},
    };
    int list = 0;
    for (const QStringList &lines : expected)
        EXPECT_EQ(player_extract(db, player_extracts[list++], chosen), lines);
}

} // namespace
