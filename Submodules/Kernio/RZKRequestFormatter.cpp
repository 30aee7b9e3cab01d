/*
 * Writes arguments as JSON or as percent-encoded pairs; the pairs serve form bodies and query
 * strings alike. Only JSON can fail here.
 */
#include "Kernio/RZKRequestFormatter.h"

#include "Kernio/RZKURLEncode.h"

#include <QUrl>

std::optional<RZKRequestBody> formatterForJSON(const QVariantMap &arguments)
{
    const std::optional<QByteArray> data = jsonData(arguments);
    if (!data)
        return {};
    return RZKRequestBody{"application/json", *data};
}

std::optional<RZKRequestBody> formatterForQueryKeyValue(const QVariantMap &arguments)
{
    return RZKRequestBody{"application/x-www-form-urlencoded", queryData(arguments)};
}

QByteArray queryData(const QVariantMap &arguments)
{
    QByteArray data;
    for (const auto &[name, argument] : arguments.asKeyValueRange()) {
        if (!data.isEmpty())
            data += '&';
        // Encoding both parts keeps separators unambiguous: the name "a b" with the value "x&y"
        // gives a%20b=x%26y. The map is sorted by name, so equal arguments give equal text.
        data += QUrl::toPercentEncoding(name) + '=';
        data += QUrl::toPercentEncoding(stringRepresentation(argument));
    }
    return data;
}
