/*
 * Keeps operations in the order they were added and starts the ready ones, within the concurrency
 * limit, on a background queue. Events that could let another operation start, such as a finished
 * dependency, a removed entry or a new limit, lead to the same scan of the entries. Callbacks hold
 * the queue weakly, so operations don't keep it alive.
 */
#include "FoundationExtensions/RZOperationQueue.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <algorithm>

void RZOperationQueue::setDelegate(Weak<RZOperationQueueDelegate> delegate)
{
    std::lock_guard guard(mutex_);
    delegate_ = std::move(delegate);
}

std::shared_ptr<RZOperationQueueDelegate> RZOperationQueue::delegate() const
{
    std::lock_guard guard(mutex_);
    return delegate_.lock();
}

void RZOperationQueue::setMaxConcurrentOperationCount(int count)
{
    {
        std::lock_guard guard(mutex_);
        maximum_ = count;
    }
    // Called after the lock is released, because the scan takes the same mutex. A lower limit
    // leaves running operations alone.
    startReadyOperations();
}

void RZOperationQueue::setSuspended(bool isSuspended)
{
    {
        std::lock_guard guard(mutex_);
        isSuspended_ = isSuspended;
    }
    startReadyOperations();
}

void RZOperationQueue::addOperation(const std::shared_ptr<RZOperation> &operation)
{
    // An operation can be queued once; a second attempt ends here.
    if (!operation->willEnqueue())
        return;
    const Weak<RZOperationQueue> weak(this);
    // The operation isn't in entries_ yet, so this queue can't start it while its observers
    // change.
    operation->addObserver({
        .didStart = {},
        .didProduce =
            [weak](RZOperation &, const std::shared_ptr<RZOperation> &produced) {
                if (const auto self = weak.lock())
                    self->addOperation(produced);
            },
        .didFinish =
            [weak](RZOperation &finished, const RZErrors &errors) {
                const auto self = weak.lock();
                if (const auto delegate = self ? self->delegate() : nullptr)
                    delegate->operationQueueOperationDidFinish(*self, finished, errors);
            },
    });
    if (const auto delegate = this->delegate())
        delegate->operationQueueWillAddOperation(*this, *operation);
    {
        std::lock_guard guard(mutex_);
        entries_.push_back({operation});
    }
    for (const auto &dependency : operation->dependencies()) {
        dependency->whenFinished([weak] {
            if (const auto self = weak.lock())
                self->startReadyOperations();
        });
    }
    // The entry must exist by now: an operation that was already cancelled calls back at once, and
    // remove() expects to find it.
    operation->whenFinished([weak, finished = operation.get()] {
        if (const auto self = weak.lock())
            self->remove(finished);
    });
    startReadyOperations();
}

void RZOperationQueue::addOperations(const RZOperations &operations, bool waitUntilFinished)
{
    for (const auto &operation : operations)
        addOperation(operation);
    if (waitUntilFinished)
        std::ranges::for_each(operations, &RZOperation::waitUntilFinished);
}

void RZOperationQueue::cancelOperations(const std::function<bool(RZOperation &)> &test)
{
    std::vector<Entry> entries;
    {
        std::lock_guard guard(mutex_);
        // Works on a copy because cancel() leads to remove(), which locks the mutex and erases
        // entries.
        entries = entries_;
    }
    for (const Entry &entry : entries) {
        if (test(*entry.operation))
            entry.operation->cancel();
    }
}

void RZOperationQueue::cancelAllOperations()
{
    cancelOperations([](RZOperation &) { return true; });
}

void RZOperationQueue::remove(const RZOperation *operation)
{
    {
        std::lock_guard guard(mutex_);
        const auto entry =
            std::ranges::find_if(entries_, [&](const Entry &entry) { return entry.operation.get() == operation; });
        // Subtracts 1 for a started operation and 0 for one cancelled while waiting.
        started_ -= entry->isStarted;
        entries_.erase(entry);
    }
    startReadyOperations();
}

void RZOperationQueue::startReadyOperations()
{
    std::lock_guard guard(mutex_);
    if (isSuspended_)
        return;
    // With a limit of 2 and A blocked by a dependency, B and C start, and A waits for a later
    // scan.
    for (Entry &entry : entries_) {
        if (started_ >= maximum_)
            return;
        if (entry.isStarted || !entry.operation->isReady())
            continue;
        // Marked under the lock so that another scan can't start it again.
        entry.isStarted = true;
        ++started_;
        DispatchQueue::background().async([operation = entry.operation] { operation->start(); });
    }
}
