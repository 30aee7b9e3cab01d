#pragma once

#include "Platform/URLLoading/URLResponse.h"

#include <QDateTime>

struct CachedResponse
{
    URLResponse response = {};
    QByteArray body = {};
    QDateTime freshUntil = {};
    // What the request said in the fields on which the answer depends.
    QVariantMap variedBy = {};

    bool isFresh() const;
    // Whether the server can tell that nothing has changed.
    bool canRevalidate() const;
};
