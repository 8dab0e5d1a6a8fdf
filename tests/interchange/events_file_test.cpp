/*
 * Takes events out to text lines and back, then feeds the import one faulty line at a time and
 * compares the reasons it logs. Both tests work on the database the fixture inherits, so what
 * import_events stores is what events_file reads next.
 */
#include "interchange/events_file.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct EventsFileTest : testing::Test, TestTournament {
    ImportResult import(const QStringList &lines) { return import_events(db, {"a.vm3", lines}); }
};

TEST_F(EventsFileTest, carries_events_into_another_tournament)
{
    add_event("Open", "doubles", "mixed", "t");
    db.run("update events set fee=12.5, drawtype='rr', pts=2");
    const QStringList written = events_file(db);
    EXPECT_EQ(written, QStringList("Open^doubles^mixed^t^12.5^"));
    db.run("delete from events");

    // The blank line counts neither as imported nor as an error. The other line is trimmed and
    // lowercased, its empty fee becomes 0, and the x after the fifth ^ is ignored.
    EXPECT_EQ(import(written + QStringList{" ", "Mens Singles ^ SINGLES^male^P^^x"}).imported, 2);
    // The lines follow the order of the ids given, and 5, which no event has, is passed over.
    EXPECT_EQ(events_file(db, std::vector<qint64>{2, 5, 1}),
              (QStringList{"mens singles^singles^male^p^0^", "open^doubles^mixed^t^12.5^"}));
    // Draw type and points are not in the file, so the rr and 2 set above come back as ko and 0.
    EXPECT_FALSE(db.exists("select 1 from events where drawtype<>'ko' or pts<>0"));
}

TEST_F(EventsFileTest, says_why_a_line_is_refused)
{
    add_event("ladies open");
    const struct {
        const char *line;
        QStringList log;
    } cases[] = {
        {"Ladies Open^singles^female^p^5^", {"error description: Ladies Open: already in db"}},
        {"a^b^", {"expecting 5 ^, got 2 ^"}},
        {" ^singles^male^p^^", {"error at field: 1", "error text: ", "error description: event name needed"}},
        {"A (b)^singles^male^p^^",
         {"error at field: 1", "error text: a (b)", "error description: illegal character ( at position 3"}},
        {"a^^male^p^^",
         {"error at field: 2", "error text: ", "error description: no value for singles/doubles"}},
        {"a^singles^X^p^^",
         {"error at field: 3", "error text: x",
          "error description: sex must be either male,female,mixed,neutral"}},
        {"a^singles^male^x^^",
         {"error at field: 4", "error text: x",
          "error description: must be either p-players only,t-teams only,e-either"}},
        {"a^singles^male^p^12345678901^",
         {"error at field: 5", "error text: 12345678901",
          "error description:  fee must be <=10 characters in length"}},
        {"a^singles^male^p^1x^",
         {"error at field: 5", "error text: 1x",
          "error description: invalid character for double/integer at position 2"}},
        {"Mixed Pairs ^Doubles^MIXED^E^5^",
         {"error at field: 0", "error text: n/a",
          "error description: a doubles event must be players only,teams only but not a mixture of players "
          "and teams"}},
    };
    // The first five log lines precede the reason. Positions count from 1, and a clash between two
    // fields is logged as field 0.
    for (const auto &c : cases)
        EXPECT_EQ(import({c.line}).log.mid(5), c.log) << c.line;
}

} // namespace
