// The events that are published online for the default account.
#pragma once

#include "online/default_account.h"
#include "platform/line.h"

std::vector<Line> online_events(Program &program); // "(3)Open", as last read from the service

ServiceAnswer refresh_online_events(Program &program, const Status &status = {});

// Publishes the tournament's events in place of those online, whose entries are lost. Entries are closed and
// have no limits then. The answer's data is what the service remarks, such as a limit.
ServiceAnswer upload_events(Program &program, const Status &status = {});
QString lost_in_event_names(Database &db); // `lost_characters` of the upload
ServiceAnswer clear_online_events(Program &program, const Status &status = {});
