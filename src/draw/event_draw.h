// A draw as the draw window holds it: a plain model, knock-out or round robin, without a window. A load, a
// generation and a deletion replace it as a whole, so no mark of an earlier draw survives.
#pragma once

#include "core/dates.h"
#include "core/match_states.h"
#include "core/records.h"
#include "core/words.h"
#include "draw/side.h"
#include "events/event_rules.h"
#include "platform/clock.h"

#include <QString>
#include <memory>
#include <vector>

// When and where a match is played, as its record says.
struct MatchPlay {
    qint64 sid = 0; // 0: the draw was never saved
    QString match_state;
    QString scheduledate, nbat, matchtime;
    qint64 cid = 0, matchnumber = 0, matchnumber_live = 0;

    bool has_bye() const { return match_state == match_bye; }
    bool is_in_order_of_play() const; // it has a day, no bye, and isn't on the day's clipboard
};

MatchPlay match_play_of_row(const Row &match);

// What to select of a match table, so that its rows can be read as sides and plays: results files know less.
QString match_columns(const Records &records);

// An event's match records in their order, the winner's last.
template <class Visit>
void each_match(const Records &records, qint64 eid, Visit visit)
{
    const Conditions of_event = records.of_event(eid);
    records.db.each("select " + match_columns(records) + " from " + records.table("schedule") + " where " +
                        of_event.all() + " order by sid",
                    of_event.values, visit);
}

// What an open place or a match line shows until the match is decided: "12jun-at 10:30", or "12jun-m3c5"
// without a time, with the number that the order of play shows. Both are empty for a match that is in no
// order of play.
struct TimeTexts {
    QString caption, tool_tip;
    bool operator==(const TimeTexts &) const = default;
};
TimeTexts time_texts(const MatchPlay &play, const Words &words);

// The tool tip of a match's handle; empty for a match with a bye and in a draw that was never saved.
QString handle_text(const MatchPlay &play, const Words &words);

class EventDraw {
public:
    virtual ~EventDraw() = default;

    virtual QString drawtype() const = 0; // "ko" or "rr": saving goes by it, not by the event's
    virtual int drawsize() const = 0;     // places of a knock-out draw, players of a round robin
    // In the order of their ids, without the winner's record: one for each handle.
    virtual std::vector<MatchPlay> match_plays() const = 0;
    virtual QStringList names() const = 0;   // in full, of all that were drawn
    virtual std::vector<Side *> sides() = 0; // all that it holds

    virtual bool has_unstored_edits() const { return false; } // typed, but not fit to be stored

    // Creates the event's match records and writes the whole draw into them, working copies included. Inside
    // the caller's transaction; the event has no records.
    virtual void create_records(Database &db, const Event &event) const = 0;

    bool never_saved = false;
    bool made_by_force_draw = false;
    QString timestamp_text = draw_timestamp(now()); // when it was last saved; of a new draw, when it was made
};

// What "do draw" and "force draw" answer: a draw that was never saved, or why there is none.
struct MadeDraw {
    std::unique_ptr<EventDraw> draw;
    QString refusal;
    QStringList report; // the refusal at length, where one line can't say it
};
