/*
 * Checks the lines of an entries file, which hold a title, the events, the players and then the
 * entries, and the remarks on what had to be left out. Doubles can be written in two forms, as
 * resolved pairs or as the requests behind them, and most tests compare the two on the same data.
 * The fixture mixes clean rows with awkward ones: a name in odd spelling, an entry without a
 * player, line breaks in a message and a player without a timestamp.
 */
#include "interchange/entries_file.h"

#include "doubles/raw_rows.h"
#include "platform/clock.h"
#include "support/tournament.h"

#include <QFile>
#include <gtest/gtest.h>

namespace {

// Peter Brown has no timestamp, so the file gives him the present time; a fixed one makes his line
// "26-07-04 09:05:01" in every run.
struct FixedClock : Clock {
    QDateTime now() const override { return {{2026, 7, 4}, {9, 5, 1}}; }
};

struct EntriesFileTest : testing::Test, TestTournament {
    FixedClock clock;
    // Declared after the clock that it is given, so it is made later and gone before the clock is.
    Replaceable<Clock>::StandIn stand_in{clock};

    EntriesFileTest()
    {
        // The line break in the message has to become one space, since a player is a single line
        // of the file. The club "/" is written as "/ ", which keeps it apart from the "/" that
        // ends the line.
        db.run(
            "insert into players (pid, player, fname, sname, sex, address, address1, country, club, message,"
            " timestamp) values (12, 'Zir Lee', 'Zir', 'Lee', 'female', '1 High St', '1 High St', 'gbr', '/',"
            " 'late' || char(13) || char(10) || 'monday', '05-Mar-2008 14:03:22')");
        db.run("insert into players (pid, player, fname, sname, sex, address, address1) values"
               " (13, 'Peter Brown', 'Peter', 'Brown', 'male', 'moved', '1 High St')");
        add_event("Ladies", "singles", "neutral", "p");
        add_event("Mixed", "doubles", "mixed", "p");
        add_entry(1, " zir LEE");
        // No player has this name, so the entry is the one counted in left_out. " zir LEE" above
        // is found in spite of its case and space.
        add_entry(1, "Nobody");
        db.run("insert into evententries (eid, sd, player, p1name, partner, partnerfname, partnersname, psex)"
               " values (2, 'doubles', 'Peter Brown/Zir Lee', 'Peter Brown', 'Zir Lee', 'Zir', 'Lee',"
               " 'male.female')");
        add_raw_entry(db, 2, "m Peter Brown");
    }
};

TEST_F(EntriesFileTest, holds_events_players_and_entries)
{
    const EntriesFile file = entries_file(db, "Spring Open", DoublesForm::Resolved);
    EXPECT_EQ(file.lines,
              (QStringList{
                  "Spring Open^%^",
                  "1^Ladies^n^p^0^singles^'^",
                  "2^Mixed^x^p^0^doubles^'^",
                  "08-03-05 14:03:22^est^12^Zir^Lee^^^^female^1 High St^^^^^gbr^^^^^^/ ^^^late monday^1^/^",
                  "26-07-04 09:05:01^est^13^Peter^Brown^^^^male^moved^^^^^^^^^^^^^^^1^/^",
                  "12^1^^^^\\^",
                  "13^2^Zir^Lee^female^\\^",
              }));
    EXPECT_EQ(file.left_out, 1);
    // mid(5) skips the title, two events and two players. In this form the request stands in place
    // of the pair, with preq for the partner still wanted.
    EXPECT_EQ(entries_file(db, "", DoublesForm::Requests).lines.mid(5),
              (QStringList{"12^1^^^^\\^", "13^2^preq^preq^^\\^"}));
    // An entry without a name must not be matched to a player without one, so left_out rises to 2.
    add_player("", "");
    add_entry(1, "");
    EXPECT_EQ(entries_file(db, "", DoublesForm::Resolved).left_out, 2);
}

TEST_F(EntriesFileTest, tells_what_its_form_has_no_place_for)
{
    // Makes reserves of the singles entry and the pair, but not of the entry that is left out
    // anyway.
    db.run("update evententries set reserve=1 where player<>'Nobody'");
    add_raw_entry(db, 2, "f Zir Lee", "m Peter Brown");
    EXPECT_EQ(entries_file(db, "", DoublesForm::Requests).remarks(),
              (QStringList{"1 entries left out,player not found", "2 reserves will come back as entries"}));
    // With its request gone, the pair of Peter and Zir has nothing behind it and counts as made by
    // hand.
    db.run("delete from rawdoublesentries where rdidx=2");
    EXPECT_EQ(entries_file(db, "", DoublesForm::Requests).remarks().value(1),
              "1 pairs made by hand left out");
    EXPECT_EQ(entries_file(db, "", DoublesForm::Resolved).remarks().value(1),
              "1 doubles requests left out,they have no partner yet");
    db.run("update rawdoublesentries set p1='taken'");
    EXPECT_EQ(entries_file(db, "", DoublesForm::Resolved).remarks().size(), 2);
    add_raw_entry(db, 2, "m Peter Brown", "f Ann Lee"); // whose partner stands in a pair with another
    db.run("update rawdoublesentries set p1='taken'");
    EXPECT_EQ(entries_file(db, "", DoublesForm::Resolved).requests_left_out, 1);
}

TEST_F(EntriesFileTest, tells_players_of_one_name_apart_where_the_entries_do)
{
    db.run("insert into players (pid, player) values (14, 'Zir Lee'), (15, 'Peter Brown')");
    // Two players now share each name, and only the pid in the entry tells which is meant. The
    // names alone would lead to 12 and 13 as before.
    db.run("update evententries set pid=14 where player=' zir LEE'");
    db.run("update rawdoublesentries set pid=15");
    EXPECT_EQ(entries_file(db, "", DoublesForm::Requests).lines.mid(7),
              (QStringList{"14^1^^^^\\^", "15^2^preq^preq^^\\^"}));
}

TEST_F(EntriesFileTest, is_for_its_owners_eyes_alone)
{
    const QString written = folder.filePath("a.vm5");
    // The file exists already, with ordinary permissions, so writing must also narrow those of a
    // file it replaces.
    QFile earlier(written);
    ASSERT_TRUE(earlier.open(QFile::WriteOnly));
    EXPECT_TRUE(write_entries_file({{"a^%^"}}, written));
    EXPECT_FALSE(QFile::permissions(written) & (QFile::ReadGroup | QFile::ReadOther));
}

} // namespace
