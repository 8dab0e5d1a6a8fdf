// What the service keeps of one account, the commands that change it and ask for it, and its public pages.
#pragma once

#include "service/entries_file.h"

#include <QMap>
#include <QString>
#include <stdexcept>
#include <vector>

namespace stand_in {

// What doesn't fit is refused with a word that names the fault.
class Fault : public std::runtime_error {
public:
    explicit Fault(const QString &fault) : std::runtime_error(fault.toStdString()) {}
};

// Names and values in the order sent, decoded.
struct Query {
    QString idx;
    QStringList names, values;
    QString value(const QString &name) const { return values.value(names.indexOf(name)); }
};

struct OnlineAccount {
    QString handle, server, password;
    QString email = "director@club.example";
    QString entries_state = "closed", withdrawals_state = "closed";
    EntriesFile file; // the tournament's name, events, players and entries
    QString dates, currency;
    QMap<QString, QString> texts;                   // by their field's name
    QStringList limits = {"0", "0", "0", "0", "0"}; // maxevents, scnti, dcnti, xcnti, xdcnti
    QString ccto, dosend = "0";
    QString ftp_server, ftp_allowance; // the user there is the handle, with the account's password
    QString last_sequence, events_upload;
    int batches = 0; // of the upload that goes on
};

// The data of the reply. Raises Fault.
QString run_command(OnlineAccount &account, const Query &query);

bool is_page(const QString &idx);
QString page(const OnlineAccount &account, const Query &query); // HTML

} // namespace stand_in
