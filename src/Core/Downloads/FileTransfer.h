#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/URLLoading/URLSession.h"

#include <QUrl>

enum class TransferNetwork {
    Any,
    WiFiOnceBegunThere, // a download that began on Wi-Fi doesn't continue on another network
};

// Downloads a file. Destroying it cancels the download. Main thread only.
class FileTransfer : public Object, public URLSessionDelegate
{
public:
    struct Callbacks
    {
        // In bytes, at most once for each percent, and never without a stated length.
        std::function<void(qint64 written, qint64 expected)> advanced;
        std::function<void(const Error &)> ended; // a status other than 2xx is an error
    };

    static std::shared_ptr<FileTransfer> start(const QUrl &address, const QString &file, TransferNetwork network,
                                               Callbacks callbacks);
    ~FileTransfer() override;

    // Ends with URLError::Cancelled.
    void cancel() { task_->cancel(); }
    void pause() { task_->suspend(); }
    void resume() { task_->resume(); }

    void taskDidWriteFile(URLSessionTask &task, qint64 bytes, qint64 written, qint64 expected) override;
    void taskDidFinishDownloading(URLSessionTask &task, const QString &file) override;
    void taskDidComplete(URLSessionTask &task, const Error &error) override;

private:
    FileTransfer(const QString &file, TransferNetwork network, Callbacks callbacks);

    const QString file_;
    const Callbacks callbacks_;
    const bool needsWiFi_;
    URLSession::Task task_;
    Error fileError_;
    int percent_ = 0;
};
