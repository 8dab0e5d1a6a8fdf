// The system's keychain, where there is one. It may be missing, locked or refuse: what was asked then fails.
// Windows are painted meanwhile, but no click reaches them.
#pragma once

#include "platform/replaceable.h"

#include <QString>
#include <optional>

class Keychain {
public:
    virtual ~Keychain() = default;
    [[nodiscard]] virtual bool store(const QString &name, const QString &secret);
    virtual std::optional<QString> read(const QString &name);
    virtual void remove(const QString &name);
};
