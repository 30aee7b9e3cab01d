#pragma once

#include <QDate>
#include <QVariant>

class World;

// A method call and its arguments, from the URL or the body. A list is JSON or comma-separated.
class ServerCall
{
public:
    ServerCall(QString method, QVariantMap arguments, QString webURL)
        : method_(std::move(method)), arguments_(std::move(arguments)), webAddress_(std::move(webURL))
    {
    }

    const QString &method() const { return method_; }
    QVariant value(const char *name) const { return arguments_.value(QLatin1String(name)); }
    bool has(const char *name) const { return !text(name).isEmpty() || !list(name).isEmpty(); }
    QString text(const char *name) const { return value(name).toString(); }
    qint64 integer(const char *name, qint64 otherwise = 0) const;
    double number(const char *name, double otherwise = 0) const;
    bool flag(const char *name) const { return integer(name) != 0 || text(name) == u"true"; }
    QDate day(const char *name) const { return QDate::fromString(text(name), Qt::ISODate); }
    QStringList list(const char *name) const;
    // For lists whose entries are identified by their position.
    QStringList listWithEmptyEntries(const char *name) const;
    QList<qint64> integers(const char *name) const;

    QString language() const;
    // The URL of an image or page.
    QString webURL(const QString &path) const { return webAddress_ + path; }

private:
    QString method_;
    QVariantMap arguments_;
    QString webAddress_;
};

// A method handler. Its result is serialized as the JSON response.
using ServerMethod = QVariant(const ServerCall &call, World &world);

enum class ServerFaultCode {
    UnknownMethod = 1001,
    MissingArgument = 1002,
    NotFound = 1003,
    InvalidToken = 1009,
    NotReserved = 1110,
    AlreadyCancelled = 1123,
    AlreadySubmitted = 3026
};

QVariant serverFault(ServerFaultCode code, const ServerCall &call, const QString &message);
