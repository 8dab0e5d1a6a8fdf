/*
 * Feeds replies of the service to confirm_limits and confirm_emails, then compares them with what
 * read_online_settings reads back. One program serves all the cases, so each reply has to
 * overwrite the settings left by the one before.
 */
#include "online/details/online_settings.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

// The account has no row for its settings yet.
TEST(OnlineSettings, AreReadFromTheAnswerAndKept)
{
    TestProgram running;
    Program &program = running.program;
    program.config.set("app.custid", "club");
    const auto values = [](const EntryLimits &limits) {
        return QStringList{limits.maxevents, limits.scnti, limits.dcnti, limits.xcnti,
                           limits.xdcnti ? "doubles" : ""};
    };
    // The fifth value counts when a comma closes it: without the last comma of "5,2,2,1,1,"
    // doubles is off. Fields after the fifth are ignored. "any" is shown as it came but kept as 0,
    // while "007" keeps its zeros.
    const struct {
        const char *data;
        QStringList shown, kept;
    } limits[] = {
        {"5,2,2,1,1,", {"5", "2", "2", "1", "doubles"}, {"5", "2", "2", "1", "doubles"}},
        {"5,2,2,1,1", {"5", "2", "2", "1", ""}, {"5", "2", "2", "1", ""}},
        {"any,007,2,1,0,9,", {"any", "007", "2", "1", ""}, {"0", "007", "2", "1", ""}},
        {"", {"", "", "", "", ""}, {"0", "", "", "", ""}},
    };
    for (const auto &c : limits) {
        EXPECT_EQ(values(confirm_limits(program, c.data)), c.shown) << c.data;
        EXPECT_EQ(values(read_online_settings(program).limits), c.kept) << c.data;
    }

    // A 1 after the ^ turns sending on; a 0, nothing after it or no ^ at all leave it off.
    const struct {
        const char *data, *ccemails;
        bool dosend;
    } emails[] = {
        {"a@b.example,c@d.example^1", "a@b.example,c@d.example", true},
        {"a@b.example^0", "a@b.example", false},
        {"a@b.example^", "a@b.example", false},
        {" ", "", false},
    };
    for (const auto &c : emails) {
        confirm_emails(program, c.data);
        const RecoveryEmails kept = read_online_settings(program).emails;
        EXPECT_EQ(kept.ccemails, c.ccemails) << c.data;
        EXPECT_EQ(kept.dosend, c.dosend) << c.data;
    }
}
