#include "online/accounts.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct Accounts : testing::Test, TestProgram {
    Database &db = program.init_db;

    OnlineAccount add(const QString &custid)
    {
        return *find_account(db, *add_account(program, {"http://" + custid, custid, "secret"}));
    }
    void toggle(const OnlineAccount &account)
    {
        toggle_default_account(program, *find_account(db, account.idx));
    }
    QStringList keys()
    {
        const Config &config = program.config;
        return {config.text("app.servlet"), config.text("app.custid"), config.text("app.password"),
                config.text("app.ftp_website_url")};
    }
};

} // namespace

TEST_F(Accounts, OneAtMostIsTheDefault)
{
    const OnlineAccount a = add("a"), b = add("b");
    EXPECT_EQ(add_account(program, {"http://other", "a", "x"}), std::nullopt);
    toggle(a);
    toggle(b);
    EXPECT_EQ(account_lines(db), (std::vector<Line>{{"\ta", 1}, {"default\tb", 2}}));
    EXPECT_EQ(keys(), QStringList({"http://b", "b", "", ""}));

    delete_account(program, *find_account(db, a.idx));
    EXPECT_EQ(keys()[1], "b");
    delete_account(program, *find_account(db, b.idx));
    EXPECT_EQ(keys(), QStringList({"", "", "", ""}));
    EXPECT_FALSE(db.exists("select 1 from acct_online_tournament"));
    EXPECT_EQ(add("c").idx, 1);
}

TEST_F(Accounts, WhatTheServiceReportsIsStoredByPosition)
{
    const OnlineAccount account = add("club");
    toggle(account);
    const auto store = [&](const QString &values) {
        store_account_data(program, *find_account(db, account.idx),
                           QString(values).replace('|', QChar(0xBF)));
    };
    const auto stored = [&](const QString &column) {
        return db.text("select " + column + " from acct_accountdata");
    };
    store("1|2|3|4|5|http://w|7|8|1536|10|11|12|13|14|a@b|16|17|18|19|20|21");
    EXPECT_EQ(stored("maxbytes"), "1.50 KB");
    EXPECT_EQ(stored("signupemail"), "a@b");
    EXPECT_EQ(stored("pay"), "19");
    EXPECT_EQ(keys()[3], "http://w");

    const QStringList lines = account_data(db, account.idx).split("\r\n");
    EXPECT_EQ(lines.first(), "(1) server: http://club");
    EXPECT_EQ(lines[2], "(3) password: ********");
    EXPECT_EQ(lines[3], "(4) delete status: 1");
    EXPECT_TRUE(lines[21].startsWith("(22) last refresh: ")) << lines[21].toStdString();

    store("x|unfinished");
    EXPECT_EQ(stored("del_status"), "x");
    EXPECT_EQ(stored("pending_cut_off"), "2");
    EXPECT_EQ(stored("maxbytes"), "1.50 KB");
    store("1|2|3|4|5|6|7|8|unlimited|");
    EXPECT_EQ(stored("maxbytes"), "unlimited");
}
