#include "Core/Networking/RZTokenManager.h"

#include "Kernio/RZKKeyChain.h"
#include "Platform/URLLoading/URLRequest.h"

static const QString tokenKey = QStringLiteral("API_TOKEN");

RZTokenManager::RZTokenManager() : token_(RZKKeyChain::localKeychain().objectForKey(tokenKey)) {}

const std::shared_ptr<RZTokenManager> &RZTokenManager::instance()
{
    static const auto &manager = *new auto(std::make_shared<RZTokenManager>());
    return manager;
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
    if (headers.contains(u"B-T-S"))
        setToken(headers.value(u"B-T-S"));
}
