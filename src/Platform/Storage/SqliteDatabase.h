#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>
#include <memory>
#include <unordered_map>
#include <variant>

struct sqlite3;
struct sqlite3_stmt;

// One row of an answer, there while it is being looked at.
class SqliteRow
{
public:
    explicit SqliteRow(sqlite3_stmt *statement) : statement_(statement) {}
    int size() const;
    QString name(int column) const;
    // qlonglong, double, QString, QByteArray, or nothing for NULL.
    QVariant value(int column) const;

private:
    sqlite3_stmt *statement_;
};

// One open SQLite file, for one thread at a time. Values are bound, never written into the text of a statement. Nothing
// is found in a database that isn't open.
class SqliteDatabase
{
public:
    enum Access { ReadOnly, ReadWrite };
    // In the order of the question marks, or by the names that follow the colons.
    using Arguments = std::variant<QVariantList, QVariantMap>;

    SqliteDatabase() = default;
    SqliteDatabase(const SqliteDatabase &) = delete;
    SqliteDatabase &operator=(const SqliteDatabase &) = delete;
    ~SqliteDatabase() { close(); }

    // ReadWrite makes a missing file, which only its owner can read. An error when the file is no database.
    Error open(const QString &path, Access access);
    void close();
    bool isOpen() const { return database_ != nullptr; }

    Error run(const QString &statement, const Arguments &arguments = {});
    // Several statements without arguments, separated by semicolons.
    Error runScript(const QString &statements);
    QList<QVariantMap> rows(const QString &statement, const Arguments &arguments = {}, Error *error = nullptr);
    Error eachRow(const QString &statement, const Arguments &arguments,
                  const std::function<void(const SqliteRow &)> &look);

    // All of the work or, when it returns an error, none of it. May stand inside another one.
    Error transaction(const std::function<Error()> &work);

    // Statements can then call it by its name.
    using Function = std::function<double(const QVariantList &)>;
    Error addFunction(const char *name, int argumentCount, Function function);

    // Hears of every row that is written or deleted, those of a transaction that fails included.
    using RowObserver = std::function<void(const char *table, qint64 id, bool deleted)>;
    void observeRows(RowObserver observer);

    // What a column holds for the value: moments as UTC text that sorts by time, lists and maps as bytes.
    static QVariant columnValue(const QVariant &value);
    static QVariant fromBytes(const QByteArray &listOrMap);

    static inline const QString errorDomain = QStringLiteral("SqliteError");
    // The file itself is broken; trying again won't help.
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
    std::unordered_map<QString, Statement> idle_; // kept for the next time
    RowObserver rowObserver_;
};
