/*
 * Passes the caller's commands to the session's loader and brings events back on the right queue.
 * resume(), suspend() and cancel() first record the change in the task, then tell the loader.
 * Events return through notify(), redirect() and complete(), which use the completion's queue if
 * there is one and the session's otherwise. The mutex is never held during a callback, so
 * callbacks may use the task freely.
 */
#include "Platform/URLLoading/URLSessionTask.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/URLLoading/LoadingThread.h"
#include "Platform/URLLoading/SessionLoader.h"
#include "Platform/URLLoading/URLError.h"

URLSessionTask::URLSessionTask(std::shared_ptr<SessionLoader> loader, qint64 identifier, Kind kind, URLRequest request)
    : loader_(std::move(loader)), identifier_(identifier), kind_(kind), request_(std::move(request))
{
}

URLResponse URLSessionTask::response() const
{
    std::lock_guard guard(mutex_);
    return response_;
}

URLSessionTask::State URLSessionTask::state() const
{
    std::lock_guard guard(mutex_);
    return state_;
}

QString URLSessionTask::description() const
{
    std::lock_guard guard(mutex_);
    return description_;
}

void URLSessionTask::setDescription(const QString &description)
{
    std::lock_guard guard(mutex_);
    description_ = description;
}

void URLSessionTask::setDelegate(std::shared_ptr<URLSessionDelegate> delegate)
{
    std::lock_guard guard(mutex_);
    // After the swap the parameter holds the old delegate, which is released only once the mutex
    // is unlocked. Its destructor may therefore call into the task.
    delegate_.swap(delegate);
}

void URLSessionTask::resume()
{
    setState(State::Running);
    loader_->resume(self());
}

void URLSessionTask::resume(DispatchQueue queue, Completion completion)
{
    // Both must be set before the task starts, since the presence of the queue decides how events
    // are routed.
    completionQueue_ = std::move(queue);
    completion_ = std::move(completion);
    resume();
}

void URLSessionTask::suspend()
{
    setState(State::Suspended);
    loader_->suspend(self());
}

void URLSessionTask::cancel()
{
    // Set before the loader is told, so that events already waiting on the queue are dropped.
    isCancelled_ = true;
    loader_->cancel(self(), {});
}

void URLSessionTask::cancel(std::function<void(const QByteArray &resumeData)> completion)
{
    isCancelled_ = true;
    loader_->cancel(self(), [queue = queue(), completion = std::move(completion)](const QByteArray &resumeData) {
        queue.async([completion, resumeData] { completion(resumeData); });
    });
}

void URLSessionTask::setState(State state)
{
    std::lock_guard guard(mutex_);
    // Completed is final: a late resume() or suspend() doesn't bring the task back.
    if (state_ != State::Completed)
        state_ = state;
}

std::shared_ptr<URLSessionTask> URLSessionTask::self()
{
    return sharedPointerTo(*this);
}

std::shared_ptr<URLSessionDelegate> URLSessionTask::delegate() const
{
    {
        std::lock_guard guard(mutex_);
        if (delegate_)
            return delegate_;
    }
    return loader_->delegate();
}

DispatchQueue URLSessionTask::queue() const
{
    return completionQueue_ ? *completionQueue_ : loader_->queue();
}

void URLSessionTask::notify(std::function<void(URLSessionDelegate &)> event)
{
    // A task with a completion gets its whole result from complete(), so there is no one to tell
    // about progress.
    if (completionQueue_)
        return;
    queue().async([task = self(), event = std::move(event)] {
        // Checked when the event runs, not when it is queued, so a cancellation in between still
        // suppresses it.
        const auto delegate = task->isCancelled_ ? nullptr : task->delegate();
        if (delegate)
            event(*delegate);
    });
}

void URLSessionTask::redirect(const URLResponse &response, const URLRequest &proposed,
                              std::function<void(std::optional<URLRequest>)> proceed)
{
    if (completionQueue_)
        return proceed(proposed);
    queue().async([task = self(), response, proposed, proceed = std::move(proceed)] {
        const auto delegate = task->isCancelled_ ? nullptr : task->delegate();
        // Without a delegate to ask, the proposed request is used, so that proceed is called in
        // every case. The answer goes back to the loading thread.
        const auto next = delegate ? delegate->taskWillRedirect(*task, response, proposed) : proposed;
        LoadingThread::run([proceed, next] { proceed(next); });
    });
}

void URLSessionTask::complete(const Outcome &outcome, bool isFirstCallback,
                              std::function<void(bool wasDelivered)> onNotified)
{
    queue().async([task = self(), outcome, isFirstCallback, onNotified = std::move(onNotified)] {
        const auto delegate = task->delegate();
        // The completion is moved out under the lock, so it can run only once. The lock must be
        // released before setState(), which takes the same mutex; delegate() is called earlier for
        // that reason.
        std::unique_lock lock(task->mutex_);
        const auto completion = std::exchange(task->completion_, nullptr);
        lock.unlock();
        task->setState(State::Completed);
        // Read once, so that a cancel() during the callbacks can't change the course halfway.
        const bool isCancelled = task->isCancelled_;
        if (completion) {
            if (!isCancelled)
                completion(outcome);
        } else if (delegate) {
            // The delegate hasn't seen the response yet, so it gets the response and the body now,
            // ahead of the end.
            if (isFirstCallback && !isCancelled) {
                if (outcome.response.status > 0)
                    delegate->taskDidReceiveResponse(*task, outcome.response);
                if (!outcome.body.isEmpty())
                    delegate->taskDidReceiveData(*task, outcome.body);
            }
            if (!outcome.file.isEmpty() && !isCancelled)
                delegate->taskDidFinishDownloading(*task, outcome.file);
            // A cancelled task reports Cancelled even if the transfer had finished with another
            // outcome.
            delegate->taskDidComplete(
                *task, isCancelled ? URLError::make(URLError::Cancelled, task->request_.url) : outcome.error);
        }
        task->setDelegate(nullptr);
        // A completion skipped because of a cancellation still counts as delivered. The result is
        // false only if there was neither a completion nor a delegate.
        onNotified(completion || delegate);
    });
}
