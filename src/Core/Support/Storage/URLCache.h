#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QHash>
#include <QUrl>

#include <mutex>
#include <optional>

// A disk cache for downloads, mainly images, keyed by URL. Entries expire after a day unless the device is offline.
// Stored data are readable immediately. Thread-safe.
class URLCache
{
public:
    static URLCache &sharedCache();
    // The capacity is in bytes. When it is exceeded, the older half is evicted.
    URLCache(qint64 capacity, const QString &folder);
    ~URLCache();

    // Ignores URLs without a path.
    void storeData(const QByteArray &data, const QUrl &url);
    void removeDataForURL(const QUrl &url);
    // Null on a cache miss.
    QByteArray cachedDataForURL(const QUrl &url) const;

    void removeExpiredItems(std::function<void()> completion = {});
    void removeAll();
    // The same, but returns once that is done.
    void flush();

    // Removes the cache folder of earlier versions.
    static void removeFormerFolder();

private:
    QString fileFor(const QUrl &url) const;
    void change(const QString &file, const QByteArray &data);
    void write(const QString &file);
    void makeRoom(qint64 added);

    const qint64 capacity_;
    const QString folder_;
    std::optional<qint64> sizeAtMost_; // of all files; only the queue uses it
    const DispatchQueue queue_{"URLCache"};
    mutable std::mutex mutex_;
    QHash<QString, QByteArray> unwritten_; // by file; null data remove it
};
