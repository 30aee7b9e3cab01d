#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QHash>
#include <QUrl>

#include <mutex>

// Downloaded data, pictures above all, by address. They are a day old at most, unless the device is offline. From any
// thread; data can be had as soon as they are stored.
class URLCache
{
public:
    static URLCache &sharedCache();
    // In bytes. When the cache holds more, the older half goes.
    URLCache(qint64 capacity, const QString &folder);
    ~URLCache();

    // Nothing happens for an address without a path.
    void storeData(const QByteArray &data, const QUrl &url);
    void removeDataForURL(const QUrl &url);
    // Null when there are none.
    QByteArray cachedDataForURL(const QUrl &url) const;

    void removeExpiredItems(std::function<void()> completion = {});
    // Removes everything, and returns once that is done.
    void flush();

    // Where former versions kept their data.
    static void removeFormerFolder();

private:
    QString fileFor(const QUrl &url) const;
    void change(const QString &file, const QByteArray &data);
    void write(const QString &file);
    void makeRoom() const;

    const qint64 capacity_;
    const QString folder_;
    const DispatchQueue queue_{"URLCache"};
    mutable std::mutex mutex_;
    QHash<QString, QByteArray> unwritten_; // by file; null data remove it
};
