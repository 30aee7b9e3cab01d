/*
 * Keeps the server's token in memory, guarded by a mutex, with a lasting copy in the keychain. The
 * constructor loads it, response headers replace it and request headers carry it. Keychain writes
 * after loading go through a queue, so setToken doesn't wait for them.
 */
#include "Core/Networking/RZTokenManager.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/URLLoading/URLRequest.h"

static const QString tokenKey = QStringLiteral("API_TOKEN");

static QString storedToken()
{
    const RZKKeyChain &keychain = RZKKeyChain::localKeychain();
    const QString token = keychain.objectForKey(tokenKey);
    // Earlier versions stored it in the key-value storage.
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    const QString earlier = storage.objectForKey(tokenKey).toString();
    if (earlier.isEmpty())
        return token;
    // The earlier copy is removed only when the keychain holds a token, from before or from this
    // write. If the write fails, the copy stays for the next start. A token already in the
    // keychain wins and isn't overwritten.
    if (!token.isEmpty() || keychain.setObject(earlier, tokenKey)) {
        storage.removeObjectForKey(tokenKey);
        storage.synchronizeOnBackground();
    }
    return token.isEmpty() ? earlier : token;
}

RZTokenManager::RZTokenManager() : token_(storedToken()) {}

const std::shared_ptr<RZTokenManager> &RZTokenManager::instance()
{
    return singleton([] { return std::make_shared<RZTokenManager>(); });
}

QString RZTokenManager::token() const
{
    std::lock_guard guard(mutex_);
    return token_;
}

void RZTokenManager::setToken(const QString &token)
{
    std::lock_guard guard(mutex_);
    if (token == token_)
        return;
    token_ = token;
    // Queued while the mutex is held, so that writes enter the queue in the order of the
    // assignments.
    queue_.async([token] { RZKKeyChain::localKeychain().setObject(token, tokenKey); });
}

void RZTokenManager::mangleRequestHeaders(URLRequest &request)
{
    const QString token = this->token();
    if (token.isEmpty())
        return;
    request.headers.add("B-T", token);
    request.hostBoundHeaders += "B-T";
}

void RZTokenManager::parseResponseHeaders(const HTTPHeaders &headers)
{
    // A response without the header keeps the token. An empty header clears it, and later requests
    // then go without one.
    if (headers.contains(u"B-T-S"))
        setToken(headers.value(u"B-T-S"));
}
