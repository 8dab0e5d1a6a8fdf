/*
 * Keeps the limits and the recovery e-mails twice: as the tournament's own settings, and as a copy
 * of what the service last accepted or answered. Both tables use the same column names, so
 * read_settings() serves for either. The save functions change the tournament's row alone. An
 * upload renews the online copy if the service doesn't refuse, and the confirm functions take an
 * answer apart and store it there.
 */
#include "online/details/online_settings.h"

#include "core/numbers.h"
#include "core/text.h"
#include "online/default_account.h"

namespace {

OnlineSettings read_settings(const Row &row)
{
    // The two flags are read differently: a number other than 0 sets xdcnti, while dosend needs
    // exactly "1". A "2" would set the first and not the second.
    return {{row.text("maxevents"), row.text("scnti"), row.text("dcnti"), row.text("xcnti"),
             to_long_or_zero(row.text("xdcnti")) != 0},
            {row.text("ccemails"), row.text("dosend") == "1"}};
}

QString flag(bool on)
{
    return on ? "1" : "0";
}

void store_online_limits(Program &program, const EntryLimits &limits)
{
    store_online_tournament(program, {{"maxevents", to_long_or_zero(limits.maxevents)},
                                      {"scnti", limits.scnti},
                                      {"dcnti", limits.dcnti},
                                      {"xcnti", limits.xcnti},
                                      {"xdcnti", flag(limits.xdcnti)}});
}

void store_online_emails(Program &program, const RecoveryEmails &emails)
{
    store_online_tournament(program, {{"ccemails", emails.ccemails}, {"dosend", flag(emails.dosend)}});
}

} // namespace

OnlineSettings read_local_settings(Database &db)
{
    // Without the row, all limits are empty texts and both flags are off.
    return db.row("select * from tournament where idx=1", {}, read_settings).value_or(OnlineSettings());
}

OnlineSettings read_online_settings(Program &program)
{
    // Looks for the row of the configured custid. As long as there is none, the online columns
    // start empty.
    return program.init_db
        .row("select * from acct_online_tournament where custid=?", {program.config.text("app.custid")},
             read_settings)
        .value_or(OnlineSettings());
}

void save_limits(Database &db, const EntryLimits &limits)
{
    // Limits are kept as numbers, and a text that can't be read as one is stored as 0.
    db.update("tournament",
              {{"maxevents", to_long_or_zero(limits.maxevents)},
               {"scnti", to_long_or_zero(limits.scnti)},
               {"dcnti", to_long_or_zero(limits.dcnti)},
               {"xcnti", to_long_or_zero(limits.xcnti)},
               {"xdcnti", limits.xdcnti}},
              "idx=1");
}

void save_emails(Database &db, const RecoveryEmails &emails)
{
    db.update("tournament", {{"ccemails", emails.ccemails}, {"dosend", emails.dosend}}, "idx=1");
}

ServiceAnswer upload_limits(Program &program, const EntryLimits &limits)
{
    const ServiceAnswer answer = ask_for_default_account(program, "setmaxevents",
                                                         {{"maxevents", limits.maxevents},
                                                          {"scnti", limits.scnti},
                                                          {"dcnti", limits.dcnti},
                                                          {"xcnti", limits.xcnti},
                                                          {"xdcnti", flag(limits.xdcnti)}});
    // An empty refusal means accepted. Otherwise the last confirmed values stay, and the answer
    // still goes back to the caller, who can tell why.
    if (answer.refusal.isEmpty())
        store_online_limits(program, limits);
    return answer;
}

ServiceAnswer upload_emails(Program &program, const RecoveryEmails &emails)
{
    // The service takes the list as "ccto", while both tables call it "ccemails".
    const ServiceAnswer answer = ask_for_default_account(
        program, "ccto_dosend_update", {{"ccto", emails.ccemails}, {"dosend", flag(emails.dosend)}});
    if (answer.refusal.isEmpty())
        store_online_emails(program, emails);
    return answer;
}

ServiceAnswer ask_for_limits(Program &program)
{
    // Nothing is stored at this point; the caller passes the answer's data to confirm_limits() for
    // that.
    return ask_for_default_account(program, "get_maxevents_config");
}

ServiceAnswer ask_for_emails(Program &program)
{
    return ask_for_default_account(program, "ccto_dosend_get");
}

EntryLimits confirm_limits(Program &program, const QString &data)
{
    // "4,2,2,1,1," splits into six parts, of which the empty last one goes, leaving four limits
    // and the flag. Even empty data splits into one part, so there is something to remove, and
    // value() then gives an empty text for each missing limit.
    QStringList values = data.split(',');
    values.removeLast(); // what no comma ends is no value
    const EntryLimits limits{values.value(0), values.value(1), values.value(2), values.value(3),
                             to_long_or_zero(values.value(4)) != 0};
    store_online_limits(program, limits);
    return limits;
}

RecoveryEmails confirm_emails(Program &program, const QString &data)
{
    // "list^1" gives "list" and an on flag. The second section is all that follows the first "^",
    // so "list^1^x" leaves the flag off, as does data without "^".
    const QString list = data.section('^', 0, 0);
    const RecoveryEmails emails{is_blank(list) ? QString() : list, data.section('^', 1) == "1"};
    store_online_emails(program, emails);
    return emails;
}
