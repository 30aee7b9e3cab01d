/*
 * Runs one download as the delegate of its own URL session. Progress calls update the percentage,
 * the finished file is moved to its place, and completion reports how it all ended. An error in
 * moving is held in fileError_ until then, so the caller hears of it through ended.
 */
#include "Core/Downloads/FileTransfer.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/URLError.h"

#include <QFile>

FileTransfer::FileTransfer(const QString &file, TransferNetwork network, Callbacks callbacks)
    : file_(file), callbacks_(std::move(callbacks)),
      needsWiFi_(network == TransferNetwork::WiFiOnceBegunThere && ApplicationServices::shared().isOnWiFi())
{
}

std::shared_ptr<FileTransfer> FileTransfer::start(const QUrl &address, const QString &file, TransferNetwork network,
                                                  Callbacks callbacks)
{
    const std::shared_ptr<FileTransfer> transfer(new FileTransfer(file, network, std::move(callbacks)));
    const URLSession session({.headers = {{"User-Agent", userAgentString()}}, .cache = nullptr}, transfer);
    constexpr qint64 gigabyte = 1 << 30; // several times the largest guide
    transfer->task_ = session.downloadTask({.url = address, .maxResponseSize = gigabyte});
    transfer->task_->resume();
    return transfer;
}

FileTransfer::~FileTransfer()
{
    if (task_)
        task_->cancel();
}

void FileTransfer::taskDidWriteFile(URLSessionTask &task, qint64, qint64 written, qint64 expected)
{
    // Checked at each progress call, so a change of network is noticed when more data arrives.
    if (needsWiFi_ && !ApplicationServices::shared().isOnWiFi())
        return task.cancel();
    // Of 2000 bytes, 50 give 2 percent, and 59 give 2 again and aren't reported. An unknown length
    // gives 0, which never exceeds percent_.
    const int percent = expected > 0 ? int(100 * written / expected) : 0;
    if (percent <= percent_ || percent > 100)
        return;
    percent_ = percent;
    callbacks_.advanced(written, expected);
}

void FileTransfer::taskDidFinishDownloading(URLSessionTask &, const QString &file)
{
    // QFile::rename doesn't overwrite, so an existing file has to go first.
    QFile::remove(file_);
    if (!QFile::rename(file, file_))
        fileError_ = Error(fileErrorDomain, int(FileError::CannotWrite), {{"path", file_}});
}

void FileTransfer::taskDidComplete(URLSessionTask &task, const Error &error)
{
    const int status = task.response().status;
    // The transfer's own error comes before a failed move, and the status counts only without
    // either.
    if (error || fileError_)
        callbacks_.ended(error ? error : fileError_);
    else if (status < 200 || status >= 300)
        callbacks_.ended(URLError::make(URLError::BadServerResponse, task.originalRequest().url));
    else
        callbacks_.ended({});
}
