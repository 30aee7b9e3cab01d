#pragma once

#include "Platform/URLLoading/HTTPHeaders.h"

#include <QUrl>

struct URLResponse
{
    QUrl url = {};
    int status = 0; // 0: no response
    HTTPHeaders headers = {};
    qint64 expectedLength = -1; // of the decoded body; -1: unknown

    // Lower case, without parameters.
    QString mimeType() const { return headers.value(u"Content-Type").section(u';', 0, 0).trimmed().toLower(); }

    friend bool operator==(const URLResponse &, const URLResponse &) = default;
};
