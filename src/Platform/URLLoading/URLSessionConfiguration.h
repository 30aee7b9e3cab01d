#pragma once

#include "Platform/URLLoading/AuthenticationChallenge.h"
#include "Platform/URLLoading/CookieStorage.h"
#include "Platform/URLLoading/URLResponseCache.h"

struct URLSessionConfiguration
{
    // Runs on the loading thread while the connection waits: it looks and answers, and doesn't wait itself. The tasks
    // of a session share connections, so one answer about trust may serve many of them.
    using Challenged = std::function<ChallengeAnswer(const AuthenticationChallenge &)>;

    HTTPHeaders headers = {}; // of every request that doesn't say otherwise
    Challenged answerChallenge = {};
    int simultaneousTransfers = 6; // Qt opens no more connections than that to one host
    bool allowsCellularAccess = true;
    std::shared_ptr<CookieStorage> cookies = CookieStorage::shared();
    std::shared_ptr<URLResponseCache> cache = URLResponseCache::shared();
    // Names a session whose uploads and downloads outlive the application; see URLSession.
    QString backgroundIdentifier = {};

    // Nothing is kept on the device.
    static URLSessionConfiguration ephemeral();
    static URLSessionConfiguration background(const QString &identifier);
};
