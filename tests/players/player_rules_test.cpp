/*
 * Tests the rules for a player's or a team's record: which names are refused and in what order,
 * how names are formed when stored, and what a save may change. The helpers build records as a
 * window would hand them over; check_player answers with a refusal or nothing, and add_player or
 * save_player then stores the record. Saving also reaches into the schedule, where matches carry
 * marks and countries taken from their players. Names are compared without regard to case and
 * outer blanks.
 */
#include "players/player_rules.h"

#include "core/names.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct PlayerRules : testing::Test, TestTournament {
    Player typed(const QString &fname, const QString &sname, qint64 pid = 0)
    {
        Player player;
        player.pid = pid;
        player.fname = fname;
        player.sname = sname;
        return player;
    }
    // A pval of "0" marks a team. The second name is filled on purpose, to show that it plays no
    // part for teams.
    Player typed_team(const QString &name, qint64 pid = 0)
    {
        Player team = typed(name, "ignored", pid);
        team.pval = "0";
        return team;
    }
    // Takes a copy, because check_player may put the names into lower case and the caller's record
    // is used again.
    QString answer(Player player)
    {
        const auto refusal = check_player(db, player);
        return refusal ? refusal->text : "ok";
    }
};

TEST_F(PlayerRules, ChecksNamesInOrder)
{
    add_player("John", "Smith");
    add_player("John Paul", "Smith");
    // Rows with two faults tell which is found first: an empty name comes before a forbidden
    // character, that before a reserved word, and the first name before the second. "Byers" passes
    // as only the whole name "bye" is reserved, while "wildcard" and "qualifier" are refused even
    // within a longer word. Two blanks inside a name count as one when it is looked up.
    const std::tuple<QString, QString, QString> players[] = {
        {"Ann", "Lee", "ok"},
        {"", "o'b", "value required"},
        {"Bye", "  ", "value required"},
        {"bye", "O'Brien", "illegal character \"'\""},
        {"Bye", "Lee", "first name cannot equal 'bye'"},
        {" bye ", "preq", "first name cannot equal 'bye'"},
        {"Ann", "PREQ", "second name cannot equal 'preq' ( partner required indicator )"},
        {"Wildcards", "Lee", "first name cannot contain the word 'wildcard'"},
        {"Ann", "Qualifiers", "second name cannot contain the word 'qualifier'"},
        {"Partner ", "Required", "player cannot have name of 'partner required'"},
        {"Byers", "Lee", "ok"},
        {"John  Paul", "Smith", "already have a player with name=john paul smith"},
        {" JOHN ", " Smith", "already have a player with name=john smith"},
    };
    for (const auto &[first, second, expected] : players)
        EXPECT_EQ(answer(typed(first, second)), expected)
            << first.toStdString() << "," << second.toStdString();

    // Players and teams share one set of names, so a team can't be called like a stored player.
    const std::pair<QString, QString> teams[] = {
        {"The Aces", "ok"},
        {" ", "value required"},
        {"A/B", "illegal character \"/\""},
        {" bye", "teamname name cannot equal 'bye'"},
        {"preq", "teamname name cannot equal 'preq' ( partner required indicator )"},
        {"PartnerRequired", "team cannot have name of 'partner required'"},
        {"partner required ", "team cannot have name of 'partner required'"},
        {"John Smith", "already have a team with name=john smith"},
    };
    for (const auto &[name, expected] : teams)
        EXPECT_EQ(answer(typed_team(name)), expected) << name.toStdString();
}

// Files bring names that can't be typed.
TEST_F(PlayerRules, ANameThatStaysIsNotChecked)
{
    const std::pair<const char *, const char *> names[] = {
        {"Sean", "O'Neill"}, {"Madonna", ""}, {"Wildcard", "Lee"}};
    for (const auto &[first, second] : names) {
        SCOPED_TRACE(first);
        // The record is put in directly and read back, as it would be after an import, so its name
        // need not obey the rules.
        Player player = *read_player(db, add_player(first, second));
        const QString name = player.player;
        player.ranking = "12";
        EXPECT_EQ(answer(player), "ok");
        EXPECT_TRUE(same_name(save_player(db, player).player, name));
        EXPECT_EQ(db.text("select ranking from players where pid=?", {player.pid}), "12");
        EXPECT_EQ(answer(player), "ok") << "once more, from what the window shows then";
        // Now the name differs from the stored one, so it is checked, and the slash alone would be
        // enough to refuse it.
        player.fname += "/";
        EXPECT_NE(answer(player), "ok");
    }
}

TEST_F(PlayerRules, PointsAtTheFaultAndLeavesSearchedNamesInLowerCase)
{
    Player player = typed("Ann", "O'Brien");
    auto refusal = check_player(db, player);
    EXPECT_EQ(refusal->field, &Player::sname);
    // Counted from 0 within the field: the apostrophe in "O'Brien" is at 1.
    EXPECT_EQ(refusal->character, 1);
    // The forbidden character was found before any name was put into lower case.
    EXPECT_EQ(player.fname, "Ann");

    player = typed("BYE", "LEE");
    EXPECT_EQ(check_player(db, player)->field, &Player::fname);
    // The check stopped at the first name, so the second had not been changed yet.
    EXPECT_EQ(player.fname + player.sname, "byeLEE");
}

TEST_F(PlayerRules, ACheckedNameIsStoredAsItWasTyped)
{
    const std::pair<const char *, const char *> names[] = {{"ΝΙΚΟΣ", "Νικος"}, {"İBRAHİM", "İbrahim"}};
    for (const auto &[first, stored] : names) {
        Player player = typed(first, "Lee");
        ASSERT_FALSE(check_player(db, player)) << first;
        // The first check may have changed the record, and a second one must accept what it left.
        ASSERT_FALSE(check_player(db, player)) << "once more, from what the window shows then";
        // The :: is needed because the fixture's own add_player hides the function under test.
        EXPECT_EQ(::add_player(db, player).fname, QString(stored));
        EXPECT_TRUE(check_player(db, player)) << "it is known again";
    }
}

TEST_F(PlayerRules, CountryIsAlphanumericAndComesBeforeTheNameThatIsTaken)
{
    add_player("John", "Smith");
    Player player = typed("John", "Smith");
    player.country = "u-s";
    EXPECT_EQ(answer(player), "from code can be alphanumeric only");
    // With the country in order, the check goes on to the name and finds it taken.
    player.country = "US1";
    EXPECT_EQ(answer(player), "already have a player with name=john smith");
}

TEST_F(PlayerRules, StoresNewRecordsWithFormedNames)
{
    Player ann = typed(" aNN ", "van der BERG");
    ann.sex = "female";
    ann.country = "Gbr";
    EXPECT_EQ(::add_player(db, ann).pid, 1);
    // Moves the only pid from 1 to 7; the next record then gets 8, one more than the highest.
    db.run("update players set pid=7");
    EXPECT_EQ(::add_player(db, typed_team(" the ACES ")).pid, 8);

    const Player stored = *find_player(db, " ann VAN DER BERG");
    // Just the first letter of each field is made a capital, so "BERG" within the second name
    // becomes small.
    EXPECT_EQ(stored.player, "Ann Van der berg");
    EXPECT_EQ(stored.sex, "female");
    EXPECT_EQ(stored.country, "Gbr");
    EXPECT_FALSE(stored.timestamp.isEmpty());
    const Player aces = *read_player(db, 8);
    EXPECT_EQ(aces.player, "The aces");
    // A team's name is kept in the first-name field, and the "ignored" second name was not stored.
    EXPECT_EQ(aces.fname + aces.sname, "The aces");
    EXPECT_TRUE(aces.is_team());
}

TEST_F(PlayerRules, SavesWhatMayChangeAndNothingElse)
{
    const qint64 pid = add_player("john", "smith", "unknown", 3);
    // Values that the window does not hand over, so a save that wrote the whole record would wipe
    // them out.
    db.run("update players set pval='', paid_state='pif', timestamp='then'");
    Player changed = typed("JOHN", "SMITH", pid);
    changed.phone = "123";
    EXPECT_EQ(answer(changed), "ok");
    save_player(db, changed);

    const Player stored = *read_player(db, pid);
    EXPECT_EQ(stored.player, "John Smith");
    EXPECT_EQ(stored.phone, "123");
    EXPECT_EQ(stored.sex, "unknown");
    EXPECT_EQ(stored.timestamp, "then");
    EXPECT_TRUE(db.exists("select 1 from players where fid=3 and paid_state='pif'"));

    // A record that is in no event may still turn from a player into a team, which empties its
    // second name.
    EXPECT_EQ(save_player(db, typed_team("lions", pid)).player, "Lions");
    EXPECT_EQ(read_player(db, pid)->sname, "");
    // There is no record 99, and a save must say so instead of doing nothing.
    EXPECT_THROW(save_player(db, typed("No", "One", 99)), std::exception);
}

TEST_F(PlayerRules, AnEnteredRecordKeepsNameKindAndSex)
{
    const qint64 pid = add_player("Pat", "O'Brien");
    // The entry is written in another case and with a blank in front, and still ties the record.
    add_entry(add_event("open"), " pat o'brien");
    Player changed = typed_team("Lions", pid);
    changed.sex = "female";
    changed.phone = "123";
    // No refusal: the save leaves name, kind and sex as they were and takes only the phone.
    EXPECT_EQ(answer(changed), "ok");
    save_player(db, changed);

    const Player stored = *read_player(db, pid);
    EXPECT_EQ(stored.player + stored.fname + stored.sname, "Pat O'BrienPatO'Brien");
    EXPECT_EQ(stored.pval + stored.sex + stored.phone, "1male123");

    // The same name in another case is allowed, as the entry still finds it; it is formed anew,
    // which makes the b small.
    save_player(db, typed("PAT", "O'Brien", pid));
    EXPECT_EQ(read_player(db, pid)->player, "Pat O'brien");
}

TEST_F(PlayerRules, MatchesTellWhoCannotPlayAtAllTimes)
{
    const qint64 pid = add_player("Pat", "Lee");
    add_player("Bo", "Kim");
    // Bo gets a restriction too, so that his mark can be told from Pat's.
    db.run("update players set availabilityrestrictions='not on friday' where pid<>?", {pid});
    db.run("insert into schedule (p1, ip1, p2, ip2, p3, ip3) values"
           " ('Pat Lee', 'Pat Lee', 'Bo Kim', 'Bo Kim', 'Zir Lee', 'Zir Lee'),"
           " ('', '', '', '', 'pat lee', 'Zir Lee'), ('Bo Kim', 'Bo Kim', '', '', '', '')");
    // Saves Pat with these restrictions and returns four marks for each match, parted by slashes:
    // mtar, mbar, imtar and imbar, with a dot for each restricted player on that side.
    const auto marks = [&](const QString &restrictions) {
        Player player = *read_player(db, pid);
        player.availabilityrestrictions = restrictions;
        save_player(db, player);
        return db.text("select group_concat(mtar || '/' || mbar || '/' || imtar || '/' || imbar, ' ')"
                       " from (select * from schedule order by sid)");
    };
    // In the first match Pat and Bo make two dots in mtar and in imtar. In the second Pat stands
    // only in p3, which gives one dot in mbar. The third has Bo alone, and saving Pat does not
    // touch it.
    EXPECT_EQ(marks("from noon"), "..//../ /.// ///");
    // Blank restrictions are none: Pat's dots go and Bo's stay.
    EXPECT_EQ(marks(" "), ".//./ /// ///");
}

TEST_F(PlayerRules, MatchesFollowTheCountryUnlessItWasSetByHand)
{
    Player player = *read_player(db, add_player("Pat", "Lee"));
    player.country = "ger";
    save_player(db, player);
    // In a "ko" match the country follows only while it still equals the player's old one, "ger";
    // "usa" was set by hand and stays. In an "rr" match it is replaced in any case. For a pair
    // just Pat's half changes: "ger/ger" becomes "gbr/ger".
    const struct {
        const char *drawtype, *partner, *country, *renewed;
    } cases[] = {
        {"ko", "", "ger", "gbr"},
        {"ko", "", "usa", "usa"},
        {"rr", "", "usa", "gbr"},
        {"ko", "Bo Kim", "ger/ger", "gbr/ger"},
        {"ko", "Bo Kim", "usa/ger", "usa/ger"},
        {"rr", "Bo Kim", "usa/ger", "gbr/ger"},
    };
    for (const auto &[drawtype, partner, country, renewed] : cases)
        db.run("insert into schedule (drawtype, p3, ip3, p4, ip4, mb_country, imb_country)"
               " values (?1, 'Pat Lee', 'Pat Lee', ?2, ?2, ?3, ?3)",
               {drawtype, partner, country});
    player.country = "gbr";
    save_player(db, player);
    const auto countries =
        db.rows("select mb_country, imb_country from schedule order by sid", {},
                [](const Row &match) { return match.text("mb_country") + " " + match.text("imb_country"); });
    for (size_t i = 0; i < std::size(cases); ++i)
        EXPECT_EQ(countries.at(i), QString("%1 %1").arg(cases[i].renewed)) << i;
}

TEST_F(PlayerRules, ListsTheStoredRecordWithoutItsPassword)
{
    const qint64 pid = add_player("Ann", "Lee");
    db.run("update players set password='secret', player_bill=12.5, notes=' a note '");
    const QStringList plain = player_listing(db, pid, Listing::Plain);
    // Each of the 25 columns gives three strings: its name, its value and an empty one.
    EXPECT_EQ(plain.size(), 25 * 3);
    EXPECT_EQ(plain.first(9),
              QStringList({"player", "Ann Lee", "", "email", "", "", "password", "********", ""}));
    // Index 60 is the name of the 21st column (60 / 3 = 20, counted from 0). The blanks around the
    // note are cut off.
    EXPECT_EQ(plain.mid(60, 6), QStringList({"notes", "a note", "", "player_bill", "12.5", ""}));
    // 51 / 3 = 17, so this is the 18th column, numbered from 1.
    EXPECT_EQ(player_listing(db, pid, Listing::Numbered).at(51), "(18) entry_date");

    program.peek_db.run("insert into peek_players (pid, player) values (5, 'Bob Ray')");
    // The same listing over another database, whose tables have a prefix to their names and whose
    // players have 20 columns.
    const QStringList copy = player_listing({program.peek_db, "peek_"}, 5, Listing::Numbered);
    EXPECT_EQ(copy.size(), 20 * 3);
    EXPECT_EQ(copy.at(57), "(20) message");
}

} // namespace
