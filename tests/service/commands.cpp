/*
 * Carries out the commands of the online entry service on one account held in memory. A request
 * goes through run_command, which finds its row in the table, checks parameters, sequence and
 * password in that order, and then calls the row's function. That function reads or changes the
 * account and returns the data of the reply, often empty. A request that breaks the protocol
 * raises Fault, while some refusals, such as a malformed event, are ordinary replies. Long texts
 * come in batches, counted in the account across requests.
 */
#include "core/text.h"
#include "service/online_account.h"

#include <QDateTime>
#include <QRegularExpression>
#include <algorithm>

namespace stand_in {

namespace {

constexpr int most_events = 200;

QString set_state(OnlineAccount &account, const Query &query)
{
    static const QRegularExpression form("^(open|close)(entries|withdrawals|entries_withdrawals)$");
    const auto tp = form.match(query.value("tp"));
    if (!tp.hasMatch())
        throw Fault("unknown tp");
    const QString state = tp.captured(1) == "open" ? "open" : "closed";
    // With "entries_withdrawals" both tests hold, so one command sets both states; "entries" or
    // "withdrawals" alone sets one and leaves the other.
    if (tp.captured(2).startsWith("entries"))
        account.entries_state = state;
    if (tp.captured(2).endsWith("withdrawals"))
        account.withdrawals_state = state;
    return {};
}

QString states(OnlineAccount &account, const Query &)
{
    return account.entries_state + "^" + account.withdrawals_state;
}

QString raw_events(OnlineAccount &account, const Query &)
{
    QString data;
    // Only the number and name of each event are sent, closed by the mark that events have in an
    // entries file: "7^Open^'^".
    for (const QStringList &event : account.file.events)
        data += event[0] + "^" + event[1] + "^'^";
    return data;
}

QString raw_data(OnlineAccount &account, const Query &)
{
    return account.file.text();
}

QString clear_players(OnlineAccount &account, const Query &)
{
    account.file.players.clear();
    // Entries name their player by pid, so they can't outlast the players.
    account.file.entries.clear();
    return {};
}

QString clear_events(OnlineAccount &account, const Query &)
{
    account.file.events.clear();
    // Entries also name an event by eid and go with the events, while the players stay.
    account.file.entries.clear();
    return {};
}

// A batch belongs to the upload whose sequence it carries; the first starts it anew.
void add_batch(OnlineAccount &account, const Query &query, QString &text)
{
    const QString data = query.value("data");
    if (data.isEmpty() || data.size() > 1500)
        throw Fault("data of " + QString::number(data.size()) + " characters");
    // The number is compared as text, so "02" is refused where "2" is due. A refused batch changes
    // neither the count nor the collected text.
    if (query.value("cnt") != QString::number(account.batches + 1))
        throw Fault("cnt is not " + QString::number(account.batches + 1));
    // The old text is dropped only when the first batch of a new upload has passed the checks.
    // This relies on check_sequence having set the count to 0.
    if (++account.batches == 1)
        text.clear();
    text += data;
}

QString append_events(OnlineAccount &account, const Query &query)
{
    add_batch(account, query, account.events_upload);
    return {};
}

QString parse_events(OnlineAccount &account, const Query &)
{
    // A record has six fields, each with a comma behind it, such as "7,Open,m,p,12.50,singles,".
    static const QRegularExpression event("^[0-9]+,[^,]+,[mfxn],[pte],[0-9.]+,(singles|doubles),$");
    // This also refuses an upload to which nothing was ever added.
    if (!account.events_upload.endsWith('^'))
        throw Fault("events end inside a record");
    std::vector<QStringList> events;
    for (const QString &record : caret_fields(account.events_upload)) {
        // Records are gathered in a local list, so one wrong record leaves the account's events,
        // entries and states as they were.
        if (!event.match(record).hasMatch())
            return "wrong event: " + record;
        // Without cutting off the last comma, split would add an empty seventh field.
        events.push_back(record.chopped(1).split(','));
    }
    const bool too_many = events.size() > most_events;
    // The smaller of both sizes keeps resize from filling a short list up with empty events. Of
    // 201 events the first 200 stay, and the reply says that others were left out.
    events.resize(std::min<size_t>(events.size(), most_events));
    account.file.events = events;
    // Entries refer to the replaced events by eid. The new list starts closed and with all limits
    // at 0, but the players are kept.
    account.file.entries.clear();
    account.entries_state = account.withdrawals_state = "closed";
    account.limits = {"0", "0", "0", "0", "0"};
    return too_many ? QString("event limit of %1 exceeded,the others were left out").arg(most_events) : "";
}

QString withdraw(OnlineAccount &account, const Query &query)
{
    const QStringList wanted = {query.value("pid"), query.value("pfname"), query.value("psname"),
                                query.value("email")};
    // The slice skips the timestamp and time zone and takes pid, first name, surname and email,
    // which must all be equal. If no player was erased, the entries aren't touched.
    if (!std::erase_if(account.file.players,
                       [&](const QStringList &player) { return player.mid(2, 4) == wanted; }))
        return "entry not found";
    std::erase_if(account.file.entries, [&](const QStringList &entry) { return entry[0] == wanted[0]; });
    return "withdrawn";
}

// Where the accounts' websites are found, each in a folder of its handle.
QString websites(const OnlineAccount &account)
{
    return account.server + "/website/";
}

QString account_data(OnlineAccount &account, const Query &)
{
    const QString website = websites(account) + account.handle + "/";
    // The values carry no names, so their order is the format: one put in between would shift all
    // that follow. Most are fixed; the clock time, the number of entries and the account's own
    // fields vary.
    const QStringList values = {"none",
                                "30 days",
                                "2 years",
                                "05-Mar-2024 09:07:03",
                                "ok",
                                website,
                                "Tue 05 Mar 2024",
                                QDateTime::currentDateTime().toString("hh:mm"),
                                "10485760",
                                "5000",
                                QString::number(most_events),
                                QString::number(account.file.entries.size()),
                                "Club " + account.handle,
                                "gbr",
                                account.email,
                                "12",
                                "active",
                                account.ccto,
                                "0"};
    // The separator also stands behind the last value, as "^" does in the entries file.
    return values.join(QChar(0xBF)) + QChar(0xBF);
}

QString update_email(OnlineAccount &account, const Query &query)
{
    account.email = query.value("accountemail");
    return {};
}

QString ip_address(OnlineAccount &, const Query &)
{
    return "127.0.0.1";
}

QString feedback(OnlineAccount &, const Query &query)
{
    if (!QStringList{"feedback", "feature_request", "bug"}.contains(query.value("feedback_type")))
        throw Fault("unknown feedback_type");
    if (is_blank(query.value("feedback_text")))
        throw Fault("no feedback_text");
    return {};
}

QString change_password(OnlineAccount &account, const Query &query)
{
    account.password = query.value("newpwd");
    return {};
}

QString update_tournament(OnlineAccount &account, const Query &query)
{
    account.file.tournament = query.value("tournament");
    account.dates = query.value("dates");
    account.currency = query.value("currencycode");
    return {};
}

QString update_text(OnlineAccount &account, const Query &query)
{
    static const QStringList fields = {"tdetails", "entryinstructions", "paymentinstructions",
                                       "messagetoplayers", "conditions"};
    // This has to come before the lookup below, since operator[] of a QMap would add an entry for
    // an unknown name.
    if (!fields.contains(query.value("field")))
        throw Fault("unknown field");
    // All fields and the events share one batch count, so two uploads can't be interleaved: the
    // first batch of one ends the other.
    add_batch(account, query, account.texts[query.value("field")]);
    return {};
}

QString set_limits(OnlineAccount &account, const Query &query)
{
    QStringList limits;
    for (const char *name : {"maxevents", "scnti", "dcnti", "xcnti", "xdcnti"}) {
        bool is_number = false;
        // Only the flag matters here: an empty value, "-1" and "abc" fail, and a good value is
        // kept as the text that was sent.
        query.value(name).toUInt(&is_number);
        if (!is_number)
            throw Fault(QString(name) + " is no number");
        limits += query.value(name);
    }
    // The limits are replaced together once all five have passed, so a fault in the last one
    // leaves the old five in place.
    account.limits = limits;
    return {};
}

QString limits(OnlineAccount &account, const Query &)
{
    return account.limits.join(',') + ",";
}

QString set_copies(OnlineAccount &account, const Query &query)
{
    account.ccto = query.value("ccto");
    account.dosend = query.value("dosend");
    return {};
}

QString copies(OnlineAccount &account, const Query &)
{
    return account.ccto + "^" + account.dosend;
}

QString ftp_strings(OnlineAccount &account, const Query &)
{
    // The empty last element makes the joined text end in "^".
    return QStringList{account.ftp_server, account.handle,        account.password,
                       websites(account),  account.ftp_allowance, ""}
        .join('^');
}

// Serves commands that need no more than the checks in run_command and an empty reply.
QString nothing(OnlineAccount &, const Query &)
{
    return {};
}

// The names are separated by single blanks and stand in the exact order of the request, because
// run_command compares them as one string. That order differs between commands: some begin with
// sequence, others with driveserial.
struct Command {
    const char *idx, *names;
    QString (*run)(OnlineAccount &, const Query &);
};
constexpr Command commands[] = {
    {"getrawevents", "driveserial sequence custid password os app_id", raw_events},
    {"set_state", "tp driveserial sequence custid password os app_id", set_state},
    {"getstateentrieswithdrawals", "driveserial sequence custid password os app_id", states},
    {"clear_players_entries", "driveserial sequence custid password os app_id", clear_players},
    {"clear_events", "sequence driveserial custid password os app_id", clear_events},
    {"uploadevents_append_execute_text", "driveserial sequence custid password os app_id cnt data",
     append_events},
    {"uploadevents_parse_execute_text", "driveserial sequence custid password os app_id", parse_events},
    {"getrawdata", "driveserial sequence custid password os app_id", raw_data},
    {"withdraw_vb", "sequence driveserial custid password pid pfname psname email os app_id", withdraw},
    {"vb_account_data_control_panel", "driveserial sequence custid password os app_id", account_data},
    {"update_account_email", "driveserial sequence custid password accountemail os app_id", update_email},
    {"getipaddress_private", "driveserial sequence custid password os app_id", ip_address},
    {"user_feedback", "feedback_type feedback_text driveserial sequence custid password os app_id", feedback},
    {"changepassword", "driveserial sequence custid password newpwd os app_id", change_password},
    {"update_tournament", "driveserial sequence custid password os app_id tournament dates currencycode",
     update_tournament},
    {"update_text_field", "field driveserial sequence custid password os app_id cnt data", update_text},
    {"setmaxevents", "driveserial sequence custid password maxevents scnti dcnti xcnti xdcnti os app_id",
     set_limits},
    {"get_maxevents_config", "sequence driveserial custid password os app_id", limits},
    {"ccto_dosend_update", "sequence driveserial custid password ccto dosend os app_id", set_copies},
    {"ccto_dosend_get", "sequence driveserial custid password os app_id", copies},
    {"getftpstrings", "driveserial sequence custid password os app_id", ftp_strings},
    {"vb_ftp_error", "driveserial sequence custid password ftpserver ftpusername timeout os app_id", nothing},
};

// All batches of one upload carry one value, every other request a new one.
void check_sequence(OnlineAccount &account, const Query &query)
{
    static const QRegularExpression form("^[0-9]{14}[1-9][0-9]*$");
    const QString sequence = query.value("sequence");
    if (!form.match(sequence).hasMatch())
        throw Fault("sequence is not a time and a counter");
    // Only a cnt other than "1" makes a later batch; a request without cnt counts as a new one.
    const bool later_batch = query.names.contains("cnt") && query.value("cnt") != "1";
    // Both ways of failing are caught at once: a later batch must repeat the last sequence, and
    // anything else must differ from it.
    if (later_batch != (sequence == account.last_sequence))
        throw Fault(later_batch ? "sequence of another upload" : "sequence was used before");
    account.last_sequence = sequence;
    // Any new request ends the upload in progress, but its text stays, so that the parse command
    // can still read the events sent before it.
    if (!later_batch)
        account.batches = 0;
}

} // namespace

QString run_command(OnlineAccount &account, const Query &query)
{
    const auto command = std::find_if(std::begin(commands), std::end(commands),
                                      [&](const Command &each) { return query.idx == each.idx; });
    if (command == std::end(commands))
        throw Fault("unknown idx");
    if (query.names.join(' ') != command->names)
        throw Fault(QString("parameters are not ") + command->names);
    // These five must have a value in every command; what else may be empty is left to the
    // command's own function.
    for (const char *name : {"driveserial", "custid", "password", "os", "app_id"})
        if (query.value(name).isEmpty())
            throw Fault(QString("no ") + name);
    // The sequence is recorded before the password is compared, so a request refused for its
    // password has used it up and the next try needs a new one.
    check_sequence(account, query);
    // An account without a password takes over the one in this request, and later requests must
    // match it.
    if (account.password.isEmpty())
        account.password = query.value("password");
    if (query.value("password") != account.password)
        throw Fault("wrong password");
    return command->run(account, query);
}

} // namespace stand_in
