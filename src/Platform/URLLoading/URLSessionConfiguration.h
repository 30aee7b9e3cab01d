#pragma once

#include "Platform/URLLoading/AuthenticationChallenge.h"
#include "Platform/URLLoading/CookieStorage.h"
#include "Platform/URLLoading/URLResponseCache.h"

struct URLSessionConfiguration
{
    // Called on the loading thread while the connection waits, so it must not block. A session's tasks share
    // connections, so one trust decision may apply to many tasks.
    using Challenged = std::function<ChallengeAnswer(const AuthenticationChallenge &)>;

    HTTPHeaders headers = {}; // defaults for every request
    Challenged answerChallenge = {};
    int simultaneousTransfers = 6; // Qt's connection limit per host
    bool allowsCellularAccess = true;
    std::shared_ptr<CookieStorage> cookies = CookieStorage::shared();
    std::shared_ptr<URLResponseCache> cache = URLResponseCache::shared();
    // Identifies a session whose uploads and downloads survive a restart; see URLSession.
    QString backgroundIdentifier = {};

    // Stores nothing on disk.
    static URLSessionConfiguration ephemeral();
    static URLSessionConfiguration background(const QString &identifier);
};
