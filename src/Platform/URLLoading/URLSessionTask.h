#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/URLLoading/URLSessionDelegate.h"

#include <mutex>

class SessionLoader;

// One request of a session and what comes of it. It begins when it is first resumed, and goes on whether or not
// somebody holds it. May be used from any thread.
class URLSessionTask : public Object, public CancellableRequest
{
public:
    enum class Kind { Data, Upload, Download };
    enum class State { Suspended, Running, Completed };

    // What it came to: a body, or the file of a download.
    struct Outcome
    {
        URLResponse response = {};
        QByteArray body = {};
        QString file = {};
        Error error = {};
    };
    using Completion = std::function<void(const Outcome &)>;

    // Never the same twice in one session, a background session's earlier runs included.
    qint64 identifier() const { return identifier_; }
    Kind kind() const { return kind_; }
    const URLRequest &originalRequest() const { return request_; }
    URLResponse response() const;
    State state() const;
    bool inProgress() const override { return !isCancelled_ && state() != State::Completed; }

    // The caller's own note; a background session keeps it.
    QString description() const;
    void setDescription(const QString &description);
    // Tasks that wait for a free connection start in the order of their priorities; 0.5 is the usual one.
    double priority() const { return priority_; }
    void setPriority(double priority) { priority_ = priority; }
    // Hears of this task in place of the session's delegate, and is held until the task has completed.
    void setDelegate(std::shared_ptr<URLSessionDelegate> delegate);

    void resume();
    // Starts it and hands over what it came to, once, on the queue, in place of telling a delegate. The file of a
    // download is gone when the completion has returned.
    void resume(DispatchQueue queue, Completion completion);
    // A suspended download lets its connection go, and later continues where the server allows it.
    void suspend();
    // A completion never runs after this; a delegate hears that the task was cancelled.
    void cancel() override;
    // Cancels a download and hands over what URLSession::downloadTask() needs to continue it later: nothing if it can't
    // be. Runs on the task's queue.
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

    // Called by the job as things happen.
    void notify(std::function<void(URLSessionDelegate &)> event);
    void redirect(const URLResponse &response, const URLRequest &proposed,
                  std::function<void(std::optional<URLRequest>)> goOn);
    // Says afterwards whether anybody heard it.
    void complete(const Outcome &outcome, bool isFirstCallback, std::function<void(bool wasDelivered)> onNotified);

    const std::shared_ptr<SessionLoader> loader_;
    const qint64 identifier_;
    const Kind kind_;
    const URLRequest request_;
    QString uploadFile_;
    QVariantMap earlierFile_; // what a download continues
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
