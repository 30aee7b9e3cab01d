#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/URLLoading/URLSessionDelegate.h"

#include <mutex>

class SessionLoader;

// One request of a session. It starts on the first resume() and keeps running even if the caller releases it.
// Thread-safe.
class URLSessionTask : public Object, public CancellableRequest
{
public:
    enum class Kind { Data, Upload, Download };
    enum class State { Suspended, Running, Completed };

    // The result: a body, or the file of a download.
    struct Outcome
    {
        URLResponse response = {};
        QByteArray body = {};
        QString file = {};
        Error error = {};
    };
    using Completion = std::function<void(const Outcome &)>;

    // Unique within the session, including earlier runs of a background session.
    qint64 identifier() const { return identifier_; }
    Kind kind() const { return kind_; }
    const URLRequest &originalRequest() const { return request_; }
    URLResponse response() const;
    State state() const;
    bool inProgress() const override { return !isCancelled_ && state() != State::Completed; }

    // Free text for the caller. A background session persists it.
    QString description() const;
    void setDescription(const QString &description);
    // Tasks waiting for a connection start in priority order. The default is 0.5.
    double priority() const { return priority_; }
    void setPriority(double priority) { priority_ = priority; }
    // Replaces the session's delegate for this task. Held strongly until the task completes.
    void setDelegate(std::shared_ptr<URLSessionDelegate> delegate);

    void resume();
    // Starts the task and calls the completion once, on the queue, instead of a delegate. A downloaded file is deleted
    // when the completion returns.
    void resume(DispatchQueue queue, Completion completion);
    // A suspended download closes its connection and later resumes if the server supports it.
    void suspend();
    // The completion never runs after this; a delegate receives a Cancelled error.
    void cancel() override;
    // Cancels a download and passes the resume data for URLSession::downloadTask() to the callback, on the task's
    // queue. The data is empty if the download can't be resumed.
    void cancel(std::function<void(const QByteArray &resumeData)> completion);

private:
    friend class Job;
    friend class SessionLoader;
    friend class URLSession;

    URLSessionTask(std::shared_ptr<SessionLoader> loader, qint64 identifier, Kind kind, URLRequest request);
    std::shared_ptr<URLSessionTask> self();
    std::shared_ptr<URLSessionDelegate> delegate() const;
    DispatchQueue queue() const;
    void setState(State state);

    // Called by the job.
    void notify(std::function<void(URLSessionDelegate &)> event);
    void redirect(const URLResponse &response, const URLRequest &proposed,
                  std::function<void(std::optional<URLRequest>)> proceed);
    // The callback reports whether the outcome was delivered.
    void complete(const Outcome &outcome, bool isFirstCallback, std::function<void(bool wasDelivered)> onNotified);

    const std::shared_ptr<SessionLoader> loader_;
    const qint64 identifier_;
    const Kind kind_;
    const URLRequest request_;
    QString uploadFile_;
    QVariantMap earlierFile_; // the partial file to resume
    Completion completion_;
    std::optional<DispatchQueue> completionQueue_;

    std::atomic<double> priority_ = 0.5;
    std::atomic<bool> isCancelled_ = false;
    mutable std::mutex mutex_;
    QString description_;
    URLResponse response_;
    State state_ = State::Suspended;
    std::shared_ptr<URLSessionDelegate> delegate_;
};
