/*
 * Keeps one response per URL in a memory cache and, if there is a folder, in a file named by the
 * URL's hash. store() decides whether a response is worth keeping and computes when it goes stale;
 * responseFor() looks in memory first, then on disk, and checks that the request matches the
 * stored one. One mutex guards both levels. read(), write() and evict() don't lock, so their
 * callers must hold it.
 */
#include "Platform/URLLoading/URLResponseCache.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/URLLoading/MessageSerialization.h"

#include <QCryptographicHash>
#include <QDir>
#include <QFile>
#include <QLocale>

namespace {

constexpr qint64 megabyte = 1 << 20;

// The fragment is never sent to a server, so URLs that differ only there share an entry. The hash
// gives a file name of 64 hex digits, whatever the length or characters of the URL.
QString keyOf(const QUrl &url)
{
    const QByteArray address = url.toEncoded(QUrl::RemoveFragment);
    return QString::fromLatin1(QCryptographicHash::hash(address, QCryptographicHash::Sha256).toHex());
}

// Parses directives such as "max-age=60, private" into a map.
QHash<QString, QString> cacheControl(const HTTPHeaders &headers)
{
    QHash<QString, QString> directives;
    for (const QString &directive : headers.value(u"Cache-Control").split(u','))
        directives.insert(directive.section(u'=', 0, 0).trimmed().toLower(),
                          directive.section(u'=', 1).remove(u'"').trimmed());
    return directives;
}

// The C locale makes the English day and month names parse under any user locale. 'GMT' is matched
// as literal text, so the result is first in local time; setTimeSpec() then relabels it as UTC
// without shifting the clock. A date in any other format gives an invalid QDateTime.
QDateTime moment(const HTTPHeaders &headers, QStringView name)
{
    QDateTime moment = QLocale::c().toDateTime(headers.value(name), "ddd, dd MMM yyyy hh:mm:ss 'GMT'");
    moment.setTimeSpec(Qt::UTC);
    return moment;
}

// The response's freshness lifetime in seconds.
qint64 lifetime(const HTTPHeaders &headers)
{
    const auto directives = cacheControl(headers);
    // The order of the checks is the precedence: "no-cache, max-age=60" gives 0, and max-age wins
    // over Expires.
    if (directives.contains("no-cache"))
        return 0;
    if (directives.contains("max-age"))
        return directives.value("max-age").toLongLong();
    const QDateTime made = headers.contains(u"Date") ? moment(headers, u"Date") : Calendar::now();
    if (headers.contains(u"Expires"))
        return made.secsTo(moment(headers, u"Expires")); // an invalid date means already expired
    // Without explicit lifetime, a tenth of the document's age is used, up to a day. Modified 5
    // days before it was sent, it stays fresh for 12 hours; from 10 days on, for 24.
    const QDateTime modified = moment(headers, u"Last-Modified");
    constexpr qint64 day = 24 * 60 * 60;
    return modified.isValid() ? std::min(modified.secsTo(made) / 10, day) : 0;
}

// Records the request's values of the headers named in Vary. responseFor() computes the same map
// for a new request, and a difference is a miss. Names are in lower case so that the maps compare
// equal.
QVariantMap variedBy(const URLRequest &request, const URLResponse &response)
{
    QVariantMap fields;
    for (const QString &name : response.headers.value(u"Vary").toLower().split(u',', Qt::SkipEmptyParts))
        fields.insert(name.trimmed(), request.headers.value(name.trimmed()));
    return fields;
}

// "Vary: *" is excluded because it means that no later request can be assumed to match.
bool isCacheable(const URLRequest &request, const URLResponse &response)
{
    return request.method == u"GET" && response.status == 200 && !request.headers.contains(u"Range")
        && response.headers.value(u"Vary").trimmed() != u"*" && !cacheControl(response.headers).contains("no-store")
        && !cacheControl(request.headers).contains("no-store");
}

} // namespace

std::shared_ptr<URLResponseCache> URLResponseCache::shared()
{
    return AppFolders::shared<URLResponseCache>([] {
        // With these limits maxBodySize() is 40 MB / 20 = 2 MB, which also fits into the memory
        // cache.
        return std::make_shared<URLResponseCache>(4 * megabyte, 40 * megabyte, AppFolders::caches() + "/Responses");
    });
}

// A disk limit of 0 is what marks the cache as memory-only in the other methods, so it is forced
// to 0 without a folder.
URLResponseCache::URLResponseCache(qint64 memoryLimit, qint64 diskLimit, const QString &folder)
    : memory_(memoryLimit), memoryLimit_(memoryLimit), diskLimit_(folder.isEmpty() ? 0 : diskLimit), folder_(folder)
{
    if (!folder.isEmpty())
        AppFolders::make(folder);
}

std::optional<CachedResponse> URLResponseCache::responseFor(const URLRequest &request)
{
    if (request.method != u"GET" || request.headers.contains(u"Range"))
        return {};
    const QString key = keyOf(request.url);
    std::lock_guard guard(mutex_);
    const CachedResponse *inMemory = memory_.object(key);
    // The entry is copied while the mutex is held, because QCache owns the object and may delete
    // it on the next insertion.
    std::optional<CachedResponse> cached = inMemory ? std::optional(*inMemory) : read(key);
    if (!cached || cached->variedBy != variedBy(request, cached->response))
        return {};
    return cached;
}

void URLResponseCache::store(const URLRequest &request, const URLResponse &response, const QByteArray &body)
{
    // A response that can't be stored still removes the earlier entry for its URL. remove() locks
    // the mutex itself, so it must be called before the guard below is created.
    if (!isCacheable(request, response) || body.size() > maxBodySize())
        return remove(request.url);
    // Time already spent in other caches counts against the lifetime: max-age=600 with Age 200
    // leaves 400 seconds.
    const qint64 age = response.headers.value(u"Age").toLongLong();
    const CachedResponse cached{response, body, Calendar::now().addSecs(lifetime(response.headers) - age),
                                variedBy(request, response)};
    if (!cached.isFresh() && !cached.canRevalidate())
        return remove(request.url);
    const QString key = keyOf(request.url);
    std::lock_guard guard(mutex_);
    // The extra 1000 is a flat charge for everything but the body, so that even empty responses
    // count towards the limit.
    memory_.insert(key, new CachedResponse(cached), body.size() + 1000);
    if (diskLimit_ > 0)
        write(key, cached);
}

void URLResponseCache::remove(const QUrl &url)
{
    const QString key = keyOf(url);
    std::lock_guard guard(mutex_);
    memory_.remove(key);
    if (diskLimit_ > 0)
        QFile::remove(fileFor(key));
}

void URLResponseCache::removeAll()
{
    std::lock_guard guard(mutex_);
    memory_.clear();
    if (diskLimit_ == 0)
        return;
    QDir folder(folder_);
    for (const QString &file : folder.entryList(QDir::Files))
        folder.remove(file);
    diskUsed_ = 0;
}

QString URLResponseCache::fileFor(const QString &key) const
{
    return folder_ + u'/' + key;
}

std::optional<CachedResponse> URLResponseCache::read(const QString &key) const
{
    if (diskLimit_ == 0)
        return {};
    QFile file(fileFor(key));
    if (!file.open(QFile::ReadOnly))
        return {};
    const QVariantMap fields = PropertyList::read(file.readAll()).toMap();
    if (fields.isEmpty())
        return {};
    file.setFileTime(QDateTime::currentDateTimeUtc(), QFile::FileModificationTime); // for LRU eviction
    return CachedResponse{responseFrom(fields.value("response").toMap()), fields.value("body").toByteArray(),
                          fields.value("freshUntil").toDateTime(), fields.value("variedBy").toMap()};
}

void URLResponseCache::write(const QString &key, const CachedResponse &cached)
{
    const QVariantMap fields{{"response", fieldsOf(cached.response)},
                             {"body", cached.body},
                             {"freshUntil", cached.freshUntil},
                             {"variedBy", cached.variedBy}};
    const QByteArray content = PropertyList::write(fields);
    // A truncated file is a cache miss, so there is no need to sync.
    QFile file(fileFor(key));
    // Access is restricted to the owner before any content is written. If a step fails, the
    // partial file is deleted.
    if (!file.open(QFile::WriteOnly) || !file.setPermissions(QFile::ReadOwner | QFile::WriteOwner)
        || file.write(content) != content.size())
        return void(file.remove());
    // Closing flushes the buffer, so that evict() sees the file's full size.
    file.close();
    if (diskUsed_ >= 0)
        diskUsed_ += content.size();
    // On the first write the total is still -1, so evict() runs to count the files left by earlier
    // runs.
    if (diskUsed_ < 0 || diskUsed_ > diskLimit_)
        evict();
}

// Recounts the folder from the newest file to the oldest and deletes what doesn't fit. With a
// limit of 40 MB it keeps 32: after 31 MB, a 2 MB file is deleted, but an older one of 1 MB still
// stays.
void URLResponseCache::evict()
{
    diskUsed_ = 0;
    const qint64 enough = diskLimit_ / 5 * 4; // evict extra, so that the next write doesn't evict again
    for (const QFileInfo &file : QDir(folder_).entryInfoList(QDir::Files, QDir::Time)) {
        if (diskUsed_ + file.size() > enough)
            QFile::remove(file.filePath());
        else
            diskUsed_ += file.size();
    }
}
