/*
 * Keeps downloaded data in one file per URL, with pending changes held in memory until a queue has
 * written them. A store or removal enters unwritten_ first and then queues write(), so lookups
 * check that map before the disk. The mutex guards only the map; files in the cache folder change
 * on the queue, which also evicts old ones. Age and eviction order both come from the files'
 * modification times.
 */
#include "Core/Support/Storage/URLCache.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <QCryptographicHash>
#include <QDir>

#include <numeric>

static constexpr qint64 secondsOfLife = 86400;
static constexpr qint64 megabyte = 1024 * 1024;

URLCache &URLCache::sharedCache()
{
    return singleton([] { return URLCache(20 * megabyte, AppFolders::caches() + "/URLCache"); });
}

URLCache::URLCache(qint64 capacity, const QString &folder) : capacity_(capacity), folder_(folder)
{
    AppFolders::make(folder);
}

// Queued jobs hold a bare this pointer, so they must finish before the members are destroyed.
URLCache::~URLCache()
{
    std::ignore = queue_.sync([] {}); // waits for pending writes
}

// One file per URL. Null for a URL that can't be cached.
QString URLCache::fileFor(const QUrl &url) const
{
    // The path "/" counts as empty, even when a query follows it.
    if (url.path().remove('/').isEmpty())
        return {};
    const QByteArray name = QCryptographicHash::hash(url.toEncoded(), QCryptographicHash::Sha256);
    return folder_ + '/' + name.toHex();
}

// After exactly 86400 seconds a file is still fresh; after 86401 it has expired. Offline,
// removeExpiredItems() therefore deletes nothing.
static bool isExpired(const QFileInfo &file)
{
    return NetworkMonitor::state().isOnline() && file.lastModified().secsTo(Calendar::now()) > secondsOfLife;
}

QByteArray URLCache::cachedDataForURL(const QUrl &url) const
{
    const QString file = fileFor(url);
    {
        // A pending removal is found here as null data, a miss even while the old file still
        // exists.
        std::lock_guard guard(mutex_);
        if (const auto data = unwritten_.constFind(file); data != unwritten_.constEnd())
            return *data;
    }
    const QFileInfo found(file);
    return file.isNull() || !found.exists() || isExpired(found) ? QByteArray() : readFile(file);
}

void URLCache::storeData(const QByteArray &data, const QUrl &url)
{
    change(fileFor(url), data);
}

void URLCache::removeDataForURL(const QUrl &url)
{
    change(fileFor(url), {});
}

void URLCache::change(const QString &file, const QByteArray &data)
{
    if (file.isNull())
        return;
    {
        std::lock_guard guard(mutex_);
        unwritten_.insert(file, data);
    }
    queue_.async([this, file] { write(file); });
}

void URLCache::write(const QString &file)
{
    std::unique_lock lock(mutex_);
    // Of two quick stores for one file, the first job may write the newer data and drop the entry,
    // leaving nothing for the second.
    if (!unwritten_.contains(file))
        return;
    const QByteArray data = unwritten_.value(file);
    // Lookups needn't wait for the disk, and they still find the data because the entry stays
    // until the file is done.
    lock.unlock();

    if (data.isNull()) {
        QFile::remove(file);
    } else if (!replaceFile(file, data)) {
        // isExpired() measures age by Calendar::now(), so the file is stamped from the same clock.
        QFile written(file);
        if (written.open(QIODevice::ReadWrite))
            written.setFileTime(Calendar::now(), QFileDevice::FileModificationTime);
        makeRoom(data.size());
    }

    lock.lock();
    if (unwritten_.value(file).isSharedWith(data)) // otherwise a newer write is pending
        unwritten_.remove(file);
}

static QFileInfoList newestFirst(const QString &folder)
{
    return QDir(folder).entryInfoList(QDir::Files, QDir::Time);
}

// The running total is an upper bound: a rewritten file counts twice, and removals aren't
// subtracted until the next listing.
void URLCache::makeRoom(qint64 added)
{
    // Listing the folder for every file would take longer than writing them.
    if (sizeAtMost_ && (*sizeAtMost_ += added) <= capacity_)
        return;
    const auto sizeOf = [](const QFileInfoList &files) {
        return std::accumulate(files.begin(), files.end(), qint64(0),
                               [](qint64 size, const QFileInfo &file) { return size + file.size(); });
    };
    QFileInfoList files = newestFirst(folder_);
    if (sizeOf(files) > capacity_) {
        // Of 10 files the 6 newest stay. A single file stays even if it alone exceeds the
        // capacity.
        const qsizetype kept = files.size() / 2 + 1;
        for (const QFileInfo &old : files.mid(kept))
            QFile::remove(old.filePath());
        files.resize(kept);
    }
    sizeAtMost_ = sizeOf(files);
}

void URLCache::removeExpiredItems(std::function<void()> completion)
{
    queue_.async([this, completion = std::move(completion)] {
        for (const QFileInfo &file : newestFirst(folder_)) {
            if (isExpired(file))
                QFile::remove(file.filePath());
        }
        if (completion)
            completion();
    });
}

void URLCache::removeAll()
{
    {
        std::lock_guard guard(mutex_);
        unwritten_.clear();
    }
    queue_.async([this] {
        for (const QFileInfo &file : newestFirst(folder_))
            QFile::remove(file.filePath());
    });
}

void URLCache::flush()
{
    removeAll();
    std::ignore = queue_.sync([] {});
}

void URLCache::removeFormerFolder()
{
    DispatchQueue::background().async([] { QDir(AppFolders::documents() + "/URLCache").removeRecursively(); });
}
