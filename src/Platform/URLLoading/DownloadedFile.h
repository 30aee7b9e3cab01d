#pragma once

#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

#include <QFile>

// A partial download and the data needed to resume it.
class DownloadedFile
{
public:
    // Creates a new file in the folder.
    explicit DownloadedFile(const QString &folder);
    // Restores the file of an earlier attempt.
    static DownloadedFile saved(const QVariantMap &fields);
    QVariantMap saved() const;

    // Adds range headers to the request if the download can be resumed.
    URLRequest continuing(URLRequest request) const;
    // False if the response contains neither the remaining range nor the whole file.
    bool isContinuedBy(const URLResponse &response) const;
    bool begin(const URLResponse &response);
    bool write(const QByteArray &data);
    void close() { file_->close(); }
    void remove() { file_->remove(); }

    QString path() const { return file_->fileName(); }
    qint64 size() const { return file_->size(); }
    qint64 expectedSize() const { return expectedSize_; } // -1: unknown
    bool canContinue() const { return !version_.isEmpty() && size() > 0; }

private:
    DownloadedFile(const QString &path, const QString &version);

    std::shared_ptr<QFile> file_;
    qint64 expectedSize_ = -1;
    QString version_; // the server's validator for the file; if empty, the download can't be resumed
};
