// Questions to the online entry service: each is one web address, and each reply is checked before anything
// in it is believed.
#pragma once

#include "core/program.h"

#include <functional>
#include <utility>
#include <vector>

struct ServiceAccount {
    QString servlet, custid, password;
};
ServiceAccount default_service_account(Program &program); // reads the password from where it is kept

using Parameters = std::vector<std::pair<QString, QString>>; // names and values

// Its parameters are the command's own; all requests carry those that identify account and installation.
// "sequence" may be among them, where several requests are one upload: else each gets a new one.
struct ServiceRequest {
    ServiceAccount account;
    QString command;
    Parameters parameters;
};

struct ServiceAnswer {
    QString refusal; // what the director is told; empty: it worked
    QString data;
};

using Progress = std::function<void(qint64 bytes)>; // how many have arrived

ServiceAnswer ask_service(Program &program, const ServiceRequest &request, const Progress &progress = {});

// For replies of any length. The reply goes to a new file, with breaks that its readers skip; a transfer that
// failed leaves none. `data` is only the beginning: the file is to be read.
ServiceAnswer fetch_from_service(Program &program, const ServiceRequest &request, const QString &path,
                                 const Progress &progress = {});

// A page or command of the service, whatever characters the values hold.
QString service_address(const QString &servlet, const QString &idx, const Parameters &parameters);

constexpr int longest_quote = 200; // of the service's words in a message, which has to fit the screen
ServiceAnswer check_reply(const QString &reply, const QString &servlet);
