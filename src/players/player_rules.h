// What a player or team is: how the name is formed and checked, what being entered in an event forbids, and
// how a record is added, changed and deleted.
#pragma once

#include "core/records.h"

#include <QString>
#include <QStringList>
#include <optional>

// A row of `players`, or of its copies in the browse database. The members are the columns.
struct Player {
    qint64 pid = 0;
    QString player; // the name by which entries, draws and matches know the record
    QString fname, sname, pval = "1", sex;
    QString phone, mobile, email, password, dob, address, city, state, postcode, country, ranking, rating,
        club, availabilityrestrictions, notes, results, message, tsd;
    QString timestamp, tz;
    bool downloaded = false;

    bool is_team() const;
    bool operator==(const Player &) const = default;
};

QString player_display_name(const Player &player); // formed of the name parts, as it is stored

// A "." for who can't play at all times; the copy that entries and matches keep of it. And the same in SQL,
// of a row of `players`.
QString availability_mark(const Player &player);
inline const QString availability_mark_sql = "iif(trim(availabilityrestrictions)<>'', '.', '')";

std::optional<Player> read_player(const Records &records, qint64 pid);
std::optional<Player> find_player(const Records &records, const QString &name);

struct Refusal {
    QString text;
    QString Player::*field = nullptr; // where the fault is, if in a name
    int character = -1;               // the one at fault
};

// Checks a record before it is added (pid 0) or changed. A name that stays as it is stored isn't checked: a
// file may have brought one that can't be typed. The name parts that were searched for reserved words are in
// lower case afterwards.
std::optional<Refusal> check_player(Database &db, Player &typed);

// Both store a checked record and return it as stored. Who is entered in an event (core/entered.h) keeps
// name, type and sex, and is not deleted.
Player add_player(Database &db, Player typed);
Player save_player(Database &db, Player typed); // an empty sex leaves the stored one

void delete_player(Database &db, qint64 pid);

// The stored record as lines of text: name, value and an empty line for each column. The password is masked.
enum class Listing { Plain, Numbered };
QStringList player_listing(const Records &records, qint64 pid, Listing listing);
