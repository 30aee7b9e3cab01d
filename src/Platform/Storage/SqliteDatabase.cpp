/*
 * Runs SQL on one SQLite connection and converts values between QVariant and SQLite's column
 * types. Both run() and rows() go through eachRow(), which takes a prepared statement out of a
 * cache, binds the arguments, steps through the result and puts the statement back; runScript()
 * bypasses the cache. On the way in, columnValue() reduces a value to the few types that
 * bindValue() handles, and variantOf() converts results back. Errors are built by failure() from
 * the connection's latest error, so it has to be called before another SQLite call or close()
 * replaces that state.
 */
#include "Platform/Storage/SqliteDatabase.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UnwrittenData.h"

#include <QCborValue>
#include <QDateTime>
#include <QFile>

#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

namespace {

constexpr size_t maxIdleStatements = 200;

// Copies text and blobs, so the result outlives the row. Lengths come from SQLite rather than from
// a terminator, which keeps zero bytes inside a value. NULL matches no case and ends as an invalid
// QVariant.
QVariant variantOf(sqlite3_value *value)
{
    switch (sqlite3_value_type(value)) {
    case SQLITE_INTEGER: return qlonglong(sqlite3_value_int64(value));
    case SQLITE_FLOAT: return sqlite3_value_double(value);
    case SQLITE_TEXT:
        return QString::fromUtf8(reinterpret_cast<const char *>(sqlite3_value_text(value)), sqlite3_value_bytes(value));
    case SQLITE_BLOB:
        return QByteArray(static_cast<const char *>(sqlite3_value_blob(value)), sqlite3_value_bytes(value));
    }
    return {};
}

// Expects a 1-based index. Whatever columnValue() returns is one of the four types below or
// invalid, and invalid is bound as NULL.
int bindValue(sqlite3_stmt *statement, int index, const QVariant &value)
{
    const QVariant column = SqliteDatabase::columnValue(value);
    switch (column.typeId()) {
    case QMetaType::LongLong: return sqlite3_bind_int64(statement, index, column.toLongLong());
    case QMetaType::Double: return sqlite3_bind_double(statement, index, column.toDouble());
    case QMetaType::QString: {
        const QByteArray text = column.toString().toUtf8();
        const auto size = sqlite3_uint64(text.size());
        // SQLITE_TRANSIENT makes SQLite copy the bytes, because the local buffer is gone before
        // the statement is stepped.
        return sqlite3_bind_text64(statement, index, text.constData(), size, SQLITE_TRANSIENT, SQLITE_UTF8);
    }
    case QMetaType::QByteArray: {
        const QByteArray bytes = column.toByteArray();
        return sqlite3_bind_blob64(statement, index, bytes.constData(), sqlite3_uint64(bytes.size()), SQLITE_TRANSIENT);
    }
    }
    return sqlite3_bind_null(statement, index);
}

} // namespace

int SqliteRow::size() const
{
    return sqlite3_column_count(statement_);
}

QString SqliteRow::name(int column) const
{
    return QString::fromUtf8(sqlite3_column_name(statement_, column));
}

QVariant SqliteRow::value(int column) const
{
    return variantOf(sqlite3_column_value(statement_, column)); // safe while no other thread uses the database
}

void SqliteDatabase::StatementDeleter::operator()(sqlite3_stmt *statement) const
{
    sqlite3_finalize(statement);
}

Error SqliteDatabase::open(const QString &path, Access access)
{
    close();
    const QByteArray file = QFile::encodeName(path);
    // SQLite would create the file with permissions that depend on the umask, so a missing one is
    // created here first. An existing file keeps its mode and content.
    if (access == ReadWrite) {
        if (const int made = ::open(file.constData(), O_RDWR | O_CREAT | O_CLOEXEC, 0600); made >= 0)
            ::close(made);
    }
    // SQLITE_OPEN_CREATE is left out, so opening fails if the file is still missing.
    const int flags = access == ReadOnly ? SQLITE_OPEN_READONLY : SQLITE_OPEN_READWRITE;
    Error error;
    // SQLite takes an empty name as a request for a temporary database, so that is rejected first.
    // A failed open can still leave a handle, which supplies the error message and is closed
    // below.
    if (path.isEmpty() || sqlite3_open_v2(file.constData(), &database_, flags, nullptr) != SQLITE_OK) {
        error = failure(path);
    } else {
        // Waits up to two seconds for another connection's lock before a statement fails as busy.
        sqlite3_busy_timeout(database_, 2000);
        // With a write-ahead log a killed process loses no data, and commits needn't wait for the disk.
        error = runScript(access == ReadOnly ? "PRAGMA schema_version"
                                             : "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;"
                                               " PRAGMA secure_delete = ON");
    }
    if (error)
        close();
    return error;
}

Error SqliteDatabase::openInMemory()
{
    close();
    if (sqlite3_open(":memory:", &database_) == SQLITE_OK)
        return {};
    // The error is read before close() clears the handle it comes from.
    const Error error = failure({});
    close();
    return error;
}

void SqliteDatabase::close()
{
    // Cached statements belong to the connection, so they are finalized first. If eachRow() is
    // still running one, sqlite3_close_v2() delays the actual closing until that statement is
    // finalized too. Closing twice is harmless, since the handle is null by then.
    idle_.clear();
    sqlite3_close_v2(std::exchange(database_, nullptr));
}

Error SqliteDatabase::failure(const QString &statement) const
{
    const int code = database_ ? sqlite3_errcode(database_) : SQLITE_CANTOPEN;
    const Error error(
        errorDomain, code,
        {{"message", database_ ? sqlite3_errmsg(database_) : "The database is not open"}, {"statement", statement}});
    // A full disk or an I/O error is also announced to the whole application, whichever statement
    // ran into it.
    if (code == SQLITE_FULL || code == SQLITE_IOERR)
        NotificationCenter::post(DataNotWrittenNotification);
    return error;
}

bool SqliteDatabase::isCorruption(const Error &error)
{
    return error.is(errorDomain, SQLITE_CORRUPT) || error.is(errorDomain, SQLITE_NOTADB);
}

SqliteDatabase::Statement SqliteDatabase::prepared(const QString &statement)
{
    // The statement leaves the cache while it runs. A nested query with the same text, made from a
    // row callback, therefore compiles its own instead of resetting the outer one.
    if (auto idle = idle_.extract(statement))
        return std::move(idle.mapped());
    const QByteArray text = statement.toUtf8();
    sqlite3_stmt *prepared = nullptr;
    // Compiles just the first statement in the text; several need runScript(). On failure the
    // result is null and the reason stays in the connection for failure().
    sqlite3_prepare_v3(database_, text.constData(), int(text.size()), SQLITE_PREPARE_PERSISTENT, &prepared, nullptr);
    return Statement(prepared);
}

bool SqliteDatabase::bind(sqlite3_stmt *statement, const Arguments &arguments) const
{
    if (const auto *list = std::get_if<QVariantList>(&arguments)) {
        for (int i = 0; i < list->size(); ++i) {
            if (bindValue(statement, i + 1, list->at(i)) != SQLITE_OK)
                return false;
        }
        return true;
    }
    const QVariantMap &map = std::get<QVariantMap>(arguments);
    for (const auto &[name, argument] : map.asKeyValueRange()) {
        // An unknown name gives index 0, which SQLite refuses to bind, so a misspelled argument
        // fails the query instead of being ignored.
        const int index = sqlite3_bind_parameter_index(statement, (':' + name).toUtf8().constData());
        if (bindValue(statement, index, argument) != SQLITE_OK)
            return false;
    }
    return true;
}

// Rows are visited as they are produced, so some may already have been visited when an error is
// returned. A statement that can't be bound is finalized rather than cached.
Error SqliteDatabase::eachRow(const QString &statement, const Arguments &arguments,
                              const std::function<void(const SqliteRow &)> &visit)
{
    Statement running = database_ ? prepared(statement) : Statement();
    if (!running || !bind(running.get(), arguments))
        return failure(statement);
    int step;
    while ((step = sqlite3_step(running.get())) == SQLITE_ROW)
        visit(SqliteRow(running.get()));
    const Error error = step == SQLITE_DONE ? Error() : failure(statement);
    // Resetting ends the statement's hold on the database, and clearing the bindings keeps these
    // arguments from showing up in a later run that binds fewer.
    sqlite3_reset(running.get());
    sqlite3_clear_bindings(running.get());
    // At 200 cached statements the whole cache is dropped, which bounds it without tracking use.
    if (idle_.size() >= maxIdleStatements)
        idle_.clear();
    if (sqlite3_db_handle(running.get()) == database_) // unless the database was closed in the meantime
        idle_.insert_or_assign(statement, std::move(running));
    return error;
}

Error SqliteDatabase::run(const QString &statement, const Arguments &arguments)
{
    return eachRow(statement, arguments, [](const SqliteRow &) {});
}

// Stops at the first statement that fails. Those before it keep their effect unless a transaction
// is rolled back around them.
Error SqliteDatabase::runScript(const QString &statements)
{
    const QByteArray text = statements.toUtf8();
    const bool ran = database_ && sqlite3_exec(database_, text.constData(), nullptr, nullptr, nullptr) == SQLITE_OK;
    return ran ? Error() : failure(statements);
}

// On an error the rows read so far are still returned, so a caller that must tell a failure from
// an empty result needs the error argument. If two columns share a name, the later one wins.
QList<QVariantMap> SqliteDatabase::rows(const QString &statement, const Arguments &arguments, Error *error)
{
    QList<QVariantMap> rows;
    QStringList names;
    const Error failure = eachRow(statement, arguments, [&](const SqliteRow &row) {
        // Names are read for the first row only; after that the list is already as long as the
        // row.
        for (int column = int(names.size()); column < row.size(); ++column)
            names << row.name(column);
        QVariantMap &map = rows.emplace_back();
        for (int column = 0; column < row.size(); ++column)
            map.insert(names[column], row.value(column));
    });
    if (error)
        *error = failure;
    return rows;
}

// Savepoints can share a name because SQLite picks the innermost one, which is what makes nesting
// work. An inner failure undoes the inner work alone, and the outer work may still succeed.
// Nothing is committed until the outermost savepoint is released.
Error SqliteDatabase::transaction(const std::function<Error()> &work)
{
    if (const Error error = run("SAVEPOINT work"))
        return error;
    Error error = work();
    if (!error)
        error = run("RELEASE work");
    // ROLLBACK TO undoes the changes but leaves the savepoint open, so it has to be released as
    // well. The caller gets the original error, not one from the rollback.
    if (error)
        logIfFailed("Rolling back", runScript("ROLLBACK TO work; RELEASE work"));
    return error;
}

// Call it outside a transaction, as SQLite refuses a checkpoint on a connection that has one open.
void SqliteDatabase::emptyLog()
{
    if (database_)
        logIfFailed("Emptying the log", runScript("PRAGMA wal_checkpoint(TRUNCATE)"));
}

Error SqliteDatabase::addFunction(const char *name, int argumentCount, Function function)
{
    const auto call = [](sqlite3_context *context, int count, sqlite3_value **values) {
        QVariantList arguments;
        arguments.reserve(count);
        for (int i = 0; i < count; ++i)
            arguments.append(variantOf(values[i]));
        sqlite3_result_double(context, (*static_cast<Function *>(sqlite3_user_data(context)))(arguments));
    };
    const auto release = [](void *function) { delete static_cast<Function *>(function); };
    // SQLite owns the copied function from here. It calls the release callback when the connection
    // closes, when the function is replaced and also when registering fails, so deleting it here
    // would free it twice.
    const bool added = database_
        && sqlite3_create_function_v2(database_, name, argumentCount, SQLITE_UTF8, new Function(std::move(function)),
                                      call, nullptr, nullptr, release)
            == SQLITE_OK;
    return added ? Error() : failure(QLatin1String(name));
}

// The hook belongs to the connection, so the database has to be open already. It keeps this
// object's address, and the observer runs in the middle of a statement, where it must not use the
// connection.
void SqliteDatabase::observeRows(RowObserver observer)
{
    rowObserver_ = std::move(observer);
    const auto onUpdate = [](void *self, int operation, const char *, const char *table, sqlite3_int64 id) {
        static_cast<SqliteDatabase *>(self)->rowObserver_(table, id, operation == SQLITE_DELETE);
    };
    if (database_)
        sqlite3_update_hook(database_, onUpdate, this);
}

// Applying this twice gives the same result as once, which matters because StoredMember::column()
// converts a value before bindValue() does so again.
QVariant SqliteDatabase::columnValue(const QVariant &value)
{
    switch (value.typeId()) {
    case QMetaType::UnknownType:
    case QMetaType::Nullptr: return {};
    case QMetaType::Bool:
    case QMetaType::Char:
    case QMetaType::SChar:
    case QMetaType::UChar:
    case QMetaType::Short:
    case QMetaType::UShort:
    case QMetaType::Int:
    case QMetaType::UInt:
    case QMetaType::Long:
    case QMetaType::ULong:
    case QMetaType::LongLong:
    case QMetaType::ULongLong: return value.toLongLong();
    case QMetaType::Float:
    case QMetaType::Double: return value.toDouble();
    case QMetaType::QString: return value;
    case QMetaType::QByteArray: return value.toByteArray().isNull() ? QVariant(QByteArray("")) : value;
    case QMetaType::QDateTime:
        // Converting to UTC in a fixed format makes text order equal time order: 14:30 at UTC+2 is
        // stored as 12:30:00.000Z. Invalid times become NULL.
        return value.toDateTime().isValid() ? value.toDateTime().toUTC().toString(Qt::ISODateWithMs) : QVariant();
    case QMetaType::QDate: return value.toDate().isValid() ? value.toDate().toString(Qt::ISODate) : QVariant();
    case QMetaType::QVariantList:
    case QMetaType::QVariantMap:
    case QMetaType::QStringList: return QCborValue::fromVariant(value).toCbor();
    }
    return value.toString();
}

QVariant SqliteDatabase::fromBytes(const QByteArray &listOrMap)
{
    QCborParserError error;
    const QCborValue value = QCborValue::fromCbor(listOrMap, &error);
    // Qt crashes when it converts a value whose parsing failed.
    return error.error == QCborError::NoError ? value.toVariant() : QVariant();
}
