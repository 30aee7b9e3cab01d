#pragma once

#include "FoundationExtensions/RZOperation.h"
#include "Platform/Foundation/Weak.h"

#include <limits>

class RZOperationQueue;

// Called on the thread that adds, or that finishes, the operation.
class RZOperationQueueDelegate
{
public:
    virtual ~RZOperationQueueDelegate() = default;
    virtual void operationQueueWillAddOperation(RZOperationQueue &, RZOperation &) {}
    virtual void operationQueueOperationDidFinish(RZOperationQueue &, RZOperation &, const RZErrors &) {}
};

// Runs ready operations in the background in FIFO order. Must be owned by a shared_ptr; destroying it drops pending
// operations. Thread-safe.
class RZOperationQueue : public Object
{
public:
    void setDelegate(Weak<RZOperationQueueDelegate> delegate);
    void setMaxConcurrentOperationCount(int count);
    void setSuspended(bool isSuspended);

    void addOperation(const std::shared_ptr<RZOperation> &operation);
    void addOperations(const RZOperations &operations, bool waitUntilFinished);
    void cancelOperations(const std::function<bool(RZOperation &)> &test);
    void cancelAllOperations();

private:
    struct Entry
    {
        std::shared_ptr<RZOperation> operation;
        bool isStarted = false;
    };

    std::shared_ptr<RZOperationQueueDelegate> delegate() const;
    void remove(const RZOperation *operation);
    void startReadyOperations();

    mutable std::mutex mutex_;
    Weak<RZOperationQueueDelegate> delegate_;
    std::vector<Entry> entries_;
    int started_ = 0;
    int maximum_ = std::numeric_limits<int>::max();
    bool isSuspended_ = false;
};
