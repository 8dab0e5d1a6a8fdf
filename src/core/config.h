// The settings of the installation: table `disk_vars`, read once at start; every reader asks the memory.
#pragma once

#include "core/words.h"
#include "platform/database.h"

#include <QHash>
#include <QString>
#include <functional>

class Config {
public:
    explicit Config(Database &init_db) : init_db_(init_db) {}

    void load();
    QString text(const QString &key) const; // before `load` "0"; after it an unknown key raises logic_error
    qint64 number(const QString &key) const;
    bool on(const QString &key) const { return text(key) == "1"; }
    Words words() const;

    // Writes the row, then the memory. A key without a row changes nothing and is reported through `notice`;
    // the caller goes on.
    void set(const QString &key, const QString &value);
    // The same for what is only remembered along the way: where it can't be stored, on a full disk, it holds
    // until the settings are loaded again, and the caller goes on.
    void note(const QString &key, const QString &value);

    // All that `f` stores in "init.vmd", settings and other rows, or nothing.
    template <class F>
    void transaction(F f)
    {
        try {
            init_db_.transaction(f);
        } catch (...) {
            load(); // what was rolled back must not stay in the memory
            throw;
        }
    }

    // Shows a text to the director; the windows half puts its message box here.
    std::function<void(const QString &)> notice = [](const QString &) {};

private:
    Database &init_db_;
    QHash<QString, QString> values_;
};
