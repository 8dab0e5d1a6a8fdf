/*
 * Exercises the exchange of events and of the open or closed state with the service, and the copy
 * of both that is kept in init_db. The copy follows when the service has accepted a command; a
 * refused or broken reply leaves the former rows. store_state() prepares the row, stored() reads
 * it back for the account in app.custid, and online() lists the events kept. HttpServer takes the
 * service's place where a reply has to be made up.
 */
#include "online/online_events.h"

#include "documents/document.h"
#include "interchange/load_entries.h"
#include "online/details/header.h"
#include "online/entries_download.h"
#include "online/online_state.h"
#include "platform/text_files.h"
#include "service/default_account.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct OnlineTournament : testing::Test, TestTournament {
    Database &init_db = program.init_db;

    void store_state(const QString &state)
    {
        // The limit of 5 is a marker: it stays when just the state changes and turns to 0 when the
        // row is written anew.
        store_online_tournament(program, {{"entries_withdrawals", state}, {"maxevents", 5}});
    }
    QString stored()
    {
        return init_db.text("select entries_withdrawals||' '||maxevents from acct_online_tournament"
                            " where custid=?",
                            {program.config.text("app.custid")});
    }
    QStringList online() { return texts_of(online_events(program)); }
};

} // namespace

TEST_F(OnlineTournament, KeepsTheStateThatTheServiceAccepted)
{
    const stand_in::Service service;
    use_as_default(program, service, "club");
    // A state has two halves, entries^withdrawals. A command for one half keeps the other, even an
    // unknown one: "" becomes "^open".
    const struct {
        const char *before, *tp, *after;
    } cases[] = {
        {"open^open", "closeentries", "closed^open"},
        {"", "openwithdrawals", "^open"},
        {"closed", "openwithdrawals", "closed^open"},
        {"closed^closed", "openentries_withdrawals", "open^open"},
    };
    for (const auto &c : cases) {
        store_state(c.before);
        EXPECT_EQ(set_online_state(program, c.tp).refusal, "");
        EXPECT_EQ(stored(), QString(c.after) + " 5");
    }
    // With no row left, the refresh has to create one. The service still has open^open from the
    // last case.
    init_db.run("delete from acct_online_tournament");
    EXPECT_EQ(refresh_online_state(program).refusal, "");
    EXPECT_EQ(stored(), "open^open 0");

    use_as_default(program, service, "other", "/refuse");
    store_state("open^open");
    EXPECT_EQ(set_online_state(program, "closeentries").refusal, "server response: refused");
    EXPECT_EQ(stored(), "open^open 5");
}

TEST_F(OnlineTournament, ReplacesTheEventsOnlineByItsOwn)
{
    stand_in::Service service;
    use_as_default(program, service, "club");
    store_state("open^open");
    // The names test the separators: % must survive the encoding of the request, and commas, which
    // part the fields, give way to blanks, so "Open , U18,,B" goes out as "Open U18 B".
    db.run("insert into events (eid, eventname, sex, singdobs, pte, fee) values"
           " (12, '%', 'mixed', 'doubles', 'p', 12.5), (3, 'mens doubles', 'male', 'Doubles', 'e', 12),"
           " (14, 'Open , U18,,B', 'neutral', 'singles', 't', 0)");
    EXPECT_EQ(upload_events(program).refusal, "");
    // Events go out ordered by eid, here 3, 12, 14, with sex as one letter: male is m, mixed x,
    // neutral n.
    EXPECT_TRUE(QByteArray::fromPercentEncoding(service.take_requests().first())
                    .endsWith("&data=3,mens doubles,m,e,12,doubles,^12,%,x,p,12.5,doubles,^"
                              "14,Open U18 B,n,t,0,singles,^"));
    EXPECT_EQ(online(), QStringList({"(3)mens doubles", "(12)%", "(14)Open U18 B"}));
    // The upload closed both entries and withdrawals and reset the limit.
    EXPECT_EQ(stored(), "closed^closed 0");

    store_state("open^open");
    // This value is not accepted, so the upload is refused and the state stays open.
    db.run("update events set pte='?'");
    EXPECT_TRUE(upload_events(program).refusal.startsWith("wrong event: "));
    EXPECT_EQ(stored(), "open^open 5");
    EXPECT_EQ(clear_online_events(program).refusal, "");
    EXPECT_EQ(online(), QStringList());
    EXPECT_EQ(stored(), "closed^closed 0");
}

TEST_F(OnlineTournament, KeepsItsNamesWhereTheServiceLacksTheirLetters)
{
    const stand_in::Service service;
    use_as_default(program, service, "club");
    db.run("update tournament set tournament='Łódź Кубок'");
    add_event("Дамы, U18");
    EXPECT_EQ(upload_header(program, read_header(db)).refusal, "");
    EXPECT_EQ(upload_events(program).refusal, "");
    EXPECT_EQ(online(), QStringList("(1)???? U18"));
    const auto loaded = load_entries(program, *read_text(download_entries(program, Download::ToKeep).path));
    // Ł and ź lose their marks, ó stays, and the five Cyrillic letters turn into five question
    // marks.
    EXPECT_EQ(program.entries_file_tname, "Lódz ?????");
    // Although the file carries the altered names, loading it must not report a renaming, and the
    // database keeps the names in their own letters.
    EXPECT_EQ(loaded->renamed, "");
    EXPECT_EQ(db.text("select tournament||': '||eventname from tournament, events"), "Łódź Кубок: Дамы, U18");
}

TEST_F(OnlineTournament, SaysWhichEventsWereLeftOut)
{
    const stand_in::Service service;
    use_as_default(program, service, "club");
    db.transaction([this] {
        // One event more than the 200 that the service takes.
        for (int number = 1; number <= 201; ++number)
            add_event(QString("event %1").arg(number));
    });
    const ServiceAnswer answer = upload_events(program);
    EXPECT_EQ(answer.refusal, "");
    // The upload counts as accepted; the remark about the limit travels in data.
    EXPECT_TRUE(answer.data.startsWith("event limit of 200"));
    EXPECT_EQ(online().size(), 200);
}

TEST_F(OnlineTournament, CutsALongRemarkOfTheService)
{
    const HttpServer server(0, [](const QByteArray &) {
        // The 200 x use up the length that is kept of a remark, so the words after them have to be
        // cut off.
        return HttpResponse{"HTTP/1.1 200 OK\r\n\r\nvellomark-svc^no_error^" + QByteArray(200, 'x') +
                            "event limit of 3"};
    });
    const auto idx = add_account(program, {QString("127.0.0.1:%1").arg(server.port()), "club", "secret"});
    toggle_default_account(program, *find_account(init_db, *idx));
    const ServiceAnswer answer = upload_events(program);
    EXPECT_EQ(answer.refusal, "");
    EXPECT_EQ(answer.data, QString(200, 'x'));
}

TEST_F(OnlineTournament, KeepsTheOldEventsWhenTheReplyCannotBeStored)
{
    const QString file = folder.filePath("online.vm5");
    // The first event is sound, the second has x for an id. Storing row by row would leave "new"
    // behind, but the old event must remain alone.
    ASSERT_TRUE(listbox_to_file({"Spring Open^%^1^new^m^p^12^singles^'^x^wrong^m^p^12^singles^'^"}, file));
    const stand_in::Service service(0, file);
    use_as_default(program, service, "club");
    init_db.run("insert into acct_onlineevents (custid, eid, eventname) values ('club', 7, 'old')");
    EXPECT_EQ(refresh_online_events(program).refusal, "an error occurred");
    EXPECT_EQ(online(), QStringList("(7)old"));
}
