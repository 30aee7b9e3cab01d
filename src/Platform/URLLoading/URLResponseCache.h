#pragma once

#include "Platform/URLLoading/CachedResponse.h"
#include "Platform/URLLoading/URLRequest.h"

#include <QCache>

#include <mutex>
#include <optional>

// An LRU cache of responses in memory and on disk. Thread-safe.
class URLResponseCache
{
public:
    static std::shared_ptr<URLResponseCache> shared();

    // Limits are in bytes. Without a folder, the cache is memory-only.
    URLResponseCache(qint64 memoryLimit, qint64 diskLimit, const QString &folder = {});

    // The cached response for this request, even if it is stale.
    std::optional<CachedResponse> responseFor(const URLRequest &request);
    // Stores the response if it is cacheable.
    void store(const URLRequest &request, const URLResponse &response, const QByteArray &body);
    void remove(const QUrl &url);
    void removeAll();

    // The largest body that will be cached.
    qint64 maxBodySize() const { return std::max(memoryLimit_, diskLimit_) / 20; }

private:
    QString fileFor(const QString &key) const;
    std::optional<CachedResponse> read(const QString &key) const;
    void write(const QString &key, const CachedResponse &cached);
    void evict();

    std::mutex mutex_;
    QCache<QString, CachedResponse> memory_;
    const qint64 memoryLimit_;
    const qint64 diskLimit_;
    const QString folder_;
    qint64 diskUsed_ = -1; // -1: not counted yet
};
