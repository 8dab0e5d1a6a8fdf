// What the director asks of the service for one of his accounts, the default one or not. What it confirms is
// stored.
#pragma once

#include "online/accounts.h"

ServiceAnswer refresh_account_data(Program &program, const OnlineAccount &account);
ServiceAnswer change_account_password(Program &program, const OnlineAccount &account,
                                      const QString &old_password, const QString &new_password);
ServiceAnswer change_account_email(Program &program, const OnlineAccount &account, const QString &email);
ServiceAnswer ask_own_address(Program &program, const OnlineAccount &account);

struct FeedbackKind {
    const char *caption, *type, *text; // the text asks for what the director may write in its place
};
constexpr FeedbackKind feedback_kinds[] = {
    {"feedback", "feedback", "Your experience with vellomark."},
    {"request a feature", "feature_request",
     "Request a feature you would like to see in the next release.\r\n"},
    {"report a bug", "bug",
     "IF you find any bugs,\r\n"
     "report them with clear steps on how to reproduce the problem.\r\n"
     "Either with the vellomark application or with the online system\r\n"},
};
QString sendable_feedback(const QString &typed); // empty: there is nothing to send
ServiceAnswer send_feedback(Program &program, const OnlineAccount &account, const FeedbackKind &kind,
                            const QString &text);
