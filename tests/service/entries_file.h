// An entries file as the online service sends and the program exports it: fields that end in "^", and behind
// each record's fields the mark of its kind.
#pragma once

#include <QString>
#include <QStringList>
#include <vector>

namespace stand_in {

struct EntriesFile {
    QString tournament;
    std::vector<QStringList> events;  // eid, name, sex, pte, fee, singdobs
    std::vector<QStringList> players; // timestamp, tz, pid, fname, sname, email, ...
    std::vector<QStringList> entries; // pid, eid, and the partner's fname, sname, sex

    static EntriesFile read(const QString &path); // raises std::runtime_error
    QString text() const;
};

} // namespace stand_in
