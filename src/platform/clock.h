// The time of day, as everything in the program reads it.
#pragma once

#include "platform/replaceable.h"

#include <QDateTime>

class Clock {
public:
    virtual ~Clock() = default;
    virtual QDateTime now() const { return QDateTime::currentDateTime(); }
};

inline QDateTime now()
{
    return Replaceable<Clock>::get().now();
}
