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
    double timeout = 60; // seconds in which nothing moves
    CachePolicy cachePolicy = CachePolicy::FollowServer;
    bool handlesCookies = true;
    // Fields that only the host of this address may see: a redirect elsewhere goes without them. "Authorization" and
    // "Cookie" always are.
    QStringList hostBoundHeaders = {};

    friend bool operator==(const URLRequest &, const URLRequest &) = default;
};
