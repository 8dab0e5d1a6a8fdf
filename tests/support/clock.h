// A clock that stands until a test lets time pass.
#pragma once

#include "platform/clock.h"

struct StoppedClock : Clock {
    QDateTime time = QDateTime::currentDateTime();
    Replaceable<Clock>::StandIn stand_in{*this};

    QDateTime now() const override { return time; }
    void advance(int ms) { time = time.addMSecs(ms); }
};
