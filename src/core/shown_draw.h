// What the draw window shows, for everyone who changes matches elsewhere. The draw window alone writes it.
#pragma once

#include <QString>

struct ShownDraw {
    qint64 eid = 0;                     // the event chosen there; 0: none
    bool is_shown = false;              // a draw of it, saved or new
    qint64 first_sid = 0, last_sid = 0; // its matches; 0 while it was never saved

    bool has_match(qint64 sid) const { return is_shown && sid != 0 && sid >= first_sid && sid <= last_sid; }

    // Why no entry can be taken out of the event: a new draw may have placed it. Empty: it can.
    QString refuse_removal(qint64 of_eid) const
    {
        const bool is_unsaved = is_shown && eid == of_eid && first_sid == 0;
        return is_unsaved ? "save or delete the draw first" : QString();
    }
};
