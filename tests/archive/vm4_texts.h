// Results files made by hand.
#pragma once

#include "support/print.h"

#include <QFile>
#include <QStringList>
#include <stdexcept>

// Tests build broken records out of this text, so its start matters: the id is the single digit 1,
// which mid(1) removes whole and an x in front turns into x1. The winner is given by short name
// alone, here Lee/Day, the bottom side. Women stand first in both pairs, as fm says.
inline const QString mixed_match =
    "1^1^1^1^final^1.1^1.1^1.2^Ann Fox/Bo Kim^Zir Lee/Cy Day^Ann Fox/Bo Kim^Fox/Kim^Zir Lee/Cy Day^Lee/Day^"
    "Lee/Day^6-3^^0^0^gbr/usa^usa/gbr^2^^fm^fm^Mixed^doubles^mixed^ko^2^0^Ann Fox^Ann Fox^Zir Lee^Cy Day^"
    "05/oct/07^&^";
// The sex is written x here and is stored as mixed. The marker ¿ is a single byte in Latin-1, the
// encoding write_text uses.
inline const QString mixed_event = "1^Mixed^doubles^x^ko^2^0^^¿^";

// The dates begin on 5 October 2007, the day on which the matches of this header are played.
inline QString header_of(const QString &tournament)
{
    return tournament + "^fri05oct07-sun07oct07^Club^12 High St^Oz (aus)^clay^tmentendmarker^";
}

// Designated initializers must follow the order of these members, so moving one breaks the tests
// that name several. Event 2 is the default because the mixed event has id 1.
struct SinglesMatch {
    int sid = 1, rid = 1;
    QString top, bottom, winner, score = "6-1", day = "05/oct/07";
    QString drawtype = "ko", event = "Open";
    int eid = 2;
};

// The fields must keep the order and number of those in mixed_match. Full and short names are the
// same here, so a winner has to be spelt like the top or the bottom side.
inline QString singles_match(const SinglesMatch &match)
{
    const QStringList fields{QString::number(match.sid),
                             QString::number(match.eid),
                             QString::number(match.sid),
                             QString::number(match.rid),
                             "r" + QString::number(match.rid),
                             "1.1",
                             "1.1",
                             "1.2",
                             match.top,
                             match.bottom,
                             match.top,
                             match.top,
                             match.bottom,
                             match.bottom,
                             match.winner,
                             match.score,
                             "",
                             "0",
                             "0",
                             "",
                             "",
                             "",
                             "",
                             "f",
                             "f",
                             match.event,
                             "singles",
                             "female",
                             match.drawtype,
                             "4",
                             "0",
                             match.top,
                             match.top,
                             match.bottom,
                             "",
                             match.day,
                             "&"};
    // Joining puts ^ only between fields, and the marker & needs one behind it too.
    return fields.join("^") + "^";
}

// Line breaks go out just as given. Latin-1 makes one byte of each character, which is why the
// bytes written can be compared with text.size(); keep the texts within that character set.
inline void write_text(const QString &path, const QString &text)
{
    QFile file(path);
    if (!file.open(QFile::WriteOnly) || file.write(text.toLatin1()) != text.size())
        throw std::runtime_error("cannot write " + path.toStdString());
}
