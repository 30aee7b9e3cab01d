/*
 * Converts the arguments of a call, which are JSON values or text, into numbers, lists and a
 * language. Every conversion reads through value(), so a missing argument becomes the fallback or
 * an empty list, not an error.
 */
#include "servers/Methods/ServerCall.h"

#include <cmath>

qint64 ServerCall::integer(const char *name, qint64 otherwise) const
{
    bool isNumber = false;
    const qint64 integer = value(name).toLongLong(&isNumber);
    return isNumber ? integer : otherwise;
}

double ServerCall::number(const char *name, double otherwise) const
{
    bool isNumber = false;
    const double number = value(name).toDouble(&isNumber);
    // Text such as "nan" or "inf" converts successfully, so it needs the extra test to get the
    // fallback.
    return isNumber && std::isfinite(number) ? number : otherwise;
}

QStringList ServerCall::list(const char *name) const
{
    QStringList entries = listWithEmptyEntries(name);
    entries.removeAll(QString());
    return entries;
}

QStringList ServerCall::listWithEmptyEntries(const char *name) const
{
    const QVariant list = value(name);
    // A missing argument gives one empty entry here, as splitting an empty string does; list()
    // removes it.
    return list.typeId() == QMetaType::QVariantList ? list.toStringList() : list.toString().split(u',');
}

QList<qint64> ServerCall::integers(const char *name) const
{
    QList<qint64> integers;
    for (const QString &element : list(name)) {
        bool isNumber = false;
        // Entries that aren't numbers are dropped: "1,x,3" gives 1 and 3, so later positions
        // shift.
        const qint64 integer = element.trimmed().toLongLong(&isNumber);
        if (isNumber)
            integers += integer;
    }
    return integers;
}

QString ServerCall::language() const
{
    const QStringList languages = list("languagecodes");
    const QString language = languages.isEmpty() ? text("languagecode") : languages.first();
    return language.isEmpty() ? QStringLiteral("en") : language;
}

QVariant serverFault(ServerFaultCode code, const ServerCall &call, const QString &message)
{
    return QVariantMap{{QStringLiteral("code"), int(code)},
                       {QStringLiteral("message"), QStringLiteral("%1: %2").arg(call.method(), message)}};
}
