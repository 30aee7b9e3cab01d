/*
 * Keeps responses as files whose names carry the request's hash and the time of storing, and whose
 * first bytes identify the request exactly. Reading, writing and removing files happen in tasks on
 * queue_: lookups wait for theirs, while changes return at once. Expired files are removed at
 * construction, on each write, and when a lookup comes across them.
 */
#include "Core/Networking/RZRequestCache.h"

#include "FoundationExtensions/DynamicValue.h"
#include "Kernio/RZKURLEncode.h"
#include "Kernio/RZKXMLRequestConfig.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QCryptographicHash>
#include <QDir>
#include <QJsonDocument>

namespace {

constexpr int validSeconds = 3600;

// The file name is the request's hash and the time. The file starts with a digest of the request, not the request
// itself, which may contain secrets.
QString patternFor(const RZKXMLRequestConfig &request)
{
    return QString::number(request.aggregatedHash()) + "_*";
}

// Different requests can share the hash in the file name, so a lookup trusts only this digest of
// method and arguments. Changing its form makes the files already stored unreadable as hits.
QByteArray markOf(const RZKXMLRequestConfig &request)
{
    const QByteArray arguments = jsonData(request.requisites()).value_or(QByteArray());
    return QCryptographicHash::hash(request.receiver().toUtf8() + '?' + arguments, QCryptographicHash::Sha256);
}

// The time is the part after the last underscore. A file "123_1000" is valid up to second 4600 and
// expired at 4601. A time in the future, as after the clock was set back, is invalid too, and a
// name without a number counts as time 0 and is removed.
bool isValid(const QString &file)
{
    const qint64 age = Calendar::now().toSecsSinceEpoch() - file.section(u'_', -1).toLongLong();
    return age >= 0 && age <= validSeconds;
}

} // namespace

RZRequestCache::RZRequestCache(const QString &folder) : folder_(folder)
{
    AppFolders::make(folder);
    // The task holds its own copy of the cache, so it may outlive this object. The other
    // asynchronous tasks do the same.
    queue_.async([cache = *this] { cache.removeExpired(); });
}

std::shared_ptr<RZRequestCache> RZRequestCache::sharedCache()
{
    return AppFolders::shared<RZRequestCache>(
        [] { return std::make_shared<RZRequestCache>(AppFolders::caches() + "/requestscache"); });
}

QStringList RZRequestCache::files(const QString &pattern) const
{
    QStringList files = QDir(folder_).entryList({pattern}, QDir::Files);
    for (QString &file : files)
        file = folder_ + u'/' + file;
    return files;
}

void RZRequestCache::removeExpired() const
{
    for (const QString &file : files("*")) {
        if (!isValid(file))
            QFile::remove(file);
    }
}

QVariant RZRequestCache::contentForRequest(const RZKXMLRequestConfig &request) const
{
    QVariant content;
    const QByteArray mark = markOf(request);
    // Capturing by reference is fine because sync returns only after the lookup has run.
    const auto look = [&] {
        for (const QString &file : files(patternFor(request))) {
            if (!isValid(file))
                QFile::remove(file);
            else if (const QByteArray kept = readFile(file); kept.startsWith(mark))
                content = QJsonDocument::fromJson(kept.sliced(mark.size())).toVariant();
        }
    };
    (void)queue_.sync(look);
    return content;
}

void RZRequestCache::setContent(const QVariant &content, const RZKXMLRequestConfig &request) const
{
    // Null stands for a miss in contentForRequest, so it can't be stored as a response.
    if (isNullValue(content))
        return;
    const QString pattern = patternFor(request);
    // The pattern loses its asterisk and gains the time: "123_*" becomes "123_1000". The time is
    // that of the call, not of the later write.
    const QString file = folder_ + u'/' + pattern.chopped(1) + QString::number(Calendar::now().toSecsSinceEpoch());
    const QByteArray json = QJsonDocument::fromVariant(content).toJson(QJsonDocument::Compact);
    queue_.async([cache = *this, pattern, file, kept = markOf(request) + json] {
        // Earlier files for this hash go first, so that a lookup doesn't find two answers. A
        // different request with the same hash loses its entry as well.
        for (const QString &earlier : cache.files(pattern))
            QFile::remove(earlier);
        cache.removeExpired();
        logIfFailed("Caching a response", replaceFile(file, kept));
    });
}

// Returns before the files are gone.
void RZRequestCache::removeAllContents() const
{
    queue_.async([cache = *this] {
        for (const QString &file : cache.files("*"))
            QFile::remove(file);
    });
}
