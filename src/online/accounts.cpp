#include "online/accounts.h"

#include "core/dates.h"
#include "core/numbers.h"
#include "core/schema.h"
#include "core/text.h"
#include "online/account_password.h"
#include "platform/clock.h"

#include <QHash>
#include <algorithm>

namespace {

constexpr int first_service_column = 5, after_service_columns = 24; // of `acct_accountdata`

QString label_of(const QString &column)
{
    static const QHash<QString, QString> labels = {
        {"del_status", "delete status"},
        {"pending_cut_off", "new accounts deleted"},
        {"ok_cut_off", "dormant accounts deleted"},
        {"last_refresh", "last refresh"},
        {"signuptime", "signed up"},
        {"accountstate", "account state"},
        {"ftpurl", "website address"},
        {"custid", "account handle"},
        {"fmt_signuptime", "signup date"},
        {"fmt_nowmins", "refresh time"},
        {"servlet", "server"},
        {"maxbytes", "max website storage"},
        {"maxentries", "max entries allowed"},
        {"events_limit", "maximum number events that can be uploaded"},
        {"entry_cnt", "number of player entries online at last refresh"},
        {"accountname", "account name"},
        {"signupcountry", "country"},
        {"signupemail", "email"},
        {"accountage", "account age (days)"},
        {"accountstatus", "account status"},
        {"ccto", "send confirmation emails to"},
    };
    return labels.value(column, column);
}

// Requests read the default account from the settings. An empty account: there is none.
void use_for_requests(Config &config, const OnlineAccount &account)
{
    config.set("app.servlet", account.servlet);
    config.set("app.custid", account.custid);
    config.set("app.ftp_website_url", account.ftpurl);
}

} // namespace

std::optional<OnlineAccount> find_account(Database &init_db, qint64 idx)
{
    return init_db.row("select * from acct_accountdata where idx=?", {idx}, [](const Row &row) {
        return OnlineAccount{row.number("idx"),
                             row.text("servlet"),
                             row.text("custid"),
                             row.text("ftpurl"),
                             row.text("signupemail"),
                             row.text("last_refresh"),
                             row.text("default") == "default"};
    });
}

std::vector<Line> account_lines(Database &init_db)
{
    return init_db.rows("select * from acct_accountdata order by idx", {}, [](const Row &row) {
        return Line{row.text("default") + "\t" + row.text("custid"), row.number("idx")};
    });
}

qint64 default_account(Database &init_db)
{
    return init_db.number(R"(select idx from acct_accountdata where "default"='default')");
}

QString account_data(Database &init_db, qint64 idx)
{
    QString lines;
    init_db.each("select * from acct_accountdata where idx=?", {idx}, [&](const Row &row) {
        int number = 0;
        for (int column = 1; column < row.columns(); ++column) {
            const QString name = row.column_name(column);
            if (name == "default" || name == "pay")
                continue;
            const QString value = name == "password" ? "********" : row.text(column);
            lines += QString("(%1) ").arg(++number) + label_of(name) + ": " + value + "\r\n";
        }
    });
    return lines;
}

ServiceAccount service_account(Database &init_db, const OnlineAccount &account)
{
    return {account.servlet, account.custid, account_password(init_db, account.custid)};
}

std::optional<qint64> add_account(Program &program, const ServiceAccount &account)
{
    Database &db = program.init_db;
    if (db.exists("select 1 from acct_accountdata where custid=?", {account.custid}))
        return {};
    return db.transaction([&] {
        const qint64 idx = db.next_id("acct_accountdata", "idx");
        db.insert("acct_accountdata",
                  {{"idx", idx}, {"servlet", account.servlet}, {"custid", account.custid}});
        db.insert("acct_online_tournament", {{"custid", account.custid}, {"dosend", "0"}});
        store_account_password(db, account.custid, account.password);
        return idx;
    });
}

void delete_account(Program &program, const OnlineAccount &account)
{
    Database &db = program.init_db;
    program.config.transaction([&] {
        remove_account_password(db, account.custid);
        db.run("delete from acct_accountdata where idx=?", {account.idx});
        db.run("delete from acct_online_tournament where custid=?", {account.custid});
        db.run("delete from acct_onlineevents where custid=?", {account.custid});
        if (account.is_default)
            use_for_requests(program.config, {});
    });
    if (account.is_default)
        emit program.changes.account_changed();
}

void toggle_default_account(Program &program, const OnlineAccount &account)
{
    Database &db = program.init_db;
    program.config.transaction([&] {
        db.run(R"(update acct_accountdata set "default"='')");
        if (!account.is_default)
            db.run(R"(update acct_accountdata set "default"='default' where idx=?)", {account.idx});
        use_for_requests(program.config, account.is_default ? OnlineAccount() : account);
    });
    emit program.changes.account_changed();
}

void store_account_data(Program &program, const OnlineAccount &account, const QString &values)
{
    const QStringList columns = column_names(application_tables(), "acct_accountdata")
                                    .mid(first_service_column, after_service_columns - first_service_column);
    QStringList received = values.split(QChar(0xBF));
    received.removeLast(); // what nothing ends

    Fields fields = {{"last_refresh", player_timestamp(now())}};
    QString website = account.ftpurl;
    for (qsizetype at = 0; at < std::min(received.size(), columns.size()); ++at) {
        QString value = received[at];
        bool is_number = false;
        if (const qint64 bytes = value.toLongLong(&is_number); columns[at] == "maxbytes" && is_number)
            value = size_text(bytes);
        if (columns[at] == "ftpurl")
            website = value;
        fields.push_back({columns[at], value});
    }
    const bool is_moved = account.is_default && website != account.ftpurl;
    program.config.transaction([&] {
        program.init_db.update("acct_accountdata", fields, "idx=?", {account.idx});
        if (is_moved)
            program.config.set("app.ftp_website_url", website);
    });
    if (is_moved)
        emit program.changes.account_changed();
}
