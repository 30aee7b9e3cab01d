#pragma once

#include "Platform/URLLoading/HTTPHeaders.h"

#include <QUrl>

struct URLResponse
{
    QUrl url = {};
    int status = 0; // 0: there was no answer
    HTTPHeaders headers = {};
    qint64 expectedLength = -1; // of the body as it is delivered; -1: unknown

    // Without its parameters, in small letters.
    QString mimeType() const { return headers.value(u"Content-Type").section(u';', 0, 0).trimmed().toLower(); }

    friend bool operator==(const URLResponse &, const URLResponse &) = default;
};
