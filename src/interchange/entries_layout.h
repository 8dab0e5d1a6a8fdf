// The layout of entries files, by which they are written and read. A file is a header and then the records of
// events, players and entries, each made of caret fields and closed by its mark; line breaks mean nothing.
#pragma once

#include <QString>
#include <QStringList>

struct RecordLayout {
    QString mark;
    QStringList columns; // one for each field, in their order
};

// The header's one field is the tournament's name.
inline const QString entries_header_mark = "%";

// The sex is a letter, see below.
inline const RecordLayout event_record{"'", {"eid", "eventname", "sex", "pte", "fee", "singdobs"}};

inline const RecordLayout player_record{
    "/", QString("timestamp tz pid fname sname email password dob sex address1 address2 city state postcode "
                 "country phone mobile rating ranking results club availabilityrestrictions tsd message pval")
             .split(' ')};

// The partner's names are empty in an entry for singles.
inline const RecordLayout entry_record{"\\", {"pid", "eid", "partnerfname", "partnersname", "p2sex"}};

constexpr auto service_marker = "vellomark-svc"; // begins every genuine reply of the online service

// Events and players have numbers of their own, by which entries name them.
bool is_id(const QString &field);

// Fields that are read as something else: the marks, and the word by which the online service says that all
// went well.
const QStringList &entries_file_marks();

// What the director is told of entries whose "player" or "event" isn't known.
QString text_of_left_out(int entries, const QString &missing);

// Both leave what they don't know as it is.
QString letter_of_event_sex(const QString &sex); // "male" "m", "female" "f", "mixed" "x", "neutral" "n"
QString event_sex_of_letter(const QString &letter);

QString sex_of_person(const QString &text); // "F" or "Female": "female"

// What the online service has of a name once it was uploaded: it lacks letters, and events can't have commas.
QString name_online(const QString &name);
QString event_name_online(const QString &name);
