// Where and when a match is placed, as text. Courts below 0 are places without a court.
#pragma once

#include "core/words.h"

#include <QString>
#include <optional>

constexpr qint64 cid_first_available = -1;
constexpr qint64 cid_clipboard = -2;
constexpr qint64 cid_to_be_confirmed = -3;
constexpr qint64 cid_day_clipboard = -4;

QString cid_tag_text(qint64 cid);
QString pseudo_court_tag(qint64 cid);
QString cid_tag_in_brackets(qint64 cid);
QString court_place_text(qint64 cid, const Words &words, bool lead = false); // lead: a blank before "court…"

struct MatchPlace {
    qint64 cid = 0, matchnumber = 0, matchnumber_live = 0;
};
qint64 match_order_value(const MatchPlace &match);
QString order_number_text(qint64 live, qint64 number);
QString time_or_place_text(const QString &matchtime, const QString &nbat, qint64 cid, const QString &number,
                           const Words &words);
qint64 played_live_number(qint64 number);

struct CourtOfDay {
    QString starttime, courtname;
};
QString court_details(const std::optional<CourtOfDay> &court, const Words &words);
