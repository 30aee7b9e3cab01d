#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"

#include <condition_variable>
#include <vector>

class RZOperation;

using RZErrors = std::vector<Error>;
using RZOperations = std::vector<std::shared_ptr<RZOperation>>;

// Hears of an operation, on the thread that runs it. Handlers may be left out.
struct RZBlockOperationObserver
{
    std::function<void(RZOperation &operation)> didStart;
    std::function<void(RZOperation &operation, std::shared_ptr<RZOperation> produced)> didProduce;
    std::function<void(RZOperation &operation, const RZErrors &errors)> didFinish; // not when it was cancelled
};

// A piece of work for an RZOperationQueue, which starts it once what it depends on has finished. It is made shared.
// From any thread.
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

    // Both only before it starts.
    void addDependency(std::shared_ptr<RZOperation> operation);
    void addObserver(RZBlockOperationObserver observer);

    // What has not begun never runs, and nobody hears that it finished. What is executing goes on until it asks
    // isCancelled(). Without a queue there is nothing to cancel.
    virtual void cancel();
    void waitUntilFinished();

protected:
    // The work, which ends, now or later, with finish().
    virtual void execute() { finish(); }
    void finish(RZErrors errors = {});
    // Hands further work to the same queue.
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
