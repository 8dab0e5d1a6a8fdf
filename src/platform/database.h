// One open SQLite file: statements with bound values, rows read by column name, nested transactions.
#pragma once

#include <QHash>
#include <QString>
#include <QStringList>
#include <concepts>
#include <memory>
#include <optional>
#include <stdexcept>
#include <variant>
#include <vector>

namespace SQLite {
class Database;
class Exception;
class Statement;
} // namespace SQLite

// What every failing statement, file or transaction raises; its text is fit to be shown.
class DatabaseError : public std::runtime_error {
public:
    explicit DatabaseError(const QString &text) : std::runtime_error(text.toStdString()) {}
    QString text() const { return QString::fromUtf8(what()); }
};

// The file is no database, or one without the main table.
class WrongFileKind : public DatabaseError {
public:
    using DatabaseError::DatabaseError;
};

// A value bound to a statement. Columns are strict: numbers are bound as numbers.
class Value {
public:
    Value(const QString &text) : value_(text) {}
    Value(const char *text) : value_(QString::fromUtf8(text)) {}
    Value(std::integral auto number) : value_(static_cast<qint64>(number)) {}
    Value(double number) : value_(number) {}

private:
    friend class Database;
    std::variant<QString, qint64, double> value_;
};
using Values = std::vector<Value>;

QString json_of(const std::vector<qint64> &ids); // for `json_each`, however many there are

// A column of a record with the value to store in it.
struct Field {
    QString column;
    Value value;
};
using Fields = std::vector<Field>;

// Parts of a "where", each with the values of its "?".
struct Conditions {
    QStringList parts;
    Values values;

    void add(const QString &part, const Values &of_part = {});
    QString all() const; // joined by "and"; "1" if there are none
    QString any() const; // in brackets, joined by "or"; "0" if there are none
};

// The row that a statement stands on; valid only inside the function it is handed to.
class Row {
public:
    QString text(const char *column) const;
    qint64 number(const char *column) const;
    double real(const char *column) const;
    bool flag(const char *column) const { return number(column) != 0; }
    QString text(int column) const;
    QStringList texts() const; // of all columns
    int columns() const;
    QString column_name(int column) const;

private:
    friend class Database;
    explicit Row(SQLite::Statement &statement) : statement_(statement) {}
    SQLite::Statement &statement_;
};

class Database {
public:
    // `rescue` tells the director what to do when the open file turns out to be gone.
    explicit Database(const QString &rescue = {});
    ~Database();
    Database(const Database &) = delete;
    Database &operator=(const Database &) = delete;

    // Looking only leaves the file byte for byte as it is, unless a write was cut off by a crash: that is
    // undone.
    enum class Opening { ToWrite, ToLookOnly };

    // Opens an existing file. What is no database, is damaged, lacks the main table or can't be written
    // raises DatabaseError, and this object is closed.
    void open(const QString &path, const QString &main_table, Opening opening = Opening::ToWrite);
    // Makes a new, empty file for its owner's eyes alone; an existing one is an error. What is written until
    // it is closed reaches the disk with `put_in_place`.
    void create(const QString &path);
    void close(); // a second call does nothing; while rows are read or a transaction is open it is an error
    bool is_open() const { return database_ != nullptr; }
    const QString &path() const { return path_; }

    // The open file was deleted, moved or replaced, or its disk is gone: nothing can be stored.
    bool has_lost_file() const;
    // What the lost file held can still be read here, isn't in the file that has its name now, and is lost by
    // closing.
    bool is_last_copy() const;
    QString lost_file_text() const; // says so, and what to do

    // Orders texts by today's rules and rebuilds the file without gaps, each only where it gains something:
    // a journal that a crash leaves would be played into a backup put in the file's place. A failure leaves
    // the file as it was and answers false.
    bool compact();
    // Writes a complete copy beside the path, then puts it in place of what is there. Onto the open file
    // itself: nothing is left to do.
    void copy_to(const QString &path);

    qint64 run(const QString &sql, const Values &values = {}); // the number of rows changed

    // Records written by the names of their columns; those not named get their first values or stay. `where`
    // has its own values.
    void insert(const QString &table, const Fields &fields);
    qint64 update(const QString &table, const Fields &fields, const QString &where,
                  const Values &values = {}); // the number of rows changed

    // Reads every row through `read`, a function of Row. Write only after the reading is over.
    template <class Read>
    auto rows(const QString &sql, const Values &values, Read read)
    {
        std::vector<decltype(read(std::declval<const Row &>()))> all;
        each(sql, values, [&](const Row &row) { all.push_back(read(row)); });
        return all;
    }
    template <class Read>
    auto row(const QString &sql, const Values &values, Read read)
    {
        std::optional<decltype(read(std::declval<const Row &>()))> first;
        Query query(*this, sql, values);
        if (query.step())
            first = read(query.row());
        return first;
    }
    template <class Visit>
    void each(const QString &sql, const Values &values, Visit visit)
    {
        Query query(*this, sql, values);
        while (query.step())
            visit(query.row());
    }
    bool exists(const QString &sql, const Values &values = {});
    qint64 number(const QString &sql, const Values &values = {}); // first column of the first row, else 0
    QString text(const QString &sql, const Values &values = {});  // the same, else empty
    qint64 next_id(const QString &table, const QString &key); // the highest id plus 1, 1 in an empty table

    // All of `f` or nothing; may be nested.
    template <class F>
    decltype(auto) transaction(F f)
    {
        Transaction transaction(*this);
        if constexpr (std::is_void_v<decltype(f())>) {
            f();
            transaction.commit();
        } else {
            auto result = f();
            transaction.commit();
            return result;
        }
    }

private:
    class Query {
    public:
        Query(Database &database, const QString &sql, const Values &values);
        ~Query();
        Query(const Query &) = delete;
        Query &operator=(const Query &) = delete;
        bool step();
        Row row() { return Row(*statement_); }

    private:
        Database &database_;
        QString sql_;
        std::shared_ptr<SQLite::Statement> statement_;
    };
    class Transaction {
    public:
        explicit Transaction(Database &database);
        ~Transaction();
        Transaction(const Transaction &) = delete;
        Transaction &operator=(const Transaction &) = delete;
        void commit();

    private:
        Database &database_;
        bool open_ = true;
    };

    void connect(const QString &path);
    QByteArray read_file(int most) const; // its start; empty: it can't be read
    void execute(const char *sql);
    DatabaseError explained(const SQLite::Exception &error) const;
    void order_texts();
    void require_usable() const;
    void require_same_disk() const;

    std::unique_ptr<SQLite::Database> database_;
    QHash<QString, std::shared_ptr<SQLite::Statement>>
        idle_; // prepared statements waiting for their next use
    const QString rescue_;
    QString path_;
    quint64 disk_ = 0; // where the file was when it was opened
    int depth_ = 0;    // open transactions within each other
    int reading_ = 0;  // statements in use
};
