/*
 * Checks how a service reply is cut into its fields, and that the account settings are asked for
 * one after another until none is missing.
 */
#include "core/requests.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

TEST(Requests, AReplyHasThreeFields)
{
    // Only the first two carets separate, so a^b stays whole as the third field. Empty fields are
    // allowed, but with fewer than two carets there is no reply at all.
    EXPECT_EQ(split_ret("M^no_error^a^b"), (ServiceReply{"M", "no_error", "a^b"}));
    EXPECT_EQ(split_ret("^^"), (ServiceReply{"", "", ""}));
    EXPECT_EQ(split_ret("M^no_error"), std::nullopt);
    EXPECT_EQ(split_ret(""), std::nullopt);
}

TEST(Requests, TheFirstMissingAccountSettingIsNamed)
{
    TestProgram t;
    Config &config = t.program.config;
    EXPECT_EQ(missing_account_setting(config), "no default account set,update in control panel");
    config.set("app.custid", "club_one");
    // A password made of a blank counts as missing.
    config.set("app.password", " ");
    EXPECT_EQ(missing_account_setting(config), "no password set for current account");
    config.set("app.password", "secret");
    EXPECT_EQ(missing_account_setting(config), "no server set for current account");
    config.set("app.servlet", "http://localhost/");
    EXPECT_EQ(missing_account_setting(config), "");
}
