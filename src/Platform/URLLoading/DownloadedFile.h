#pragma once

#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

#include <QFile>

// What has arrived of a download, and how to go on from there.
class DownloadedFile
{
public:
    // A new file in the folder.
    explicit DownloadedFile(const QString &folder);
    // One that an earlier attempt left.
    static DownloadedFile saved(const QVariantMap &fields);
    QVariantMap saved() const;

    // Asks for the missing rest where the server can give it; else for everything.
    URLRequest continuing(URLRequest request) const;
    // False when the answer holds neither the rest nor the whole.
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
    QString version_; // what the server calls this state of its file; empty: it must be loaded whole
};
