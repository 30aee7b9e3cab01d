#pragma once

#include "Platform/URLLoading/CachedResponse.h"
#include "Platform/URLLoading/URLRequest.h"

#include <QCache>

#include <mutex>
#include <optional>

// Answers kept in memory and on disk; when room runs out, the one not used for longest goes first. May be used from any
// thread.
class URLResponseCache
{
public:
    static std::shared_ptr<URLResponseCache> shared();

    // Sizes in bytes; without a folder nothing is written.
    URLResponseCache(qint64 memoryLimit, qint64 diskLimit, const QString &folder = {});

    // An answer to just this request, stale ones included.
    std::optional<CachedResponse> responseFor(const URLRequest &request);
    // Keeps what the server allows to be kept.
    void keep(const URLRequest &request, const URLResponse &response, const QByteArray &body);
    void remove(const QUrl &url);
    void removeAll();

    // The largest answer that is worth keeping.
    qint64 maxBodySize() const { return std::max(memoryLimit_, diskLimit_) / 20; }

private:
    QString fileFor(const QString &key) const;
    std::optional<CachedResponse> read(const QString &key) const;
    void write(const QString &key, const CachedResponse &answer);
    void evict();

    std::mutex mutex_;
    QCache<QString, CachedResponse> memory_;
    const qint64 memoryLimit_;
    const qint64 diskLimit_;
    const QString folder_;
    qint64 diskUsed_ = -1; // -1: not counted yet
};
