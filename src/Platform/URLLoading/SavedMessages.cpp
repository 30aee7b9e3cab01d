/*
 * Converts requests and responses to maps and back, with the URL held as a QUrl value. Headers
 * become a nested map, so they return sorted by name.
 */
#include "Platform/URLLoading/SavedMessages.h"

QVariantMap fieldsOf(const URLRequest &request)
{
    return {{"url", request.url},
            {"method", request.method},
            {"headers", request.headers.toMap()},
            {"body", request.body},
            {"timeout", request.timeout},
            {"handlesCookies", request.handlesCookies},
            {"hostBoundHeaders", request.hostBoundHeaders}};
}

URLRequest requestFrom(const QVariantMap &fields)
{
    // Reads the keys that fieldsOf() writes. A missing key raises no error: text and body become
    // empty, the timeout 0 and the cookie setting false.
    return {.url = fields.value("url").toUrl(),
            .method = fields.value("method").toString(),
            .headers = HTTPHeaders::fromMap(fields.value("headers").toMap()),
            .body = fields.value("body").toByteArray(),
            .timeout = fields.value("timeout").toDouble(),
            .handlesCookies = fields.value("handlesCookies").toBool(),
            .hostBoundHeaders = fields.value("hostBoundHeaders").toStringList()};
}

QVariantMap fieldsOf(const URLResponse &response)
{
    return {{"url", response.url},
            {"status", response.status},
            {"headers", response.headers.toMap()},
            {"expectedLength", response.expectedLength}};
}

URLResponse responseFrom(const QVariantMap &fields)
{
    // Positional, so the order must follow the members of URLResponse. A missing status or length
    // reads as 0.
    return {fields.value("url").toUrl(), fields.value("status").toInt(),
            HTTPHeaders::fromMap(fields.value("headers").toMap()),
            fields.value("expectedLength").toLongLong()};
}
