#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>
#include <memory>
#include <unordered_map>
#include <variant>

struct sqlite3;
struct sqlite3_stmt;

// One result row, valid only during the callback.
class SqliteRow
{
public:
    explicit SqliteRow(sqlite3_stmt *statement) : statement_(statement) {}
    int size() const;
    QString name(int column) const;
    // qlonglong, double, QString, QByteArray, or an invalid QVariant for NULL.
    QVariant value(int column) const;

private:
    sqlite3_stmt *statement_;
};

// An SQLite connection, for one thread at a time. Values are always bound as parameters. Queries on a closed database
// return no rows.
class SqliteDatabase
{
public:
    enum Access { ReadOnly, ReadWrite };
    // Positional (?) or named (:name) parameters.
    using Arguments = std::variant<QVariantList, QVariantMap>;

    SqliteDatabase() = default;
    SqliteDatabase(const SqliteDatabase &) = delete;
    SqliteDatabase &operator=(const SqliteDatabase &) = delete;
    ~SqliteDatabase() { close(); }

    // ReadWrite creates a missing file with owner-only permissions. Fails if the file is not a database.
    Error open(const QString &path, Access access);
    Error openInMemory();
    void close();
    bool isOpen() const { return database_ != nullptr; }

    Error run(const QString &statement, const Arguments &arguments = {});
    // Several statements without arguments, separated by semicolons.
    Error runScript(const QString &statements);
    QList<QVariantMap> rows(const QString &statement, const Arguments &arguments = {}, Error *error = nullptr);
    Error eachRow(const QString &statement, const Arguments &arguments,
                  const std::function<void(const SqliteRow &)> &visit);

    // Deleted rows are overwritten in the database, but stay in its write-ahead log until this is called.
    void emptyLog();

    // Commits the work, or rolls it back if it returns an error. Transactions can be nested.
    Error transaction(const std::function<Error()> &work);

    // A custom SQL function.
    using Function = std::function<double(const QVariantList &)>;
    Error addFunction(const char *name, int argumentCount, Function function);

    // Called for every row that is written or deleted, even in a transaction that is later rolled back.
    using RowObserver = std::function<void(const char *table, qint64 id, bool deleted)>;
    void observeRows(RowObserver observer);

    // A value's column representation: timestamps as sortable UTC text, lists and maps as blobs.
    static QVariant columnValue(const QVariant &value);
    static QVariant fromBytes(const QByteArray &listOrMap);

    static inline const QString errorDomain = QStringLiteral("SqliteError");
    // Whether the file is corrupt, so that retrying won't help.
    static bool isCorruption(const Error &error);

private:
    struct StatementDeleter
    {
        void operator()(sqlite3_stmt *statement) const;
    };
    using Statement = std::unique_ptr<sqlite3_stmt, StatementDeleter>;

    Error failure(const QString &statement) const;
    Statement prepared(const QString &statement);
    bool bind(sqlite3_stmt *statement, const Arguments &arguments) const;

    sqlite3 *database_ = nullptr;
    std::unordered_map<QString, Statement> idle_; // prepared statement cache
    RowObserver rowObserver_;
};
