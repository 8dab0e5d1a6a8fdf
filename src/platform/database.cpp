#include "platform/database.h"

#include "platform/collation.h"
#include "platform/files.h"
#include "platform/refused_value.h"

#include <QFile>
#include <QFileInfo>
#include <SQLiteCpp/SQLiteCpp.h>
#include <algorithm>
#include <limits>
#include <sqlite3.h>

namespace {

constexpr int most_idle_statements = 200;
constexpr int longest_wait_for_others = 2000; // milliseconds

template <class F>
decltype(auto) translated(F f)
{
    try {
        return f();
    } catch (const SQLite::Exception &error) {
        throw DatabaseError(QString::fromUtf8(error.what()));
    }
}

QString why_not_opened(const QString &path, const SQLite::Exception &error)
{
    switch (error.getErrorCode()) {
    case SQLITE_CORRUPT:
        return path + " is damaged";
    case SQLITE_BUSY:
        return path + " is in use by another program";
    default:
        return path + ": " + QString::fromUtf8(error.what());
    }
}

QString column_text(const SQLite::Column &column)
{
    const char *text = column.getText();
    return QString::fromUtf8(text, column.getBytes());
}

// The rules that texts are ordered by: ours, and beside them Unicode's, which grow with each of its versions.
qint64 text_order()
{
    return collation_version * 1000 + QChar::currentUnicodeVersion();
}

QString note_text_order() // in a number of the file's header that SQLite leaves to its users
{
    return QString("pragma application_id=%1").arg(text_order());
}

// SQLite prepares such statements anew, but what is known here of their columns would stay the old.
bool changes_schema(const QString &sql)
{
    for (const char *word : {"create", "drop", "alter"})
        if (sql.startsWith(QLatin1String(word), Qt::CaseInsensitive))
            return true;
    return false;
}

QString quoted(const QString &column) // some are called as SQL's own words
{
    return '"' + column + '"';
}

} // namespace

QString json_of(const std::vector<qint64> &ids)
{
    QStringList texts;
    for (const qint64 id : ids)
        texts << QString::number(id);
    return "[" + texts.join(',') + "]";
}

void Conditions::add(const QString &part, const Values &of_part)
{
    parts << part;
    values.insert(values.end(), of_part.begin(), of_part.end());
}

QString Conditions::all() const
{
    return parts.isEmpty() ? "1" : parts.join(" and ");
}

QString Conditions::any() const
{
    return parts.isEmpty() ? "0" : "(" + parts.join(" or ") + ")";
}

QString Row::text(const char *column) const
{
    return translated([&] { return column_text(statement_.getColumn(column)); });
}

QString Row::text(int column) const
{
    return translated([&] { return column_text(statement_.getColumn(column)); });
}

QStringList Row::texts() const
{
    QStringList texts;
    texts.reserve(columns());
    for (int column = 0; column < columns(); ++column)
        texts += text(column);
    return texts;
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
    return translated([&] { return QString::fromUtf8(statement_.getColumnName(column)); });
}

Database::Database(const QString &rescue) : rescue_(rescue) {}
Database::~Database() = default;

void Database::connect(const QString &path)
{
    auto opened = std::make_unique<SQLite::Database>(path.toStdString(), SQLite::OPEN_READWRITE,
                                                     longest_wait_for_others);
    register_collation(opened->getHandle());
    opened->exec("pragma synchronous=full");
    opened->exec("pragma cache_size=-65536"); // in KiB: a large tournament fits, and is read once
    database_ = std::move(opened);
    path_ = path;
    disk_ = disk_of(path);
}

void Database::open(const QString &path, const QString &main_table, Opening opening)
{
    close();
    const QFileInfo file(path);
    if (!file.isFile()) // SQLite would say no more than that it can't open it
        throw DatabaseError(path + " not found");
    if (!file.isReadable())
        throw DatabaseError(path + " cannot be read");
    if (!QFileInfo(file.path()).isWritable()) // it would be noticed at the first change only
        throw DatabaseError("the folder of " + path + " is write protected");
    try {
        connect(path);
        if (sqlite3_db_readonly(database_->getHandle(), "main") == 1)
            throw DatabaseError(path + " is write protected");
        if (!database_->tableExists(main_table.toStdString()))
            throw WrongFileKind(path + " is a file of another kind, it has no table " + main_table);
        if (database_->execAndGet("pragma quick_check(1)").getString() != "ok")
            throw DatabaseError(path + " is damaged");
        database_->exec("begin immediate");
        database_->exec("rollback");
        if (opening == Opening::ToWrite) // one file that can be copied, without a second one beside it
            database_->exec("pragma journal_mode=delete");
    } catch (const SQLite::Exception &error) {
        close();
        if (error.getErrorCode() == SQLITE_NOTADB)
            throw WrongFileKind(path + " is no database");
        throw DatabaseError(why_not_opened(path, error));
    } catch (...) {
        close();
        throw;
    }
}

void Database::create(const QString &path)
{
    close();
    if (!QFile(path).open(QFile::WriteOnly | QFile::NewOnly, QFile::ReadOwner | QFile::WriteOwner))
        throw DatabaseError(QFile::exists(path) ? path + " already exists" : "cannot write " + path);
    translated([&] {
        connect(path);
        // Filling it is quick this way, and half a file is of no use to anybody.
        database_->exec("pragma journal_mode=memory");
        database_->exec("pragma synchronous=off");
        database_->exec(note_text_order().toStdString());
    });
}

void Database::close()
{
    if (reading_ > 0 || depth_ > 0)
        throw DatabaseError(path_ + " is still being used");
    idle_.clear();
    database_.reset();
    path_.clear();
}

bool Database::has_lost_file() const
{
    int moved = 0; // stays so on systems that let nobody move an open file
    if (!database_)
        return false;
    sqlite3_file_control(database_->getHandle(), "main", SQLITE_FCNTL_HAS_MOVED, &moved);
    // A stick that was plugged in again may number its files as before.
    return moved != 0 || !QFile::exists(path_) || disk_of(path_) != disk_ || read_file(1).isEmpty();
}

bool Database::is_last_copy() const
{
    if (!has_lost_file())
        return false;
    // The system may still remember all of a file whose stick was pulled out, and is back.
    const QByteArray held = read_file(std::numeric_limits<int>::max());
    QFile successor(path_);
    return !held.isEmpty() && !(successor.open(QFile::ReadOnly) && successor.readAll() == held);
}

// Through SQLite's own handle: to close another one of the same file would drop SQLite's locks.
QByteArray Database::read_file(int most) const
{
    sqlite3_file *file = nullptr;
    sqlite3_int64 size = 0;
    if (sqlite3_file_control(database_->getHandle(), "main", SQLITE_FCNTL_FILE_POINTER, &file) != SQLITE_OK ||
        file->pMethods->xFileSize(file, &size) != SQLITE_OK)
        return {};
    QByteArray bytes(std::min<qint64>(size, most), Qt::Uninitialized);
    const bool read =
        file->pMethods->xRead(file, bytes.data(), static_cast<int>(bytes.size()), 0) == SQLITE_OK;
    return read ? bytes : QByteArray();
}

QString Database::lost_file_text() const
{
    return path_ + " is gone or was replaced" + (rescue_.isEmpty() ? "" : ", " + rescue_);
}

bool Database::compact()
{
    constexpr int good_part = 4; // a quarter
    try {
        if (number("pragma application_id") != text_order())
            order_texts();
        if (number("pragma freelist_count") * good_part > number("pragma page_count"))
            run("vacuum");
        return true;
    } catch (const DatabaseError &) {
        return false;
    }
}

void Database::order_texts()
{
    transaction([&] {
        execute("reindex");
        run(note_text_order());
    });
}

void Database::copy_to(const QString &path)
{
    if (!has_lost_file() && is_same_file(path, path_))
        return;
    remove_unfinished_beside(path);
    const QString beside = unused_path_beside(path);
    try {
        // Made first, so that the copy is at no time open to more eyes than the original.
        if (!QFile(beside).open(QFile::WriteOnly | QFile::NewOnly, QFile::ReadOwner | QFile::WriteOwner))
            throw FileError("cannot write " + path);
        Query(*this, "vacuum into ?", {beside}).step(); // unlike `run`, allowed where the file is lost
        if (QFile::exists(path_))                       // else this copy is all that is left of it
            QFile::setPermissions(beside, QFile::permissions(path_));
        put_in_place(beside, path);
    } catch (const FileError &error) {
        QFile::remove(beside);
        throw DatabaseError(error.text());
    } catch (const DatabaseError &error) {
        QFile::remove(beside);
        throw DatabaseError("cannot write " + path + ": " + error.text());
    }
}

void Database::execute(const char *sql)
{
    if (!database_)
        throw DatabaseError("no database open");
    try {
        database_->exec(sql);
    } catch (const SQLite::Exception &error) {
        throw explained(error);
    }
}

DatabaseError Database::explained(const SQLite::Exception &error) const
{
    const int code = error.getErrorCode();
    const bool lost = error.getExtendedErrorCode() == SQLITE_READONLY_DBMOVED ||
                      // A disk that is gone reads as damage.
                      ((code == SQLITE_CORRUPT || code == SQLITE_IOERR) && has_lost_file());
    return DatabaseError(lost ? lost_file_text() : QString::fromUtf8(error.what()));
}

// A full disk makes SQLite undo a whole transaction by itself. What its caller then still writes would stand
// alone.
void Database::require_usable() const
{
    if (!database_)
        throw DatabaseError("no database open");
    if (depth_ > 0 && sqlite3_get_autocommit(database_->getHandle()))
        throw DatabaseError("the change could not be saved and was undone");
}

// SQLite knows its file by the path and a number that another disk may give again. Its journal would then lie
// beside the file there, and be played into it.
void Database::require_same_disk() const
{
    const quint64 disk = depth_ > 0 ? disk_ : disk_of(path_);
    if (disk != 0 && disk != disk_)
        throw DatabaseError(lost_file_text());
}

qint64 Database::run(const QString &sql, const Values &values)
{
    require_same_disk();
    Query query(*this, sql, values);
    const qint64 before = sqlite3_total_changes64(database_->getHandle());
    while (query.step()) {
    }
    if (changes_schema(sql))
        idle_.clear();
    return sqlite3_total_changes64(database_->getHandle()) - before;
}

void Database::insert(const QString &table, const Fields &fields)
{
    QStringList columns, marks;
    Values values;
    for (const Field &field : fields) {
        columns.append(quoted(field.column));
        marks.append("?");
        values.push_back(field.value);
    }
    run("insert into " + table + " (" + columns.join(", ") + ") values (" + marks.join(", ") + ")", values);
}

qint64 Database::update(const QString &table, const Fields &fields, const QString &where,
                        const Values &values)
{
    QStringList changes;
    Values all;
    for (const Field &field : fields) {
        changes.append(quoted(field.column) + "=?");
        all.push_back(field.value);
    }
    all.insert(all.end(), values.begin(), values.end());
    return run("update " + table + " set " + changes.join(", ") + " where " + where, all);
}

bool Database::exists(const QString &sql, const Values &values)
{
    Query query(*this, sql, values);
    return query.step();
}

qint64 Database::number(const QString &sql, const Values &values)
{
    Query query(*this, sql, values);
    return query.step() ? translated([&] { return qint64{query.row().statement_.getColumn(0).getInt64()}; })
                        : 0;
}

QString Database::text(const QString &sql, const Values &values)
{
    Query query(*this, sql, values);
    return query.step() ? query.row().text(0) : QString();
}

qint64 Database::next_id(const QString &table, const QString &key)
{
    return number("select ifnull(max(" + key + "), 0) + 1 from " + table);
}

Database::Query::Query(Database &database, const QString &sql, const Values &values)
    : database_(database), sql_(sql)
{
    database.require_usable();
    statement_ = database.idle_.take(sql);
    try {
        if (!statement_)
            statement_ = std::make_shared<SQLite::Statement>(*database.database_, sql.toStdString());
        if (statement_->getBindParameterCount() != static_cast<int>(values.size()))
            throw DatabaseError("wrong number of values for: " + sql);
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
    } catch (const SQLite::Exception &error) {
        throw database.explained(error);
    }
    ++database.reading_;
}

Database::Query::~Query()
{
    --database_.reading_;
    statement_->tryReset();
    if (database_.idle_.size() >= most_idle_statements)
        database_.idle_.clear();
    database_.idle_.insert(sql_, std::move(statement_));
}

bool Database::Query::step()
{
    try {
        return statement_->executeStep();
    } catch (const SQLite::Exception &error) {
        if (error.getErrorCode() == SQLITE_CONSTRAINT || error.getErrorCode() == SQLITE_MISMATCH)
            throw RefusedValue(QString::fromUtf8(error.what()));
        throw database_.explained(error);
    }
}

Database::Transaction::Transaction(Database &database) : database_(database)
{
    database.require_usable();
    database.require_same_disk();
    database.execute(database.depth_ == 0 ? "begin immediate" : "savepoint nested");
    ++database.depth_;
}

void Database::Transaction::commit()
{
    database_.require_usable();
    database_.execute(database_.depth_ == 1 ? "commit" : "release nested");
    open_ = false;
    --database_.depth_;
}

Database::Transaction::~Transaction()
{
    if (!open_)
        return;
    --database_.depth_;
    database_.idle_.clear(); // tables made meanwhile are gone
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
