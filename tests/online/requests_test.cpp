/*
 * Checks what a request rests on: splitting the reply, naming the missing account setting and
 * keeping the password. The password has two places, the keychain and the account's row, and the
 * test opens and locks the keychain to see which one is used.
 */
#include "online/requests.h"

#include "online/account_password.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

TEST(Requests, AReplyHasThreeFields)
{
    // The first two ^ part the fields and later ones belong to the data. Empty fields are
    // accepted, but fewer than two ^ make no reply.
    EXPECT_EQ(split_ret("M^no_error^a^b"), (ServiceReply{"M", "no_error", "a^b"}));
    EXPECT_EQ(split_ret("^^"), (ServiceReply{"", "", ""}));
    EXPECT_EQ(split_ret("M^no_error"), std::nullopt);
    EXPECT_EQ(split_ret(""), std::nullopt);
}

TEST(Requests, TheFirstMissingAccountSettingIsNamed)
{
    TestProgram t;
    Config &config = t.program.config;
    // Account, password and server are checked in this order, so the message moves on as each gap
    // is filled.
    const auto missing = [&] { return missing_account_setting(config, t.program.init_db); };
    EXPECT_EQ(missing(), "no default account set,update in control panel");
    config.set("app.custid", "club_one");
    t.program.init_db.run("insert into acct_accountdata (idx, custid) values (1, 'club_one')");
    EXPECT_EQ(missing(), "no password set for current account");
    store_account_password(t.program.init_db, "club_one", "secret");
    EXPECT_EQ(missing(), "no server set for current account");
    config.set("app.servlet", "http://localhost/");
    EXPECT_EQ(missing(), "");
}

TEST(Requests, APasswordLiesInTheKeychainOrElseInTheAccountsRow)
{
    TestProgram t;
    Database &db = t.program.init_db;
    db.run("insert into acct_accountdata (idx, servlet, custid) values (1, 'http://a', 'club')");
    const auto in_row = [&] { return db.text("select password from acct_accountdata"); };

    store_account_password(db, "club", "old");
    EXPECT_EQ(in_row(), "old");
    EXPECT_EQ(account_password(db, "club"), "old");

    t.keychain.is_open = true;
    store_account_password(db, "club", "new");
    // The row is emptied, else the old password would stay in the database beside the new one.
    EXPECT_EQ(in_row(), "");
    EXPECT_EQ(t.keychain.secrets.value("club@http://a"), "new");
    EXPECT_EQ(account_password(db, "club"), "new");

    t.keychain.is_open = false; // locked: what is stored now holds
    // The row is empty and the keychain cannot be read, so the answer is empty.
    EXPECT_EQ(account_password(db, "club"), "");
    store_account_password(db, "club", "newest");
    t.keychain.is_open = true;
    // The keychain was last given "new", yet the password stored in the row while it was locked
    // wins.
    EXPECT_EQ(account_password(db, "club"), "newest");

    // Removal has to cover both places, else an older password from the keychain could show up
    // again.
    remove_account_password(db, "club");
    EXPECT_EQ(account_password(db, "club"), "");
}
