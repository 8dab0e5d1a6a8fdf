// Names identify players, teams, pairs, events and folders. Here is how they compare, split and read.
#pragma once

#include "core/words.h"
#include "platform/database.h"

#include <QString>
#include <QStringList>

QString name_key(const QString &name); // in SQL: trim(x)=trim(?) collate vmtext
bool same_name(const QString &a, const QString &b);
QString lower_case(const QString &text);    // as a reader expects it; for comparing, use `name_key`
QString single_blanks(const QString &name); // as names are stored: single blanks, no invisible marks
QString firstcap(const QString &name);      // so too, the first character upper case, all others lower

QString full_name(const QString &fname, const QString &sname); // a team has no second one

struct Pair {
    QString first, second;
    bool is_pair = false;
    bool operator==(const Pair &) const = default;
};
Pair split_pair(const QString &text); // at the first "/", both halves trimmed

bool is_single_country(const QString &text); // fits the country column
QString name_with_country(const QString &name, bool on, const QString &country);

// Beside names in Arabic or Hebrew letters a score, or the next name, would be shown from right to left: a
// mark before the text holds the order.
QString held_in_order(const QString &names, const QString &text);

enum class Placeholder { None, Empty, Bye, Wildcard, Qualifier };
enum class Reading { Folded, AsWritten }; // as written: upper case and leading blanks count
Placeholder placeholder_kind(const QString &name, Reading reading = Reading::Folded);
bool is_real_name(const QString &name, Reading reading = Reading::Folded);

bool is_partner_required(const QString &name); // "preq preq", which a doubles request names as partner

struct MatchPlayers {
    bool found = false;
    QStringList names; // top side first, a pair as two names, real names only
};
MatchPlayers match_players(Database &db, qint64 sid);

// An event's line in lists: its id in brackets, its name, and "*" behind a marked one.
QString event_list_line(qint64 eid, const QString &name, bool marked = false);

QString sex_code(const QString &text); // "male" "m", "female" "f", a pair's "male.female" "mf"
bool all_three_equal(const QString &a, const QString &b, const QString &c);
QString round_label(const QString &short_name, const Words &words);
