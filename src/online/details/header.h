// The tournament's name, dates and currency, and where it is played.
#pragma once

#include "online/service.h"

struct TournamentHeader {
    QString tournament, dates, currencycode;
};
TournamentHeader read_header(Database &db);
void save_header(Program &program, const TournamentHeader &header);
ServiceAnswer upload_header(Program &program, const TournamentHeader &header);

struct Venue {
    QString venue, address, country, surface;
};
Venue read_venue(Database &db);
void save_venue(Database &db, const Venue &venue);

QStringList country_lines(Database &init_db); // "Germany (ger)"; the first is empty
