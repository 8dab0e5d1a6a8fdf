// Chance, as draws and identities take it.
#pragma once

#include "platform/replaceable.h"

#include <QRandomGenerator>

class Chance {
public:
    virtual ~Chance() = default;
    virtual int below(int limit) { return QRandomGenerator::system()->bounded(limit); } // 0 to limit - 1
};

inline int random_below(int limit)
{
    return Replaceable<Chance>::get().below(limit);
}
