/*
 * Keeps a download's bytes on disk and decides whether a later attempt may add to them. An attempt
 * passes through continuing(), isContinuedBy(), begin() and write() in that order. The validator
 * that begin() records lets the next attempt ask for the rest.
 */
#include "Platform/URLLoading/DownloadedFile.h"

#include <QUuid>

namespace {

// Empty means the download can't be resumed. A weak ETag (W/) doesn't promise identical bytes, so
// Last-Modified takes its place.
QString versionOf(const URLResponse &response)
{
    const HTTPHeaders &headers = response.headers;
    if (headers.value(u"Accept-Ranges") != u"bytes" || headers.contains(u"Content-Encoding"))
        return {};
    const QString tag = headers.value(u"ETag");
    return tag.isEmpty() || tag.startsWith(u"W/") ? headers.value(u"Last-Modified") : tag;
}

} // namespace

DownloadedFile::DownloadedFile(const QString &folder)
    : DownloadedFile(folder + u'/' + QUuid::createUuid().toString(QUuid::WithoutBraces), {})
{
}

DownloadedFile::DownloadedFile(const QString &path, const QString &version)
    : file_(std::make_shared<QFile>(path)), version_(version)
{
}

DownloadedFile DownloadedFile::saved(const QVariantMap &fields)
{
    return {fields.value("path").toString(), fields.value("version").toString()};
}

QVariantMap DownloadedFile::saved() const
{
    return {{"path", path()}, {"version", version_}};
}

URLRequest DownloadedFile::continuing(URLRequest request) const
{
    if (!canContinue())
        return request;
    // With 500 bytes on disk this asks for "bytes=500-".
    request.headers.set("Range", QStringLiteral("bytes=%1-").arg(size()));
    // If the validator no longer matches, the server sends the whole new file instead of a range.
    request.headers.set("If-Range", version_);
    request.headers.set("Accept-Encoding", "identity");
    return request;
}

bool DownloadedFile::isContinuedBy(const URLResponse &response) const
{
    if (!canContinue() || (response.status != 206 && response.status != 416))
        return true;
    return response.headers.value(u"Content-Range").startsWith(QStringLiteral("bytes %1-").arg(size()));
}

bool DownloadedFile::begin(const URLResponse &response)
{
    const bool isRest = response.status == 206 && canContinue();
    if (!isRest)
        version_ = versionOf(response);
    // Unbuffered, so a full disk shows in the result of write().
    const QFile::OpenMode mode = QFile::WriteOnly | QFile::Unbuffered | (isRest ? QFile::Append : QFile::Truncate);
    if (!file_->open(mode))
        return false;
    // After 500 saved bytes, a rest of 300 gives 800; after truncation size() is 0.
    expectedSize_ = response.expectedLength < 0 ? -1 : size() + response.expectedLength;
    return file_->setPermissions(QFile::ReadOwner | QFile::WriteOwner);
}

bool DownloadedFile::write(const QByteArray &data)
{
    return file_->write(data) == data.size();
}
