#pragma once

#include "Platform/URLLoading/HTTPHeaders.h"

#include <QStringList>
#include <QUrl>

struct URLRequest
{
    enum class CachePolicy { FollowServer, IgnoreCache, CacheElseLoad, CacheOnly };

    QUrl url = {};
    QString method = QStringLiteral("GET");
    HTTPHeaders headers = {};
    QByteArray body = {};
    double timeout = 60; // idle timeout in seconds
    // The request fails if the response is larger, after decompression.
    qint64 maxResponseSize = 64 << 20;
    CachePolicy cachePolicy = CachePolicy::FollowServer;
    bool handlesCookies = true;
    // Headers that are removed on a redirect to another host. "Authorization" and "Cookie" always are.
    QStringList hostBoundHeaders = {};
    // For a GET that changes something on the server. Like a POST, it is neither resent nor stored in the cache.
    bool hasSideEffects = false;

    friend bool operator==(const URLRequest &, const URLRequest &) = default;
};
