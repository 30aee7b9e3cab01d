#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/URLLoading/URLSession.h"

#include <QUrl>

// Downloads one archive of a guide to a file. A download that began on Wi-Fi doesn't continue on another network.
// Destroying it cancels the download. Main thread only.
class GuideTransfer : public Object, public URLSessionDelegate
{
public:
    struct Callbacks
    {
        std::function<void(double)> advanced; // at most once for each percent
        std::function<void(const Error &)> ended;
    };

    static std::shared_ptr<GuideTransfer> start(const QUrl &address, const QString &file, Callbacks callbacks);
    ~GuideTransfer() override;

    // Ends with URLError::Cancelled.
    void cancel() { task_->cancel(); }
    void pause() { task_->suspend(); }
    void resume() { task_->resume(); }

    void taskDidWriteFile(URLSessionTask &task, qint64 bytes, qint64 written, qint64 expected) override;
    void taskDidFinishDownloading(URLSessionTask &task, const QString &file) override;
    void taskDidComplete(URLSessionTask &task, const Error &error) override;

private:
    GuideTransfer(const QString &file, Callbacks callbacks);

    const QString file_;
    const Callbacks callbacks_;
    const bool beganOnWiFi_;
    URLSession::Task task_;
    Error fileError_;
    int percent_ = 0;
};
