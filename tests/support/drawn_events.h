// Saved draws of any kind, with the players "P1", "P2" and so on.
#pragma once

#include "draw/roundrobin/round_robin.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "support/tournament.h"

// Adds ready-made draws to any tournament class that has a db and add_event. As the base depends
// on the template parameter, its members must be named by using or reached through this.
template <class Tournament>
struct WithDraws : Tournament {
    using Tournament::db;
    using Tournament::Tournament;

    static std::vector<Side> players(int count)
    {
        std::vector<Side> sides;
        for (int number = 1; number <= count; ++number) {
            const QString name = "P" + QString::number(number);
            sides.push_back({name, name, name + "t", "ger", "", "", "m"});
        }
        return sides;
    }

    qint64 save(const QString &name, EventDraw &draw, int pts = 0)
    {
        const qint64 eid = this->add_event(name);
        draw.never_saved = true;
        // Must come before read_event, so that the event handed to save_draw already carries the
        // draw's type and points.
        db.run("update events set drawtype=?, pts=? where eid=?", {draw.drawtype(), pts, eid});
        save_draw(db, *read_event(db, eid), draw);
        return eid;
    }
    qint64 knockout(int drawsize, const QString &name = "Open")
    {
        KnockoutSheet sheet(players(drawsize));
        return save(name, sheet);
    }
    qint64 group(int count, const QString &name = "Group")
    {
        // A group is stored with 3 in pts, a knockout with 0.
        RoundRobin draw(players(count), Scoring::PointsAndScores);
        return save(name, draw, 3);
    }
};

using DrawnEvents = WithDraws<TestTournament>;
