#include "online/account_requests.h"

#include "core/text.h"
#include "online/account_password.h"

namespace {

ServiceAnswer ask(Program &program, const OnlineAccount &account, const QString &command,
                  const Parameters &parameters = {})
{
    return ask_service(program, {service_account(program.init_db, account), command, parameters});
}

} // namespace

ServiceAnswer refresh_account_data(Program &program, const OnlineAccount &account)
{
    const ServiceAnswer answer = ask(program, account, "vb_account_data_control_panel");
    if (answer.refusal.isEmpty())
        store_account_data(program, account, answer.data);
    return answer;
}

ServiceAnswer change_account_password(Program &program, const OnlineAccount &account,
                                      const QString &old_password, const QString &new_password)
{
    const ServiceAnswer answer = ask_service(
        program,
        {{account.servlet, account.custid, old_password}, "changepassword", {{"newpwd", new_password}}});
    if (answer.refusal.isEmpty())
        store_account_password(program.init_db, account.custid, new_password);
    return answer;
}

ServiceAnswer change_account_email(Program &program, const OnlineAccount &account, const QString &email)
{
    const ServiceAnswer answer = ask(program, account, "update_account_email", {{"accountemail", email}});
    if (answer.refusal.isEmpty())
        program.init_db.run("update acct_accountdata set signupemail=? where custid=?",
                            {email, account.custid});
    return answer;
}

ServiceAnswer ask_own_address(Program &program, const OnlineAccount &account)
{
    return ask(program, account, "getipaddress_private");
}

QString sendable_feedback(const QString &typed)
{
    static const QString left_out = "&%#'";
    return trim_blanks(QString(typed).removeIf([](QChar c) { return left_out.contains(c); }));
}

ServiceAnswer send_feedback(Program &program, const OnlineAccount &account, const FeedbackKind &kind,
                            const QString &text)
{
    return ask(program, account, "user_feedback", {{"feedback_type", kind.type}, {"feedback_text", text}});
}
