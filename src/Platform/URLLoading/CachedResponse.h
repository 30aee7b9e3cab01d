#pragma once

#include "Platform/URLLoading/URLResponse.h"

#include <QDateTime>

struct CachedResponse
{
    URLResponse response = {};
    QByteArray body = {};
    QDateTime freshUntil = {};
    // The request's values for the headers named in Vary.
    QVariantMap variedBy = {};

    bool isFresh() const;
    // Whether the response has a validator for a conditional request.
    bool canRevalidate() const;
};
