/*
 * Asks the online service where the default account may publish, keeps the website's address it
 * gets, and later logs in to that FTP server and enters the account's folder. ask_web_space comes
 * first, since the WebSpace it answers is what enter_web_space works with. Both tell a failure as
 * text, and an empty text means success. Both take "app.custid" as the folder's name, so the
 * address stored and the folder entered belong together as long as that setting stays the same.
 */
#include "website/web_space.h"

#include "core/text.h"
#include "platform/pause.h"

#include <algorithm>

namespace {

constexpr auto one_second = std::chrono::seconds(1);

qint64 number_of_digits_alone(const QString &text)
{
    // A text with a sign, a blank or a letter counts as 0: "-5" and "12a" are not read in part. An
    // empty text passes this test, but toLongLong makes 0 of it, as it does of a number too large
    // for qint64.
    const bool digits = std::all_of(text.begin(), text.end(), [](QChar c) { return c >= '0' && c <= '9'; });
    return digits ? text.toLongLong() : 0;
}

void report_silent_server(Program &program, const WebSpace &space, int attempts)
{
    // Sends one more than the failed attempts: three refused logins send 4. The answer is not
    // looked at, so the login has failed whatever becomes of the report.
    ask_service(program, {default_service_account(program),
                          "vb_ftp_error",
                          {{"ftpserver", space.server},
                           {"ftpusername", space.user},
                           {"timeout", QString::number(attempts + 1)}}});
}

// A refused connection may be a server that starts; one that timed out has had its time.
bool log_in(Program &program, const WebSpace &space, int most_attempts, FtpSession &session,
            const std::function<void(const QString &)> &show_status)
{
    const QString user = program.config.text("app.ftp_user_affix") + space.user;
    const QString password = program.config.text("app.ftp_password_affix") + space.password;
    int attempts = 0;
    // With a limit of 0 or less no login is tried, and the server is still reported.
    while (attempts < most_attempts) {
        const FtpLogin login = session.log_in(space.server, user, password);
        if (login == FtpLogin::Done)
            return true;
        ++attempts;
        if (login == FtpLogin::TimedOut)
            break;
        show_status(QString("connecting to server,%1 seconds..").arg(attempts));
        pause(one_second);
    }
    report_silent_server(program, space, attempts);
    return false;
}

} // namespace

WebSpaceAnswer ask_web_space(Program &program, const Progress &progress)
{
    const ServiceAnswer answer =
        ask_service(program, {default_service_account(program), "getftpstrings", {}}, progress);
    if (!answer.refusal.isEmpty())
        return {answer.refusal, {}};
    const QStringList fields = caret_fields(answer.data);
    const WebSpace space{fields.value(0), fields.value(1), fields.value(2),
                         number_of_digits_alone(fields.value(4))};
    // Missing fields read as empty, so an answer cut short ends here too, before the stored
    // address is touched.
    if (is_blank(space.server) || is_blank(space.user) || is_blank(space.password))
        return {"an error occurred", {}};

    const QString custid = program.config.text("app.custid");
    // A fourth field of "site/" and a custid of 12 give "site/12/".
    const QString address = fields.value(3) + custid + "/";
    program.config.transaction([&] {
        program.config.set("app.ftp_website_url", address);
        program.init_db.update("acct_accountdata", {{"ftpurl", address}}, "custid=?", {custid});
    });
    return {{}, space};
}

QString enter_web_space(Program &program, const WebSpace &space, FtpSession &session,
                        const std::function<void(const QString &)> &show_status)
{
    bool is_number = false;
    const int most_attempts = program.config.text("app.ftp_timeout").toInt(&is_number);
    if (!is_number)
        return "error connecting to ftp server@ " + space.server;
    show_status("connecting to server..." + space.server);
    const bool logged_in = log_in(program, space, most_attempts, session, show_status);
    // Takes the last attempt's text away on success and failure alike.
    show_status("");
    if (!logged_in)
        return "ftp server@ " + space.server + ",not responding,timed out waiting for response";

    const QString folder = program.config.text("app.custid");
    switch (session.enter(folder)) {
    case FtpFolder::Entered:
        return {};
    case FtpFolder::NotCreated:
        return "error creating directory," + folder;
    case FtpFolder::NotEntered:
        break;
    }
    return "cannot connect to directory," + folder;
}
