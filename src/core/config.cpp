/*
 * Holds the settings in memory as texts and writes changes to the table first. `load` fills the
 * map, the readers go through `text`, and `set` and `note` differ in what a database error does.
 */
#include "core/config.h"

#include <stdexcept>

void Config::load()
{
    // Filled aside, so a query that throws leaves the old settings in place.
    QHash<QString, QString> values;
    init_db_.each("select nm, value from disk_vars", {},
                  [&](const Row &row) { values.insert(row.text("nm"), row.text("value")); });
    values_ = std::move(values);
}

QString Config::text(const QString &key) const
{
    const auto value = values_.find(key);
    if (value != values_.end())
        return *value;
    if (values_.isEmpty()) // a start that fails closes the window, which asks for settings
        return "0";
    throw std::logic_error("unknown setting " + key.toStdString());
}

qint64 Config::number(const QString &key) const
{
    // A text that isn't a whole number, such as "" or "1.5", gives 0.
    return text(key).toLongLong();
}

Words Config::words() const
{
    return {text("app.generic_court"),   text("app.generic_courts"), text("app.generic_match"),
            text("app.generic_matches"), text("app.generic_c"),      text("app.generic_m")};
}

void Config::set(const QString &key, const QString &value)
{
    // When this throws, the memory still agrees with the row.
    if (init_db_.run("update disk_vars set value=? where nm=?", {value, key}) == 0)
        return notice("cannot find diskvar " + key);
    values_.insert(key, value);
}

void Config::note(const QString &key, const QString &value)
{
    try {
        set(key, value);
    } catch (const DatabaseError &) {
        values_.insert(key, value);
    }
}
