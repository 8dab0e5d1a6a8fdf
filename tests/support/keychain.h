// A keychain for tests: it takes nothing unless it is told to, as on a computer that has none.
#pragma once

#include "platform/keychain.h"

#include <QMap>

class ScriptedKeychain : public Keychain {
public:
    bool store(const QString &name, const QString &secret) override
    {
        if (is_open)
            secrets[name] = secret;
        return is_open;
    }
    std::optional<QString> read(const QString &name) override
    {
        return is_open && secrets.contains(name) ? std::optional(secrets[name]) : std::nullopt;
    }
    void remove(const QString &name) override { secrets.remove(name); }

    bool is_open = false;
    QMap<QString, QString> secrets;

private:
    Replaceable<Keychain>::StandIn stand_in_{*this};
};
