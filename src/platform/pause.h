// A short wait, such as before something is tried again. Windows repaint meanwhile, but take no clicks.
#pragma once

#include "platform/replaceable.h"

#include <QEventLoop>
#include <QTimer>
#include <chrono>

class Pause {
public:
    virtual ~Pause() = default;
    virtual void wait(std::chrono::milliseconds time)
    {
        QEventLoop loop;
        QTimer::singleShot(time, &loop, &QEventLoop::quit);
        loop.exec(QEventLoop::ExcludeUserInputEvents);
    }
};

inline void pause(std::chrono::milliseconds time)
{
    Replaceable<Pause>::get().wait(time);
}
