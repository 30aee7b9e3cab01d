/*
 * Derives two special configurations from the defaults, both without a response cache.
 */
#include "Platform/URLLoading/URLSessionConfiguration.h"

URLSessionConfiguration URLSessionConfiguration::ephemeral()
{
    URLSessionConfiguration configuration;
    // A separate storage keeps this session's cookies apart from the shared ones.
    configuration.cookies = std::make_shared<CookieStorage>();
    configuration.cache = nullptr;
    return configuration;
}

URLSessionConfiguration URLSessionConfiguration::background(const QString &identifier)
{
    URLSessionConfiguration configuration;
    configuration.backgroundIdentifier = identifier;
    configuration.cache = nullptr;
    return configuration;
}
