// How many events a player may enter online, and who gets recovery e-mails: as the tournament keeps it, and
// as the service last confirmed it for the default account.
#pragma once

#include "online/service.h"

struct EntryLimits {
    QString maxevents, scnti, dcnti, xcnti; // all events, singles, doubles, mixed
    bool xdcnti = false;                    // mixed events count as doubles
};
struct RecoveryEmails {
    QString ccemails;
    bool dosend = false;
};
struct OnlineSettings {
    EntryLimits limits;
    RecoveryEmails emails;
};

OnlineSettings read_local_settings(Database &db);
OnlineSettings read_online_settings(Program &program);

void save_limits(Database &db, const EntryLimits &limits);
void save_emails(Database &db, const RecoveryEmails &emails);

// What the service accepts is stored as confirmed.
ServiceAnswer upload_limits(Program &program, const EntryLimits &limits);
ServiceAnswer upload_emails(Program &program, const RecoveryEmails &emails);

// What the service answers, stored as confirmed and read from its data.
ServiceAnswer ask_for_limits(Program &program);
ServiceAnswer ask_for_emails(Program &program);
EntryLimits confirm_limits(Program &program, const QString &data);
RecoveryEmails confirm_emails(Program &program, const QString &data);
