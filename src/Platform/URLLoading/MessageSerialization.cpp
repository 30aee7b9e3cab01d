/*
 * Converts requests and responses to maps and back. Each pair of functions must use the same keys
 * and value types, or a field silently falls back to a default when read.
 */
#include "Platform/URLLoading/MessageSerialization.h"

QVariantMap fieldsOf(const URLRequest &request)
{
    // The URL is stored as encoded bytes, which requestFrom() parses again.
    return {{"url", request.url.toEncoded()},
            {"method", request.method},
            {"headers", request.headers.toMap()},
            {"body", request.body},
            {"timeout", request.timeout},
            {"maxResponseSize", request.maxResponseSize},
            {"handlesCookies", request.handlesCookies},
            {"hostBoundHeaders", request.hostBoundHeaders}};
}

URLRequest requestFrom(const QVariantMap &fields)
{
    // A map without "maxResponseSize" gets the default of URLRequest. Other missing fields become
    // empty, zero or false, so cookies, for example, would be off.
    return {.url = QUrl::fromEncoded(fields.value("url").toByteArray()),
            .method = fields.value("method").toString(),
            .headers = HTTPHeaders::fromMap(fields.value("headers").toMap()),
            .body = fields.value("body").toByteArray(),
            .timeout = fields.value("timeout").toDouble(),
            .maxResponseSize = fields.value("maxResponseSize", URLRequest().maxResponseSize).toLongLong(),
            .handlesCookies = fields.value("handlesCookies").toBool(),
            .hostBoundHeaders = fields.value("hostBoundHeaders").toStringList()};
}

QVariantMap fieldsOf(const URLResponse &response)
{
    return {{"url", response.url.toEncoded()},
            {"status", response.status},
            {"headers", response.headers.toMap()},
            {"expectedLength", response.expectedLength}};
}

URLResponse responseFrom(const QVariantMap &fields)
{
    // The values are positional and must follow the member order of URLResponse. A missing length
    // becomes 0, not the negative value that means unknown.
    return {QUrl::fromEncoded(fields.value("url").toByteArray()), fields.value("status").toInt(),
            HTTPHeaders::fromMap(fields.value("headers").toMap()), fields.value("expectedLength").toLongLong()};
}
