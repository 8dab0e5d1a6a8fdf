#include "platform/database.h"

#include "platform/collation.h"
#include "platform/files.h"

#include <QFile>
#include <SQLiteCpp/SQLiteCpp.h>
#include <sqlite3.h>

namespace {

constexpr int most_idle_statements = 200;

template <class F>
decltype(auto) translated(F f)
{
    try {
        return f();
    } catch (const SQLite::Exception &error) {
        throw DatabaseError(QString::fromUtf8(error.what()));
    }
}

} // namespace

QString Row::text(const char *column) const
{
    return translated([&] { return QString::fromUtf8(statement_.getColumn(column).getText()); });
}

QString Row::text(int column) const
{
    return translated([&] { return QString::fromUtf8(statement_.getColumn(column).getText()); });
}

qint64 Row::number(const char *column) const
{
    return translated([&] { return qint64{statement_.getColumn(column).getInt64()}; });
}

double Row::real(const char *column) const
{
    return translated([&] { return statement_.getColumn(column).getDouble(); });
}

int Row::columns() const
{
    return statement_.getColumnCount();
}

QString Row::column_name(int column) const
{
    return QString::fromUtf8(statement_.getColumnName(column));
}

Database::Database() = default;
Database::~Database() = default;

void Database::connect(const QString &path, int flags)
{
    translated([&] {
        auto opened = std::make_unique<SQLite::Database>(path.toStdString(), flags, 2000);
        register_collation(opened->getHandle());
        opened->exec("pragma journal_mode=delete");
        opened->exec("pragma synchronous=full");
        database_ = std::move(opened);
        path_ = path;
    });
}

void Database::open(const QString &path, const QString &main_table)
{
    close();
    if (!QFile::exists(path)) // SQLite would say no more than that it can't open it
        throw DatabaseError(path + " not found");
    try {
        connect(path, SQLite::OPEN_READWRITE);
        if (sqlite3_db_readonly(database_->getHandle(), "main") == 1)
            throw DatabaseError(path + " is write protected");
        if (!translated([&] { return database_->tableExists(main_table.toStdString()); }))
            throw DatabaseError(path + " has no table " + main_table);
    } catch (...) {
        close();
        throw;
    }
    main_table_ = main_table;
}

void Database::create(const QString &path)
{
    close();
    if (QFile::exists(path))
        throw DatabaseError(path + " already exists");
    connect(path, SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE);
}

void Database::reopen()
{
    const QString path = path_;
    const QString main_table = main_table_;
    open(path, main_table);
}

void Database::close()
{
    idle_.clear();
    database_.reset();
    path_.clear();
    depth_ = 0;
}

bool Database::compact()
{
    idle_.clear();
    try {
        execute("reindex"); // another version of Unicode may order letters differently
        execute("vacuum");
        return true;
    } catch (const DatabaseError &) {
        return false;
    }
}

void Database::copy_to(const QString &path)
{
    const QString beside = unused_path_beside(path);
    try {
        run("vacuum into ?", {beside});
        put_in_place(beside, path);
    } catch (const FileError &error) {
        QFile::remove(beside);
        throw DatabaseError(error.text());
    } catch (...) {
        QFile::remove(beside);
        throw;
    }
}

void Database::execute(const char *sql)
{
    translated([&] { database_->exec(sql); });
}

qint64 Database::run(const QString &sql, const Values &values)
{
    Query query(*this, sql, values);
    const int before = sqlite3_total_changes(database_->getHandle());
    while (query.step()) {
    }
    return sqlite3_total_changes(database_->getHandle()) - before;
}

bool Database::exists(const QString &sql, const Values &values)
{
    Query query(*this, sql, values);
    return query.step();
}

qint64 Database::number(const QString &sql, const Values &values)
{
    Query query(*this, sql, values);
    return query.step() ? qint64{query.row().statement_.getColumn(0).getInt64()} : 0;
}

QString Database::text(const QString &sql, const Values &values)
{
    Query query(*this, sql, values);
    return query.step() ? query.row().text(0) : QString();
}

qint64 Database::next_id(const QString &table, const QString &key)
{
    return number("select max(" + key + ") from " + table) + 1;
}

Database::Query::Query(Database &database, const QString &sql, const Values &values)
    : database_(database), sql_(sql), statement_(database.idle_.take(sql))
{
    if (!database.database_)
        throw DatabaseError("no database open");
    translated([&] {
        if (!statement_)
            statement_ = std::make_shared<SQLite::Statement>(*database.database_, sql.toStdString());
        int place = 0;
        for (const Value &value : values) {
            ++place;
            if (const auto *text = std::get_if<QString>(&value.value_))
                statement_->bind(place, text->toStdString());
            else if (const auto *number = std::get_if<qint64>(&value.value_))
                statement_->bind(place, static_cast<int64_t>(*number));
            else
                statement_->bind(place, std::get<double>(value.value_));
        }
    });
}

Database::Query::~Query()
{
    if (!database_.database_ || database_.idle_.size() >= most_idle_statements)
        return;
    statement_->tryReset();
    try {
        statement_->clearBindings();
        database_.idle_.insert(sql_, std::move(statement_));
    } catch (const SQLite::Exception &) {
        // The statement is dropped instead of being kept for its next use.
    }
}

bool Database::Query::step()
{
    return translated([&] { return statement_->executeStep(); });
}

Database::Transaction::Transaction(Database &database) : database_(database)
{
    if (!database.database_)
        throw DatabaseError("no database open");
    database.execute(database.depth_ == 0 ? "begin immediate" : "savepoint nested");
    ++database.depth_;
}

void Database::Transaction::commit()
{
    database_.execute(database_.depth_ == 1 ? "commit" : "release nested");
    open_ = false;
    --database_.depth_;
}

Database::Transaction::~Transaction()
{
    if (!open_)
        return;
    --database_.depth_;
    // A full disk makes SQLite roll back by itself; then there is nothing left to undo.
    if (sqlite3_get_autocommit(database_.database_->getHandle()))
        return;
    try {
        if (database_.depth_ == 0) {
            database_.execute("rollback");
        } else {
            database_.execute("rollback to nested");
            database_.execute("release nested");
        }
    } catch (const DatabaseError &) {
        // What made the transaction fail is already on its way to the caller.
    }
}
