// Moves the chosen matches of a list to a day and court, to no day, or to the clipboard.
#pragma once

#include "schedule/lost_places.h"
#include "schedule/match_buttons.h"

#include <QComboBox>

// The director may be asked before the chosen matches lose their places or times.
bool may_lose(Lose lose, const std::vector<qint64> &sids);

class MoveStrip : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *day, *court, *move, *to_no_day, *to_clipboard;
    };

    MoveStrip(const Names &names, const Words &words, MatchList *matches, QWidget *parent);

    void load_days();    // the chosen day and court stay, while they are there
    QString day() const; // empty: none is chosen
    qint64 day_idx() const { return days_->currentData().toLongLong(); }

private:
    std::vector<Line> courts() const; // of the chosen day
    void move(const std::vector<qint64> &sids);
    void take_off(const std::vector<qint64> &sids, qint64 cid);

    const Words words_;
    MatchList *matches_;
    QComboBox *days_, *courts_;
};
