/*
 * Saves tournaments as results files and opens such files into tables, then compares the text, the
 * rows and the messages. The tournament to save is in db, and what is read goes into files, in
 * tables that begin with vm4_single_. In the text a ^ closes each field and a marker ends each
 * record: tmentendmarker for the header, ¿ for an event, & for a match. Opening a file replaces
 * the one opened before, but only if all of it can be read.
 */
#include "archive/results_file.h"

#include "archive/stored_results.h"
#include "core/schema.h"
#include "platform/text_files.h"
#include "support/drawn_events.h"
#include "vm4_texts.h"

#include <gtest/gtest.h>

namespace {

struct ResultsFiles : testing::Test, DrawnEvents {
    QString file = folder.filePath("t.vm4");
    Database &files = program.peek_db;

    bool open(const QString &text)
    {
        write_text(file, text);
        return open_results_file(files, file, "t.vm4").has_value();
    }
    // Gives the first row by rowid, or an empty list when the table has none. The columns go into
    // the SQL as they stand, so one string can name several.
    QStringList stored(const QString &columns, const QString &table = "schedule")
    {
        return files
            .row("select " + columns + " from vm4_single_" + table + " order by rowid limit 1", {},
                 [](const Row &row) { return row.texts(); })
            .value_or(QStringList());
    }
    qint64 matches() { return files.number("select count(*) from vm4_single_schedule"); }
};

} // namespace

TEST_F(ResultsFiles, WritesTheRecordsOfATournament)
{
    // These values contain what the format needs for itself. The line break in the address and the
    // ^ in the surface each become a space, and the venue & gets a space behind it, which keeps it
    // different from the marker of a match.
    db.run("update tournament set tournament='Spring', dates='fri05oct07-sun07oct07', "
           "address='12 High St'||char(13)||char(10)||'Leeds', surface='a^b', venue='&'");
    // Event 2 has drawdone 0 and is left out of the file.
    db.run("insert into events (eid, eventname, singdobs, sex, drawsize, drawdone, timestamp_text) "
           "values (1, 'Mixed', 'doubles', 'mixed', 2, 1, 'now'), (2, 'undrawn', '', '', 0, 0, '')");
    // No day is given for the match, and the file shows 05/oct/07, the first day of the
    // tournament's dates.
    db.run(
        "insert into schedule (sid, eid, match, rid, rname, rsname, mt, mb, mtttt, mbttt, mtfrn, mttag, "
        "mbfrn, mbtag, mwtag, matchscore, mt_country, mb_country, mtseeding, mtsex, mbsex, eventname, "
        "singdobs, evtsex, drawtype, ds, p1, p2, p3, p4) values (1, 1, 1, 1, 'final', '1.1', '1.1', '1.2', "
        "'Ann Fox/Bo Kim', 'Zir Lee/Cy Day', 'Ann Fox/Bo Kim', 'Fox/Kim', 'Zir Lee/Cy Day', 'Lee/Day', "
        "'Lee/Day', '6-3', 'gbr/usa', 'usa/gbr', '2', 'fm', 'fm', 'Mixed', 'doubles', 'mixed', 'ko', 2, "
        "'Ann Fox', 'Bo Kim', 'Zir Lee', 'Cy Day')");
    ASSERT_TRUE(write_vm4_file(db, file));
    const QString records = "Spring^fri05oct07-sun07oct07^& ^12 High St Leeds^^a b^tmentendmarker^\r\n"
                            "1^Mixed^doubles^mixed^ko^2^0^now^¿^\r\n";
    EXPECT_EQ(*read_text(file), records + mixed_match + "\r\n");
    ASSERT_TRUE(open_results_file(files, file, "t.vm4"));
    EXPECT_EQ(stored("address, venue, fn", "events"), QStringList({"12 High St Leeds", "& ", "t.vm4"}));

    // Without a tournament the header is still written, as six empty fields and the marker.
    // Without events the match follows at once.
    db.run("delete from tournament");
    db.run("delete from events");
    db.run("update schedule set points1=1.5, scheduledate='sat06oct07'");
    ASSERT_TRUE(write_vm4_file(db, file));
    EXPECT_TRUE(read_text(file)->startsWith("^^^^^^tmentendmarker^\r\n1^1^1^"));
    EXPECT_TRUE(read_text(file)->contains("^6-3^^1.5^0^") && read_text(file)->contains("^06/oct/07^&^"));
    // With neither a day of its own nor a tournament to take one from, the match is written with
    // 1/1/1900.
    db.run("update schedule set scheduledate=''");
    ASSERT_TRUE(write_vm4_file(db, file));
    EXPECT_TRUE(read_text(file)->contains("^1/1/1900^&^"));
    // The folder none does not exist, so the file cannot be created.
    EXPECT_FALSE(write_vm4_file(db, folder.filePath("none/t.vm4")));
}

TEST_F(ResultsFiles, EveryDrawComesBackAsItWasSaved)
{
    knockout(8);
    group(3);
    // Only the group and round 1 get winners, so matches with and without one both make the trip.
    db.run("update schedule set mwtag=mttag, mwttt=mtttt, matchscore='6-1' where drawtype='rr' or rid=1");
    ASSERT_TRUE(write_vm4_file(db, file));
    ASSERT_TRUE(open_results_file(files, file, "t.vm4"));
    // Joined by ||, the whole row turns null as soon as one column is null, so a column added here
    // must not hold null or the comparison loses the rest of the row.
    const QString columns =
        "sid||eid||match||rid||rname||mt||mb||mtttt||mbttt||mttag||mwtag||mwttt||p1||p2||p3";
    const auto all = [&](Database &from, const QString &table) {
        return from.rows("select " + columns + " from " + table + " order by sid", {},
                         [](const Row &row) { return row.text(0); });
    };
    // The full name of the winner, mwttt, has no field in the file. It is found again by comparing
    // the winner's short name with those of the two sides.
    EXPECT_EQ(all(files, "vm4_single_schedule"), all(db, "schedule"));
}

TEST_F(ResultsFiles, TellWhoWonWhereBothSidesHaveOneShortName)
{
    knockout(4);
    // Apart from case and a space the two short names are equal, and the file tells the winner by
    // short name alone. Full names therefore take the place of the short ones, also in the match
    // that nobody has won.
    db.run("update schedule set mttag='Lee', mbtag='lee ' where rid=1");
    db.run("update schedule set mwtag='lee ', mwttt=mbttt where rid=1 and match=1");
    ASSERT_TRUE(write_vm4_file(db, file));
    ASSERT_TRUE(open_results_file(files, file, "t.vm4"));
    const auto sides_and_winner =
        files.rows("select mttag, mbtag, mwtag, mwttt from vm4_single_schedule where rid=1 order by sid", {},
                   [](const Row &match) { return match.texts().join(','); });
    EXPECT_EQ(sides_and_winner, (std::vector<QString>{"P1,P2,P2,P2", "P3,P4,,"}));
}

TEST_F(ResultsFiles, CompletesWhatAFileLeavesOut)
{
    ASSERT_TRUE(open(header_of("Spring") + mixed_event + mixed_match));
    // The record has Ann Fox in the places of both p1 and p2, so Bo Kim is taken from the joint
    // name Ann Fox/Bo Kim. The winner Lee/Day is the short name of the bottom side, which gives
    // Zir Lee/Cy Day.
    EXPECT_EQ(stored("p1, p2, p3, p4, mwttt, dts_date, tn, fn"),
              QStringList({"Ann Fox", "Bo Kim", "Zir Lee", "Cy Day", "Zir Lee/Cy Day", "2007-10-05", "Spring",
                           "t.vm4"}));
    EXPECT_EQ(stored("sex, venue", "events"), QStringList({"mixed", "Club"}));

    // Now both sides are called Lee/Day, so the short name no longer decides who won and mwttt
    // stays empty rather than naming a side by chance.
    QString same_tags = mixed_match;
    same_tags.replace("Fox/Kim^", "Lee/Day^").replace("05/oct/07", "1/1/1900");
    ASSERT_TRUE(open(same_tags));
    EXPECT_EQ(stored("mwttt, dts_date, tn"), QStringList({"", "1900-01-01", ""}));
}

TEST_F(ResultsFiles, AFileIsStoredWholeOrNotAtAll)
{
    const QString good = header_of("Spring") + mixed_event + mixed_match;
    ASSERT_TRUE(open(good + mixed_match));
    // Each of these follows a header, an event and a match, so it is record 4. An extra 1^ in
    // front moves the fields one place on, and the empty one behind the score lands where the top
    // side's points belong. 2147483648 is one more than a 32-bit int can hold.
    const std::pair<QString, QString> bad[] = {
        {"x" + mixed_match, "the match's id cannot be \"x1\""},
        {mixed_match.mid(1), "the match's id is missing"},
        {mixed_event.mid(1), "record 4, event \"Mixed\": the event's id is missing"},
        {QString(mixed_match).replace("05/oct/07", "some day"),
         "record 4, match \"Ann Fox/Bo Kim\" - \"Zir Lee/Cy Day\": the day cannot be \"some day\""},
        {"1^" + mixed_match, "the top side's number of points is missing"},
        {"214748364" + QString(mixed_match).replace(0, 1, "8"), "the match's id cannot be \"2147483648\""},
        {QString(mixed_event).replace("^¿", QString(9, '^') + "¿"), "it has too many fields"},
    };
    for (const auto &[record, reason] : bad) {
        write_text(file, good + record);
        const auto opened = open_results_file(files, file, "t.vm4");
        EXPECT_FALSE(opened) << record.toStdString();
        EXPECT_TRUE(opened.fault().contains(reason)) << opened.fault().toStdString();
    }
    EXPECT_FALSE(open_results_file(files, folder.filePath("none.vm4"), "none.vm4"));
    // The two matches are those of the first open; none of the failures has touched them.
    EXPECT_EQ(matches(), 2);

    // Text without a complete record opens as a file with no matches. A record cut off after 99
    // characters never reaches its marker and is dropped. Line breaks are skipped wherever they
    // fall, even inside Fox.
    const std::pair<QString, int> readable[] = {
        {"", 0},
        {"quite different", 0},
        {good + mixed_match.left(99), 1},
        {QString(good).replace("^", "\r\n^").replace("Fox", "F\nox"), 1},
    };
    for (const auto &[text, count] : readable) {
        EXPECT_TRUE(open(text)) << text.toStdString();
        EXPECT_EQ(matches(), count);
    }
    EXPECT_EQ(stored("p1"), QStringList("Ann Fox"));
}
