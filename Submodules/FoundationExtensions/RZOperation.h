#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"

#include <condition_variable>
#include <vector>

class RZOperation;

using RZErrors = std::vector<Error>;
using RZOperations = std::vector<std::shared_ptr<RZOperation>>;

// Observes an operation, on the thread that runs it. Handlers are optional.
struct RZBlockOperationObserver
{
    std::function<void(RZOperation &operation)> didStart;
    std::function<void(RZOperation &operation, std::shared_ptr<RZOperation> produced)> didProduce;
    std::function<void(RZOperation &operation, const RZErrors &errors)> didFinish; // not called if cancelled
};

// A unit of work that an RZOperationQueue starts once its dependencies have finished. Must be owned by a shared_ptr.
// Thread-safe.
class RZOperation : public Object
{
public:
    enum class State { Initialized, Pending, EvaluatingConditions, Ready, Executing, Finishing, Finished, Cancelled };

    State state() const { return state_; }
    bool isReady() const;
    bool isExecuting() const { return state_ == State::Executing; }
    bool isFinished() const { return state_ >= State::Finished; }
    bool isCancelled() const { return state_ == State::Cancelled; }
    RZErrors errors() const;

    // Call both only before the operation starts.
    void addDependency(std::shared_ptr<RZOperation> operation);
    void addObserver(RZBlockOperationObserver observer);

    // A pending operation never runs, and observers get no finish callback. A running one continues until it checks
    // isCancelled(). No effect before the operation is queued.
    virtual void cancel();
    void waitUntilFinished();

protected:
    // Must call finish(), synchronously or later.
    virtual void execute() { finish(); }
    void finish(RZErrors errors = {});
    // Adds another operation to the same queue.
    void produceOperation(std::shared_ptr<RZOperation> operation);

private:
    friend class RZOperationQueue;

    RZOperations dependencies() const;
    bool willEnqueue();
    void start();
    void whenFinished(std::function<void()> callback);
    bool moveTo(State state);
    void notifyDependents();

    std::atomic<State> state_ = State::Initialized;
    std::vector<RZBlockOperationObserver> observers_;

    mutable std::mutex mutex_;
    RZOperations dependencies_;
    RZErrors errors_;
    std::condition_variable finished_;
    std::vector<std::function<void()>> waiting_;
};
