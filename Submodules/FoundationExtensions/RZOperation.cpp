/*
 * Drives an operation through its states, from being queued to finished or cancelled. The state is
 * atomic and changes only through one checked transition, so of two racing calls for the same step
 * one succeeds and the other does nothing. Reaching a terminal state wakes waiting threads and
 * runs the callbacks through which a queue starts dependents.
 */
#include "FoundationExtensions/RZOperation.h"

#include <algorithm>

static bool isAllowed(RZOperation::State from, RZOperation::State to)
{
    using State = RZOperation::State;
    if (from == State::Finished || from == State::Cancelled)
        return false;
    // One step forward at a time: Ready may go to Executing but not to Finishing. Cancelling can
    // skip steps.
    return int(to) == int(from) + 1 || (to == State::Cancelled && from != State::Initialized);
}

bool RZOperation::moveTo(State state)
{
    State present = state_;
    while (isAllowed(present, state)) {
        // A failed exchange loads the current state into present, so the loop checks the
        // transition again.
        if (state_.compare_exchange_weak(present, state))
            return true;
    }
    return false;
}

bool RZOperation::isReady() const
{
    std::lock_guard guard(mutex_);
    // Cancelled dependencies count as finished.
    return state_ == State::Ready && std::ranges::all_of(dependencies_, &RZOperation::isFinished);
}

RZErrors RZOperation::errors() const
{
    std::lock_guard guard(mutex_);
    return errors_;
}

void RZOperation::addDependency(std::shared_ptr<RZOperation> operation)
{
    std::lock_guard guard(mutex_);
    dependencies_.push_back(std::move(operation));
}

RZOperations RZOperation::dependencies() const
{
    std::lock_guard guard(mutex_);
    return dependencies_;
}

void RZOperation::addObserver(RZBlockOperationObserver observer)
{
    if (state_ <= State::Ready)
        observers_.push_back(std::move(observer));
}

bool RZOperation::willEnqueue()
{
    return moveTo(State::Pending) && moveTo(State::EvaluatingConditions) && moveTo(State::Ready);
}

void RZOperation::start()
{
    if (!moveTo(State::Executing))
        return;
    for (const auto &observer : observers_) {
        if (observer.didStart)
            observer.didStart(*this);
    }
    execute();
}

void RZOperation::finish(RZErrors errors)
{
    // A second call, or one after cancellation, stops here.
    if (!moveTo(State::Finishing))
        return;
    {
        std::lock_guard guard(mutex_);
        errors_ = errors;
    }
    for (const auto &observer : observers_) {
        if (observer.didFinish)
            observer.didFinish(*this, errors);
    }
    if (moveTo(State::Finished))
        notifyDependents();
}

void RZOperation::produceOperation(std::shared_ptr<RZOperation> operation)
{
    for (const auto &observer : observers_) {
        if (observer.didProduce)
            observer.didProduce(*this, operation);
    }
}

void RZOperation::cancel()
{
    if (moveTo(State::Cancelled))
        notifyDependents();
}

void RZOperation::notifyDependents()
{
    std::vector<std::function<void()>> waiting;
    {
        std::lock_guard guard(mutex_);
        waiting.swap(waiting_);
        dependencies_.clear();
        finished_.notify_all();
    }
    // Called without the lock, since a callback can lead a queue to isReady(), which takes the
    // same mutex.
    for (const auto &callback : waiting)
        callback();
}

void RZOperation::whenFinished(std::function<void()> callback)
{
    {
        std::lock_guard guard(mutex_);
        // Checked under the mutex that notifyDependents() takes after the state change, so a
        // callback is either stored in time or run at once.
        if (!isFinished()) {
            waiting_.push_back(std::move(callback));
            return;
        }
    }
    callback();
}

void RZOperation::waitUntilFinished()
{
    std::unique_lock lock(mutex_);
    finished_.wait(lock, [this] { return isFinished(); });
}
