// The files that carry players and teams from one tournament to another.
#pragma once

#include "interchange/import_run.h"
#include "interchange/player_rows.h"

struct PlayerFormat {
    QString name; // also the ending of its files
    QStringList columns;
};
inline const PlayerFormat whole_players{
    "vm1",
    QString("fname sname email dob address city state postcode country phone mobile sex rating ranking club "
            "pval")
        .split(' ')};
inline const PlayerFormat player_names{"vm2", {"fname", "sname", "sex", "country", "pval"}};

QStringList player_file(const Records &records, const PlayerFormat &format, const ChosenPlayers &chosen = {});

// Adds the file's players and teams, and files them in the folder; 0: in none.
ImportResult import_players(Database &db, const PlayerFormat &format, const ImportFile &file, qint64 fid);
