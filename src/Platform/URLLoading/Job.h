#pragma once

#include "Platform/URLLoading/DownloadedFile.h"
#include "Platform/URLLoading/NetworkState.h"
#include "Platform/URLLoading/Transfer.h"
#include "Platform/URLLoading/URLSessionTask.h"

#include <any>

class SessionLoader;

// Executes a task on the loading thread.
class Job final : private TransferListener
{
public:
    enum class State { Suspended, Waiting, Loading, Paused, Finished };

    Job(SessionLoader &loader, std::shared_ptr<URLSessionTask> task);
    static std::unique_ptr<Job> restored(SessionLoader &loader, const QVariantMap &fields);
    QVariantMap saved() const;

    const URLSessionTask &task() const { return *task_; }
    // Takes the callbacks from a task that will never complete, because they may hold the task.
    std::any takeCallbacks();
    State state() const { return state_; }
    // At its start.
    const NetworkState &network() const { return network_; }

    void start();
    void resume();
    void suspend();
    // Returns to the waiting state, keeping any partial download.
    void interrupt();
    QByteArray cancel(bool withResumeData);
    // Delivers the outcome, unless that is already in progress.
    void notify();
    void removeFile();
    void deliveryFailed() { isNotifying_ = false; }

private:
    void received(const URLResponse &response) override;
    void received(const QByteArray &data) override;
    void sent(qint64 bytes, qint64 expected) override;
    void redirected(const URLResponse &response, const URLRequest &proposed, Proceed proceed) override;
    void ended(const Error &error) override;

    void stop(void (Job::*next)());
    void startOver();
    void giveUp();
    void finish(const Error &error);

    struct EndLater
    {
        void operator()(Transfer *transfer) const;
    };

    SessionLoader &loader_;
    const std::shared_ptr<URLSessionTask> task_;
    State state_ = State::Suspended;
    NetworkState network_;
    std::unique_ptr<Transfer, EndLater> transfer_;
    std::optional<DownloadedFile> file_;
    bool isStopping_ = false;
    URLSessionTask::Outcome outcome_;
    bool isNotifying_ = false;
};
