#include "online/service.h"

#include "online/account_password.h"
#include "platform/text_files.h"
#include "service/service.h"
#include "support/tournament.h"

#include <QFile>
#include <gtest/gtest.h>

namespace {

struct OnlineService : testing::Test, TestProgram {
    stand_in::Service service;

    ServiceAnswer ask(const QString &command, const Parameters &parameters = {}, const QString &path = {})
    {
        return ask_service(program, {{service.address(path), "club", "secret"}, command, parameters});
    }
};

} // namespace

TEST_F(OnlineService, TakesEveryCommandAsItIsSent)
{
    // Keep the order: several expected answers repeat what an earlier case sent. For example,
    // setmaxevents sends 3, 007, 0, 0 and 1, and get_maxevents_config then answers "3,007,0,0,1,",
    // with the leading zeros kept.
    const struct {
        const char *command;
        Parameters parameters;
        const char *data = "";
    } cases[] = {
        {"set_state", {{"tp", "openentries"}}},
        {"getstateentrieswithdrawals", {}, "open^closed"},
        {"uploadevents_append_execute_text", {{"cnt", "1"}, {"data", "3,mens doubles,m,e,12,doubles,^"}}},
        {"uploadevents_parse_execute_text", {}},
        {"getrawevents", {}, "3^mens doubles^'^"},
        {"withdraw_vb",
         {{"pid", "7"}, {"pfname", "Zir"}, {"psname", "Lee"}, {"email", ""}},
         "entry not found"},
        {"update_account_email", {{"accountemail", "a@b.example"}}},
        {"getipaddress_private", {}, "127.0.0.1"},
        {"user_feedback", {{"feedback_type", "bug"}, {"feedback_text", "a\r\nb"}}},
        {"update_tournament", {{"tournament", "Été & co"}, {"dates", "may"}, {"currencycode", "eur"}}},
        {"getrawdata", {}, "Été & co^%^3^mens doubles^m^e^12^doubles^'^"},
        {"update_text_field", {{"field", "conditions"}, {"cnt", "1"}, {"data", "50+ #1<br>"}}},
        {"setmaxevents",
         {{"maxevents", "3"}, {"scnti", "007"}, {"dcnti", "0"}, {"xcnti", "0"}, {"xdcnti", "1"}}},
        {"get_maxevents_config", {}, "3,007,0,0,1,"},
        {"ccto_dosend_update", {{"ccto", "a@b.example"}, {"dosend", "1"}}},
        {"ccto_dosend_get", {}, "a@b.example^1"},
        {"vb_ftp_error", {{"ftpserver", "x"}, {"ftpusername", "y"}, {"timeout", "3"}}},
        {"clear_players_entries", {}},
        {"clear_events", {}},
        {"changepassword", {{"newpwd", "secret"}}},
    };
    for (const auto &c : cases) {
        const ServiceAnswer answer = ask(c.command, c.parameters);
        EXPECT_EQ(answer.refusal, "") << c.command;
        EXPECT_EQ(answer.data, c.data) << c.command;
    }
    // Only the shape is checked here: five separators, whatever stands between them.
    EXPECT_EQ(ask("getftpstrings").data.count('^'), 5);
}

TEST_F(OnlineService, CarriesTextsWhateverTheyHold)
{
    // Each character shows another rule of the encoding: é becomes the single byte %E9, č loses
    // its accent, the Chinese character becomes a question mark (%3F), and + & = # % are escaped
    // so that they can't break up the query.
    ask("update_account_email", {{"accountemail", QStringLiteral(u"é+ &b=č#%\u4E00")}});
    EXPECT_TRUE(service.take_requests().first().contains("&accountemail=%E9%2B%20%26b%3Dc%23%25%3F&os="));
    // The command goes first as idx, then the parameters in the order given; a blank becomes %20,
    // not a plus sign.
    EXPECT_EQ(service_address("http://a", "get_event_entries", {{"custid", "x"}, {"event", "a b^"}}),
              "http://a?idx=get_event_entries&custid=x&event=a%20b%5E");
}

TEST_F(OnlineService, SaysWhatWentWrong)
{
    const QString at = service.address();
    const struct {
        const char *path;
        QString refusal;
    } cases[] = {
        {"/refuse", "server response: refused"},
        {"/page", "servlet@ " + at + "/page not responding"},
        {"/empty", "webserver@ " + at + "/empty not responding"},
        {"/cut", "an error occurred"},
    };
    const QString file = program.working_path + "temp.txt";
    // Both ways of asking must refuse in the same words.
    for (const auto &[path, refusal] : cases) {
        EXPECT_EQ(ask("getrawdata", {}, path).refusal, refusal) << path;
        const ServiceRequest request{{service.address(path), "club", "secret"}, "getrawdata", {}};
        EXPECT_EQ(fetch_from_service(program, request, file).refusal, refusal) << path;
        // All cases share one file name. The first three leave a file behind, so its absence after
        // "/cut", the last case, shows that a broken transfer also removes what an earlier one
        // left.
        EXPECT_EQ(QFile::exists(file), refusal != "an error occurred");
    }
    // Forgets the requests of the loop, so that the check below sees only whether the request
    // without a password went out.
    service.take_requests();
    const ServiceRequest without_password{{service.address(), "club", ""}, "getrawdata", {}};
    EXPECT_EQ(ask_service(program, without_password).refusal, "no password set for current account");
    EXPECT_TRUE(service.take_requests().isEmpty());
}

TEST_F(OnlineService, AReplyIsBelievedOnlyWithItsMarker)
{
    // One blank or one line break before the marker is accepted, but not both together. The marker
    // and no_error are compared with regard to case, the ^ after no_error is required, and line
    // breaks vanish from the data: "a^b\r\nc" gives "a^bc".
    const struct {
        const char *reply, *refusal, *data;
    } cases[] = {
        {"vellomark-svc^no_error^", "", ""},
        {" vellomark-svc^no_error^a^b\r\nc", "", "a^bc"},
        {"\r\nvellomark-svc^no_error^a", "", "a"},
        {"\r\n vellomark-svc^no_error^a", "servlet@ S not responding", ""},
        {"vellomark-svc^no_error", "servlet@ S not responding", ""},
        {"Vellomark-svc^no_error^", "servlet@ S not responding", ""},
        {"vellomark-svc^No_Error^", "server response: No_Error", ""},
        {" \r\n", "webserver@ S not responding", ""},
    };
    for (const auto &c : cases) {
        const ServiceAnswer answer = check_reply(c.reply, "S");
        EXPECT_EQ(answer.refusal, c.refusal) << c.reply;
        EXPECT_EQ(answer.data, c.data) << c.reply;
    }
    // A refusal is quoted up to 200 characters; the 201st x is dropped.
    EXPECT_EQ(check_reply("vellomark-svc^" + QString(201, 'x') + "^", "S").refusal,
              "server response: " + QString(200, 'x'));
}

TEST_F(OnlineService, BreaksALongReplyIntoPieces)
{
    const QByteArray head = "vellomark-svc^no_error^";
    const HttpServer server(0, [&](const QByteArray &) {
        // Without a Content-Length the body lasts until the connection closes. The padding counts
        // the head, so the body is exactly 3000 bytes.
        return HttpResponse{"HTTP/1.1 200 OK\r\n\r\n" + head.leftJustified(3000, 'x')};
    });
    const QString path = program.working_path + "temp.txt";
    const QString address = QString("127.0.0.1:%1").arg(server.port());
    std::vector<qint64> progress;
    const auto answer = fetch_from_service(program, {{address, "club", "secret"}, "getrawdata", {}}, path,
                                           [&](qint64 bytes) { progress.push_back(bytes); });
    EXPECT_EQ(answer.refusal, "");
    // Progress counts the bytes received, without the line breaks added to the file.
    EXPECT_EQ(progress.back(), 3000);
    QFile file(path);
    // Has to end the test on failure, because sliced() and last() below must not be used on an
    // empty array.
    ASSERT_TRUE(file.open(QFile::ReadOnly));
    const QByteArray bytes = file.readAll();
    // 3000 bytes of reply, 2 for the break put in after the first 2048, and 4 for the two breaks
    // at the end.
    EXPECT_EQ(bytes.size(), 3006);
    EXPECT_EQ(bytes.sliced(2048, 2), "\r\n");
    EXPECT_EQ(bytes.last(4), "\r\n\r\n");
}

TEST_F(OnlineService, KeepsItsOwnCharactersInAFile)
{
    // The bytes C9 92 are É and ’ in Windows-1252, but also form one valid UTF-8 character. A
    // reader that tried UTF-8 first would therefore get this name wrong without noticing.
    const HttpServer server(0, [](const QByteArray &) {
        return HttpResponse{
            "HTTP/1.1 200 OK\r\n\r\nvellomark-svc^no_error^REN\xC9\x92S^"}; // valid UTF-8, too
    });
    const QString path = program.working_path + "temp.txt";
    const QString address = QString("127.0.0.1:%1").arg(server.port());
    EXPECT_EQ(fetch_from_service(program, {{address, "club", "secret"}, "getrawdata", {}}, path).refusal, "");
    EXPECT_EQ(read_text(path), QStringLiteral(u"vellomark-svc^no_error^RENÉ’S^\r\n\r\n"));
}

TEST_F(OnlineService, EndsAReplyWithoutAnEnd)
{
    const HttpServer server(0, [](const QByteArray &) {
        // The marker is right and check_reply needs no closing ^, so it is the sheer length that
        // makes ask_service give up, in the same words as for a reply cut short.
        return HttpResponse{"HTTP/1.1 200 OK\r\n\r\nvellomark-svc^no_error^" + QByteArray(200'000, 'x')};
    });
    const QString address = QString("127.0.0.1:%1").arg(server.port());
    const ServiceRequest request{{address, "club", "secret"}, "getstateentrieswithdrawals", {}};
    EXPECT_EQ(ask_service(program, request).refusal, "an error occurred");
}
