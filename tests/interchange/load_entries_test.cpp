#include "interchange/load_entries.h"

#include "doubles/raw_rows.h"
#include "interchange/entries_file.h"
#include "interchange/namesakes.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct EntriesTest : testing::Test, TestTournament {
    EntriesTest()
    {
        db.run("update tournament set tournament='Old Name', venue='Hall 1'");
        // The club is the mark that closes a player record, and the name and rating hold quote
        // characters, so a round trip shows that such values survive.
        db.run("insert into players (pid, player, fname, sname, sex, address1, country, club, rating,"
               " availabilityrestrictions, timestamp) values (12, 'Ann O''Neil', 'Ann', 'O''Neil', 'female',"
               " '1 High St', 'gbr', '/', '5\"', 'not on monday', '24-03-05 09:07:03')");
        db.run("insert into players (pid, player, fname, sname, sex, timestamp) values"
               " (7, 'Al Day', 'Al', 'Day', 'male', '24-03-05 09:07:04')");
        add_event("Ladies", "singles", "female", "p");
        add_event("Mixed", "doubles", "mixed", "p");
        db.run("update events set fee=12.5");
        add_entry(1, "Ann O'Neil");
        add_raw_entry(db, 2, "m Al Day", "f Ann O'Neil");
        // This request names no partner. It is written and read back as "preq preq", with no sex
        // for the partner.
        add_raw_entry(db, 2, "f Ann O'Neil");
        db.run("insert into schedule (sid, eid) values (1, 1)");
    }

    // The export doubles as a snapshot: two equal results mean that the exported data is the same.
    // It does not cover the venue or the schedule, which need checks of their own.
    QStringList written()
    {
        return entries_file(db, db.text("select tournament from tournament"), DoublesForm::Requests).lines;
    }
    QStringList rows(const QString &select) // the columns joined by "|"
    {
        QStringList all;
        db.each(select, {}, [&](const Row &row) {
            QStringList values;
            for (int i = 0; i < row.columns(); ++i)
                values << row.text(i);
            all << values.join('|');
        });
        return all;
    }
};

TEST_F(EntriesTest, LoadWhatWasExported)
{
    const QStringList lines = written();
    const QString entry =
        "select eid, pid, sd, player, playerfname, playersname, rating, country, psex, ar, en,"
        " eventfee from evententries";
    const QString requests = "select eid, player, playersname, p1sex, p1, partnername, p2sex, p2, en, esex"
                             " from rawdoublesentries order by rdidx";
    // With the players gone, the names checked below can only come from the file.
    db.run("delete from players");
    ASSERT_TRUE(load_entries(program, lines.join("\r\n")));

    EXPECT_EQ(written(), lines);
    EXPECT_EQ(rows(entry), QStringList("1|12|singles|Ann O'Neil|Ann|O'Neil|5\"|gbr|female|.|Ladies|12.5"));
    EXPECT_EQ(rows(requests), (QStringList{"2|Al Day|Day|male|free|Ann O'Neil|female|free|Mixed|mixed",
                                           "2|Ann O'Neil|O'Neil|female|free|preq preq||free|Mixed|mixed"}));
    // The file carries no venue, so the old one stays. The schedule is emptied, because its
    // matches belonged to the events that were replaced.
    EXPECT_EQ(db.text("select venue from tournament"), "Hall 1");
    EXPECT_FALSE(db.exists("select 1 from schedule"));
}

TEST_F(EntriesTest, AreReadAsTheServiceSendsThem)
{
    // The line break inside "mens singles" is no part of the value and must vanish. The third
    // record skips most of its fields, and the three entries that follow belong to player 7.
    const QString sent =
        "vellomark-svc^no_error^Spring Open^%^1^mens sin\r\ngles^m^e^12^singles^'^"
        "2^pairs^m^e^0^doubles^'^t^z^7^Zir^^^^^f^1 High St^Leeds^^^^GBR^/^7^1^^^^\\^7^2^^^^\\^"
        "7^2^Bo^Ek^Female^\\^\r\n\r\n";
    EXPECT_EQ(load_entries(program, sent)->renamed, "Spring Open");
    // A blank tournament name renames nothing: the result is empty and the earlier name stays in
    // the table.
    EXPECT_EQ(load_entries(program, QString(sent).replace("Spring Open", " "))->renamed, "");
    EXPECT_EQ(rows("select tournament from tournament"), QStringList("Spring Open"));
    EXPECT_EQ(rows("select eid, eventname, sex, pte, fee, singdobs, drawtype from events where eid=1"),
              QStringList("1|mens singles|male|e|12.0|singles|ko"));
    EXPECT_EQ(rows("select pid, player, sex, address, country, downloaded from players"),
              QStringList("7|Zir|female|1 High St Leeds|gbr|1"));
    // An entry without a partner is stored here as singles, even for event 2, which is doubles.
    // Only the entry that names Bo Ek becomes a doubles request.
    EXPECT_EQ(rows("select ent_idx, eid, sd from evententries"), (QStringList{"1|1|singles", "2|2|singles"}));
    // The partner is sent as Female, but the event is for men, and the event decides.
    EXPECT_EQ(rows("select rdidx, partnername, p2sex from rawdoublesentries"), QStringList("1|Bo Ek|male"));

    // Switching this off keeps the tournament's own name, while the load still replaces the rest:
    // a file with no records leaves no players.
    program.config.set("vm5_load_pull_tname", "0");
    ASSERT_TRUE(load_entries(program, "Summer Open^%^"));
    EXPECT_EQ(rows("select tournament from tournament"), QStringList("Spring Open"));
    EXPECT_FALSE(db.exists("select 1 from players"));
}

TEST_F(EntriesTest, LeaveTheTournamentAsItWasWhenRefused)
{
    // The opening record and this event are records 1 and 2, so whatever is appended starts as
    // record 3 in the messages.
    const QString event = "a^%^1^open^m^e^12^singles^'^";
    // The club is "/" here as well, so the first lone slash in the record is a value and the
    // second one is the closing mark.
    const QString player = "t^z^7^Al^Day" + QString(16, '^') + "/^^^^1^/^";
    const QString no_entries = "it is no entries file", cut_off = "it ends inside record 3";
    // Taking out the first name moves the later fields one place to the left. The club becomes x
    // so that the case tests the missing field and not a slash that might read as the end.
    const QString no_first_name = QString(player).remove("Al^").replace("^/^^^^1", "^x^^^^1");
    const QString gap = "a field is missing before the last one";
    const std::pair<QString, QString> files[] = {
        {"", no_entries},
        {"3^Al Day^6-2 6-1^\r\n4^Bo Ek^^\r\n", no_entries},
        {"vellomark-svc^wrong_password^", no_entries},
        {event + "7^1^", cut_off},
        {event + "7", cut_off},
        {event + "7^1^^^^\\", cut_off},
        {event + player + player.left(player.indexOf("1^/^")), "it ends inside record 4"}, // the club is "/"
        {"a^%^x^open^m^e^12^singles^'^", "record 2, event \"open\": the event's id cannot be \"x\""},
        {"a^%^1^open^m^e^^singles^'^", "record 2, event \"open\": the fee is missing"},
        {"a^%^1^open^m^e^-1^singles^'^", "record 2, event \"open\": the fee cannot be \"-1\""},
        {"a^%^1^/^m^e^1e307^singles^'^", "record 2, event \"/\": the fee cannot be \"1e307\""},
        {event + "1^closed^m^e^12^singles^'^", "record 3, event \"closed\": an earlier one has the same id"},
        {event + "t^z^x^Al^Day^/^", "record 3, player \"Al Day\": the player's id cannot be \"x\""},
        {event + "^1^^^^\\^", "record 3, entry of player \"\" for event \"1\": the player's id is missing"},
        {"a^%^1^open^m^12^singles^'^", "record 2, event \"open\": " + gap},
        {event + no_first_name, "record 3, player \"Day\": " + gap},
        {event + "7^1^Bo^f^\\^" + player, "record 3, entry of player \"7\" for event \"1\": " + gap},
        {"a^%^1^open^m^e^12^singles^ko^0^9^'^", "record 2, event \"open\": it has too many fields"},
    };
    const QStringList before = written();
    // The schedule is checked separately, since the export would look the same without it.
    for (const auto &[text, reason] : files) {
        const auto loaded = load_entries(program, text);
        EXPECT_FALSE(loaded) << text.toStdString();
        EXPECT_EQ(loaded.fault(), reason);
        EXPECT_EQ(written(), before) << text.toStdString();
        EXPECT_TRUE(db.exists("select 1 from schedule")) << text.toStdString();
    }
}

TEST_F(EntriesTest, MayHoldValuesThatReadLikeMarks)
{
    const QString players = "select pid, fname, sname, email, password, ranking, club, message, pval"
                            " from players order by pid";
    const QString requests = "select pid, eid, partnerfname, partnersname from rawdoublesentries";
    // The first arg puts the id into both places marked %1, so player 7 is also called "Day 7";
    // the second fills %2 to %6 in order.
    const auto player = [](int pid, const QString &email, const QString &password, const QString &ranking,
                           const QString &club, const QString &message) {
        return QString("24-03-05 09:07:03^est^%1^Al^Day %1^%2^%3^^m^^^^^^^^^^%4^^%5^^^%6^1^/^")
            .arg(pid)
            .arg(email, password, ranking, club, message);
    };
    // The events are named % and ', the marks that close the opening record and an event. The
    // tournament is called % too, so the text starts with a value and a mark that look the same.
    const QString events = "1^%^m^e^12^singles^'^2^'^x^e^0^doubles^'^";
    // Each case holds the player records, the rows expected for players and the rows expected for
    // requests. A slash in a partner's name is stored as a hyphen, while a backslash stays as it
    // is, even right before the mark that closes the entry.
    const std::tuple<QString, QStringList, QStringList> files[] = {
        {player(7, "", "", "", "/", "") + player(8, "", "", "%", "", "5"),
         {"7|Al|Day 7||||/||1", "8|Al|Day 8|||%||5|1"},
         {}},
        {player(7, "\\", "'", "/", "no_error", "vellomark-svc"),
         {"7|Al|Day 7|\\|'|/|no_error|vellomark-svc|1"},
         {}},
        {player(7, "", "", "", "", "") + "7^2^/^/^/^\\^7^2^\\^\\^m^\\^",
         {"7|Al|Day 7||||||1"},
         {"7|2|-|-", "7|2|\\|\\"}},
    };
    for (const auto &[records, stored, asked] : files) {
        const auto loaded = load_entries(program, "vellomark-svc^no_error^%^%^" + events + records);
        ASSERT_TRUE(loaded) << loaded.fault().toStdString();
        EXPECT_EQ(rows("select tournament from tournament"), QStringList("%"));
        EXPECT_EQ(rows("select eventname from events order by eid"), (QStringList{"%", "'"}));
        EXPECT_EQ(rows(players), stored);
        EXPECT_EQ(rows(requests), asked);
    }
}

TEST_F(EntriesTest, MayEndTheirRecordsEarly)
{
    // The players stop after the city and the entries after their two ids. Fields left off at the
    // end are simply empty, unlike a field missing in the middle, which gets a file refused.
    const QString players =
        "a^%^1^open^n^e^5^singles^'^t^z^7^Al^Day^^^^m^^^Leeds^/^t^z^8^Bo^Ek^^^^m^^^York^/^";
    ASSERT_TRUE(load_entries(program, players + "7^1^\\^8^1^\\^"));
    EXPECT_EQ(rows("select player, city from players order by pid"),
              (QStringList{"Al Day|Leeds", "Bo Ek|York"}));
    EXPECT_EQ(rows("select player from evententries"), (QStringList{"Al Day", "Bo Ek"}));
}

TEST_F(EntriesTest, OfPlayersThatTheFileDoesNotNameAreLeftOut)
{
    // Player 2 has only blanks for a name and counts as not named, and no player has the id 4 used
    // below.
    const QString players = "a^%^1^open^n^e^5^singles^'^2^pairs^n^e^5^doubles^'^"
                            "t^z^1^Bea ^ Lee^/^t^z^2^ ^ ^/^t^z^3^Ann/Bo^L/K^/^";
    const QString entries = "1^1^^^^\\^2^1^^^^\\^4^1^^^^\\^3^2^Bea ^Le/e ^f^\\^2^2^Al^Day^m^\\^";
    // The repeated entries differ from the first ones at most in case. They are neither stored
    // twice nor counted as left out.
    const QString of_no_event = "1^7^^^^\\^3^7^Bea^Lee^f^\\^", again = "1^1^^^^\\^3^2^bea^Le/e^f^\\^";
    const auto loaded = load_entries(program, players + entries + of_no_event + again);
    // Left out are both entries of player 2 and the one of player 4. The two entries for event 7
    // are counted apart.
    EXPECT_EQ(loaded->without_player, 3);
    EXPECT_EQ(loaded->without_event, 2);
    EXPECT_EQ(rows("select ent_idx, player from evententries"), QStringList("1|Bea Lee"));
    EXPECT_EQ(rows("select player, partnername, partnersname from rawdoublesentries"),
              QStringList("Ann-Bo L-K|Bea Le-e|Le-e"));

    const Records browsed(program.peek_db, "browse_");
    ASSERT_TRUE(read_entries_to_browse(browsed, players + entries));
    // Browsing keeps the entries for event 1 of players 2 and 4 too, so there are three rows where
    // the load stored one.
    EXPECT_EQ(browsed.db.number("select count(*) from browse_evententries"), 3);
    const Player pair_like = *read_player(browsed, 3);
    EXPECT_EQ(pair_like.player, "Ann/Bo L/K");
    // The browsed name still has its slashes; the tournament's form has hyphens. The answer is the
    // same once the players are deleted, so it does not depend on finding the row.
    EXPECT_EQ(name_in_tournament(db, pair_like), "Ann-Bo L-K");
    db.run("delete from players");
    EXPECT_EQ(name_in_tournament(db, pair_like), "Ann-Bo L-K");
}

TEST_F(EntriesTest, StoreNamesWithSingleBlanks)
{
    // Doubled blanks, a tab and a no-break space each come out as one blank, and the soft hyphen
    // disappears.
    const QString names =
        "a^%^2^mixed \u00a0pairs^x^e^5^doubles^'^t^z^1^Bea  Ann\t^van  L\u00adee^/^t^z^2^Al^de Wit^/^";
    ASSERT_TRUE(load_entries(program, names + "1^2^Al^de\u00a0Wit^m^\\^"));
    EXPECT_EQ(rows("select player, fname, sname from players where pid=1"),
              QStringList("Bea Ann van Lee|Bea Ann|van Lee"));
    // The join finds player 2 only if the partner's name, sent with a no-break space, is cleaned
    // in the same way as the player's own.
    EXPECT_EQ(rows("select r.player, r.en, p.pid from rawdoublesentries r join players p"
                   " on p.player=r.partnername"),
              QStringList("Bea Ann van Lee|mixed pairs|2"));
}

TEST_F(EntriesTest, OfPlayersWithOneNameAreToldApart)
{
    // Players 4, 5 and 6 share a name when case and blanks are ignored, and 7 already holds "Ben
    // Ek 2". Teams 8 and 9 share theirs, and 1 and 2 have no name to tell apart.
    const QString players = "a^%^1^open^n^e^5^singles^'^2^pairs^n^e^5^doubles^'^"
                            "t^z^4^Ben^Ek^/^t^z^5^ben ^ EK^/^t^z^6^Ben^Ek^/^t^z^7^Ben^Ek 2^/^"
                            "t^z^8^Lions^" +
                            QString("^").repeated(20) + "0^/^t^z^9^Lions^" + QString("^").repeated(20) +
                            "0^/^t^z^1^^^/^t^z^2^^^/^";
    const QString entries = "4^1^^^^\\^5^1^^^^\\^6^1^^^^\\^7^1^^^^\\^9^1^^^^\\^"
                            "5^2^Ben^Ek^M^\\^4^2^Ben^Ek 3^F^\\^6^2^preq^preq^^\\^";
    // Player 4 keeps the plain name. Number 2 is taken by player 7 and 3 by the partner "Ben Ek
    // 3", so 5 and 6 get 4 and 5. Team 9 is entered and keeps its name, so 8 is numbered.
    EXPECT_EQ(load_entries(program, players + entries)->numbered,
              (QStringList{"ben EK 4", "Ben Ek 5", "Lions 2"}));
    // The number goes on the second name, or on the first where a team has no second.
    EXPECT_EQ(rows("select pid, player, fname, sname from players where fname<>'' order by pid"),
              (QStringList{"4|Ben Ek|Ben|Ek", "5|ben EK 4|ben|EK 4", "6|Ben Ek 5|Ben|Ek 5",
                           "7|Ben Ek 2|Ben|Ek 2", "8|Lions 2|Lions 2|", "9|Lions|Lions|"}));
    EXPECT_EQ(rows("select player, playerfname, playersname from evententries order by ent_idx"),
              (QStringList{"Ben Ek|Ben|Ek", "ben EK 4|ben|EK 4", "Ben Ek 5|Ben|Ek 5", "Ben Ek 2|Ben|Ek 2",
                           "Lions|Lions|"}));
    EXPECT_EQ(rows("select player, partnername, p2sex from rawdoublesentries order by rdidx"),
              (QStringList{"ben EK 4|Ben Ek|male", "Ben Ek|Ben Ek 3|female", "Ben Ek 5|preq preq|"}));

    const QStringList lines = written(); // every name is its own now
    EXPECT_EQ(load_entries(program, lines.join("\r\n"))->numbered, QStringList());
    EXPECT_EQ(written(), lines);

    // Browsing numbers nobody and shows the name as the file has it.
    const Records browsed(program.peek_db, "browse_");
    ASSERT_TRUE(read_entries_to_browse(browsed, players + entries));
    EXPECT_EQ(browsed.db.text("select player from browse_evententries where pid=6"), "Ben Ek");

    // Who isn't entered comes last, and a pair that named each other stays one.
    const QString foxes = "a^%^1^open^n^e^5^singles^'^2^pairs^n^e^5^doubles^'^"
                          "t^z^1^Ben^Fox^/^t^z^2^Ben^Fox^/^t^z^3^Ben^Fox^/^t^z^4^Cy^Lee^/^t^z^5^Di^Ray^/^";
    EXPECT_EQ(
        load_entries(program, foxes + "2^1^^^^\\^3^2^Cy^Lee^^\\^4^2^ben^fox^^\\^5^2^Ben^Fox^^\\^")->numbered,
        (QStringList{"Ben Fox 2", "Ben Fox 3"}));
    EXPECT_EQ(rows("select pid, player from players where sname like 'Fox%' order by pid"),
              (QStringList{"1|Ben Fox 3", "2|Ben Fox", "3|Ben Fox 2"}));
    // Player 3 and Cy Lee asked for each other, so Cy Lee's "ben fox" means 3, now "Ben Fox 2".
    // Nobody of that name asked for Di Ray, so that request goes to the one who kept the plain
    // name.
    EXPECT_EQ(rows("select player, partnername, partnersname from rawdoublesentries order by rdidx"),
              (QStringList{"Ben Fox 2|Cy Lee|Lee", "Cy Lee|Ben Fox 2|Fox 2", "Di Ray|Ben Fox|Fox"}));
}

TEST_F(EntriesTest, AreBrowsedApartFromTheTournament)
{
    const QStringList before = written();
    const Records browsed(program.peek_db, "browse_");
    const auto count = [&](const char *table) {
        return browsed.db.number("select count(*) from " + browsed.table(table));
    };
    const QString text = before.join("\r\n").replace("Old Name", "Last Year");
    EXPECT_EQ(read_entries_to_browse(browsed, text), "Last Year");
    EXPECT_EQ(count("rawdoublesentries"), 2);
    // An event id that cannot be read yields nothing, and the records browsed before stay in
    // place.
    EXPECT_EQ(read_entries_to_browse(browsed, "a^%^x^open^m^e^12^singles^'^"), std::nullopt);
    EXPECT_EQ(count("events"), 2);
    // Five characters fewer leave the last request unfinished. load_entries refuses a text that is
    // cut off, whereas browsing drops that record and keeps the rest.
    EXPECT_EQ(read_entries_to_browse(browsed, text.chopped(5)), "Last Year"); // shows what there is
    EXPECT_EQ(count("rawdoublesentries"), 1);
    EXPECT_EQ(browsed.db.text("select player from browse_evententries"), "Ann O'Neil");
    EXPECT_EQ(written(), before);
}

} // namespace
