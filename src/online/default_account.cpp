/*
 * Sends requests for the default account and keeps what is known of it in its local row. Both
 * kinds of request go through transfer_for, which checks the account first and turns the byte
 * count into status texts.
 */
#include "online/default_account.h"

#include "online/requests.h"

namespace {

// Answers what the account lacks, else what the transfer answers.
template <class Transfer>
ServiceAnswer transfer_for(Program &program, const Status &status, Transfer transfer)
{
    // Nothing is sent in this case; the text of what is missing takes the place of a refusal by
    // the service.
    if (const QString missing = missing_account_setting(program.config, program.init_db); !missing.isEmpty())
        return {missing, {}};
    // An empty status can't be called, so the transfer gets an empty Progress instead.
    if (!status)
        return transfer(Progress());
    ServiceAnswer answer =
        transfer([&](qint64 bytes) { status(QString::number(bytes) + " bytes downloaded"); });
    // Clears the last byte count, whether the transfer was refused or not.
    status("");
    return answer;
}

} // namespace

ServiceAnswer ask_for_default_account(Program &program, const QString &command, const Parameters &parameters,
                                      const Status &status)
{
    return transfer_for(program, status, [&](const Progress &progress) {
        return ask_service(program, {default_service_account(program), command, parameters}, progress);
    });
}

ServiceAnswer fetch_for_default_account(Program &program, const QString &command, const QString &path,
                                        const Status &status)
{
    return transfer_for(program, status, [&](const Progress &progress) {
        return fetch_from_service(program, {default_service_account(program), command, {}}, path, progress);
    });
}

void store_online_tournament(Program &program, const Fields &fields)
{
    const QString custid = program.config.text("app.custid");
    program.init_db.transaction([&] {
        // Makes sure there is a row, since an update alone would change nothing for an account
        // without one. An existing row keeps the columns that fields doesn't name.
        program.init_db.run("insert or ignore into acct_online_tournament (custid) values (?)", {custid});
        program.init_db.update("acct_online_tournament", fields, "custid=?", {custid});
    });
}
