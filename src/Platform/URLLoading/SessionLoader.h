#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/URLLoading/NetworkState.h"
#include "Platform/URLLoading/URLSessionConfiguration.h"
#include "Platform/URLLoading/URLSessionDelegate.h"

#include <map>
#include <set>

class Job;
class QNetworkAccessManager;

// Schedules a session's tasks, and persists those of a background session.
class SessionLoader : public std::enable_shared_from_this<SessionLoader>
{
public:
    // There is at most one loader per background session identifier.
    static std::shared_ptr<SessionLoader> make(const URLSessionConfiguration &configuration);

    // The background sessions with unfinished tasks or undelivered results.
    static QStringList backgroundIdentifiers();

    // Whether a transfer is running or its outcome isn't delivered yet. For tests that wait for responses.
    static bool isAnyLoading();

    // Thread-safe.
    void setListener(Weak<URLSessionDelegate> delegate, DispatchQueue queue);
    std::shared_ptr<URLSessionDelegate> delegate() const;
    DispatchQueue queue() const;
    qint64 newIdentifier();
    void resume(const std::shared_ptr<URLSessionTask> &task);
    void suspend(const std::shared_ptr<URLSessionTask> &task);
    void cancel(const std::shared_ptr<URLSessionTask> &task, std::function<void(const QByteArray &)> resumeData);

    // For its jobs, on the loading thread.
    const URLSessionConfiguration &configuration() const { return configuration_; }
    bool isBackground() const { return !configuration_.backgroundIdentifier.isEmpty(); }
    std::shared_ptr<QNetworkAccessManager> manager();
    // Whether the network allows the request. A background session waits until it does.
    bool mayLoad(const URLRequest &request) const;
    void jobChanged();
    void didNotify(qint64 identifier, bool wasDelivered);

private:
    class Running;

    bool isLoading() const;
    explicit SessionLoader(URLSessionConfiguration configuration);
    void change(const std::shared_ptr<URLSessionTask> &task, std::function<void(Job &)> change);
    Job *nextJob() const;
    void networkChanged();
    void restore();
    void save() const;

    const URLSessionConfiguration configuration_;
    mutable std::mutex mutex_;
    Weak<URLSessionDelegate> delegate_;
    DispatchQueue queue_ = DispatchQueue::main();
    std::atomic<qint64> lastIdentifier_ = 0;

    // On the loading thread.
    std::shared_ptr<QNetworkAccessManager> manager_;
    NetworkState network_; // for which the manager was made
    std::map<qint64, std::unique_ptr<Job>> jobs_;
    std::shared_ptr<SessionLoader> busy_; // keeps this alive while there are jobs
    std::set<qint64> restored_;           // tasks from an earlier run whose results haven't been delivered
    Subscription networkChanged_;
};
