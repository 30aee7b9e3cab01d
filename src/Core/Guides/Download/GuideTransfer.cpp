/*
 * Runs one download task of a URL session and turns its delegate calls into two callbacks, one for
 * progress and one for the end. The finished file is moved to its destination before the task
 * completes, so a failed move is kept in fileError_ and reported on completion, unless the task
 * has an error of its own. Progress calls also look at the network, which is how a change from
 * Wi-Fi cancels the task.
 */
#include "Core/Guides/Download/GuideTransfer.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/URLError.h"

#include <QFile>

static bool isOnWiFi()
{
    return ApplicationServices::shared().networkType() == NetworkType::WiFi;
}

GuideTransfer::GuideTransfer(const QString &file, Callbacks callbacks)
    : file_(file), callbacks_(std::move(callbacks)), beganOnWiFi_(isOnWiFi())
{
}

std::shared_ptr<GuideTransfer> GuideTransfer::start(const QUrl &address, const QString &file, Callbacks callbacks)
{
    const std::shared_ptr<GuideTransfer> transfer(new GuideTransfer(file, std::move(callbacks)));
    const URLSession session({.headers = {{"User-Agent", userAgentString()}}, .cache = nullptr}, transfer);
    transfer->task_ = session.downloadTask({.url = address});
    transfer->task_->resume();
    return transfer;
}

GuideTransfer::~GuideTransfer()
{
    if (task_)
        task_->cancel();
}

void GuideTransfer::taskDidWriteFile(URLSessionTask &task, qint64, qint64 written, qint64 expected)
{
    if (beganOnWiFi_ && !isOnWiFi())
        return task.cancel();
    // Without an expected size this stays 0 and nothing is reported. With 250 of 1000 bytes it is
    // 25, and 0.25 is passed on if percent_ was lower.
    const int percent = expected > 0 ? int(100 * written / expected) : 0;
    if (percent <= percent_ || percent > 100)
        return;
    percent_ = percent;
    callbacks_.advanced(percent / 100.0);
}

void GuideTransfer::taskDidFinishDownloading(URLSessionTask &, const QString &file)
{
    // QFile::rename() doesn't overwrite, so a file that is already there has to go first.
    QFile::remove(file_);
    if (!QFile::rename(file, file_))
        fileError_ = Error(fileErrorDomain, int(FileError::CannotWrite), {{"path", file_}});
}

void GuideTransfer::taskDidComplete(URLSessionTask &task, const Error &error)
{
    const int status = task.response().status;
    if (error || fileError_)
        callbacks_.ended(error ? error : fileError_);
    else if (status < 200 || status >= 300)
        callbacks_.ended(URLError::make(URLError::BadServerResponse, task.originalRequest().url));
    else
        callbacks_.ended({});
}
