// Gathers the matches of a day under a heading for each court, time or event.
#pragma once

#include "documents/document.h"
#include "documents/schedule_line.h"

class ScheduleGroups {
public:
    ScheduleGroups(Database &db, const Words &words, ScheduleOrder order)
        : db_(db), words_(words), order_(order)
    {
    }

    // How the matches must be sorted, within a group by this column: their numbers on the court.
    static QString sort_keys(ScheduleOrder order, const QString &number);

    void add(Document &document, const Row &match, const QString &line);
    QString totals() const; // "(total matches=3,total courts=2)"

private:
    QString group_of(const Row &match) const;
    QString heading_of(const Row &match) const;

    Database &db_;
    const Words &words_;
    const ScheduleOrder order_;
    QString group_;
    int groups_ = 0, matches_ = 0;
};
