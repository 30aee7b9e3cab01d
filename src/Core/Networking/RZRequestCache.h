#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QVariant>

class RZKXMLRequestConfig;

// Caches responses on disk for an hour, keyed by method and arguments. Thread-safe.
class RZRequestCache
{
public:
    explicit RZRequestCache(const QString &folder);
    static std::shared_ptr<RZRequestCache> sharedCache();

    // Null on a cache miss.
    QVariant contentForRequest(const RZKXMLRequestConfig &request) const;
    void setContent(const QVariant &content, const RZKXMLRequestConfig &request) const;
    void removeAllContents() const;

private:
    QStringList files(const QString &pattern) const;
    void removeExpired() const;

    const QString folder_;
    const DispatchQueue queue_{"RZRequestCache"};
};
