/*
 * Splits a form's body at the boundary that the content type names and keeps the raw bytes of each
 * part. If a field name occurs twice, the last part wins.
 */
#include "servers/Methods/MultipartForm.h"

#include <QRegularExpression>

QHash<QString, QByteArray> parseMultipartForm(const ServerRequest &request)
{
    static const QRegularExpression boundaryPattern(R"(boundary="?([^";]+))");
    // The word boundary keeps this from matching inside "filename".
    static const QRegularExpression namePattern(R"(\bname="?([^";\r]+))");
    const QString boundary = boundaryPattern.match(QString::fromLatin1(request.headers["content-type"])).captured(1);
    if (boundary.isEmpty())
        return {};

    const QByteArray delimiter = "\r\n--" + boundary.toLatin1();
    // The first delimiter has no line break before it. Adding one lets the same search find it.
    const QByteArray body = "\r\n" + request.body;
    QHash<QString, QByteArray> parts;
    for (qsizetype start = body.indexOf(delimiter), end = 0; start >= 0; start = end) {
        end = body.indexOf(delimiter, start + 1);
        const qsizetype headersEnd = body.indexOf("\r\n\r\n", start);
        const qsizetype content = headersEnd + 4;
        // After the closing delimiter no other follows, so the end is -1 and the loop stops here.
        // A part that isn't closed is dropped in the same way.
        if (headersEnd < 0 || content > end)
            break;
        const QString headers = QString::fromUtf8(body.sliced(start, headersEnd - start));
        parts.insert(namePattern.match(headers).captured(1), body.sliced(content, end - content));
    }
    return parts;
}
