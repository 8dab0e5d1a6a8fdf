// The short names of a draw: one of at most 18 characters that round 1 shows, and one of at most 13 for the
// later rounds. They are as long as the room allows, and differ as far as they can: nothing may tell sides
// apart by them.
#pragma once

#include "draw/side.h"

#include <QHash>
#include <QSet>
#include <QStringList>
#include <vector>

constexpr int first_round_room = 18, sub_round_room = 13; // in characters

// An entry's name in full and in its parts.
struct EntryName {
    QString player, playerfname, playersname, partnerfname, partnersname;
};
std::vector<EntryName> entry_names(Database &db, qint64 eid);

class DisplayNames {
public:
    // Where no short form is free, a number makes one; they go on from the last one given in the draw.
    explicit DisplayNames(const std::vector<EntryName> &entries, int last_number = 0);

    void use(const QString &name); // no short form that is tried from now on may equal it
    void make(Side &side);         // both short names; `use` them afterwards
    int last_number() const { return last_number_; }

private:
    QString free_form(const QStringList &forms, int room) const; // the first one that fits; empty: none
    QString numbered(const QString &form);

    QHash<QString, EntryName> entries_; // by `name_key`
    QSet<QString> in_use_;              // likewise
    int last_number_;
};

// Name all sides of a new draw, in their order. Each returns the last number given.
int name_knockout(std::vector<Side> &sides, const std::vector<EntryName> &entries);
int name_round_robin(std::vector<Side> &sides, const std::vector<EntryName> &entries);
