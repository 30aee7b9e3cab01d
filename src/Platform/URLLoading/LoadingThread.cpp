/*
 * Passes work from other threads to one event loop. run() puts the work in a queue and posts an
 * event, and that event takes one item and executes it. The mutex guards the queue and the
 * shutdown flag.
 */
#include "Platform/URLLoading/LoadingThread.h"

#include <QCoreApplication>
#include <QThread>

#include <deque>
#include <mutex>

namespace {

class Loading
{
public:
    static Loading &shared()
    {
        // Not deleted, so it stays valid for calls during static destruction.
        static Loading *loading = new Loading;
        return *loading;
    }

    void run(std::function<void()> work)
    {
        std::lock_guard guard(mutex_);
        if (hasEnded_)
            return;
        // The work doesn't travel in the event, because the thread sanitizer can't see Qt's synchronization.
        waiting_.push_back(std::move(work));
        // Posted under the same lock as the push, so events and work items match one to one and in
        // order.
        QMetaObject::invokeMethod(context, [] { shared().takeNext()(); }, Qt::QueuedConnection);
    }

    QObject *const context;

private:
    Loading() : context(new QObject)
    {
        thread_.setObjectName(QStringLiteral("loading"));
        context->moveToThread(&thread_);
        thread_.start();
        qAddPostRoutine([] { shared().end(); });
    }

    // Close connections now: the TLS library is no longer usable during static destruction.
    void end()
    {
        {
            std::lock_guard guard(mutex_);
            // Set before the context is deleted, so that run() posts nothing to it afterwards.
            hasEnded_ = true;
        }
        context->deleteLater();
        thread_.quit();
        thread_.wait();
    }

    std::function<void()> takeNext()
    {
        // The lock is released before the work runs, because the work may call run() itself.
        std::lock_guard guard(mutex_);
        auto next = std::move(waiting_.front());
        waiting_.pop_front();
        return next;
    }

    QThread thread_;
    std::mutex mutex_;
    std::deque<std::function<void()>> waiting_;
    bool hasEnded_ = false;
};

} // namespace

void LoadingThread::run(std::function<void()> work)
{
    Loading::shared().run(std::move(work));
}

QObject *LoadingThread::context()
{
    return Loading::shared().context;
}
