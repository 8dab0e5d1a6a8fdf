// The sport's words: a court may be a tee, a pitch, a table or a board.
#pragma once

#include <QString>
#include <vector>

struct Words {
    QString court, courts, match, matches, c, m;
    bool operator==(const Words &) const = default;
};

struct Sport {
    QString name;
    Words words;
};

// The sports that the preferences offer, in their order.
const std::vector<Sport> &sports();
