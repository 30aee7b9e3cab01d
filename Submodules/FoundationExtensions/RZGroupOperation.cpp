/*
 * Runs child operations on a private queue that stays suspended until the group itself executes.
 * An extra operation that depends on all children then gathers their errors and finishes the
 * group.
 */
#include "FoundationExtensions/RZGroupOperation.h"

#include "FoundationExtensions/RZBlockOperation.h"

RZGroupOperation::RZGroupOperation(RZOperations operations, bool serial) : operations_(std::move(operations))
{
    queue_->setSuspended(true);
    for (size_t index = 0; index < operations_.size(); ++index) {
        // Each child waits for the one before it, so a serial group runs in list order.
        if (serial && index > 0)
            operations_[index]->addDependency(operations_[index - 1]);
        queue_->addOperation(operations_[index]);
    }
}

void RZGroupOperation::execute()
{
    const Weak<RZGroupOperation> weak(this);
    // A cancelled child counts as finished, so the others' errors are still collected. The weak
    // pointer avoids a cycle through queue_.
    const auto closing = RZBlockOperation::blockOperationWithBlock([weak](RZOperation &) {
        const auto self = weak.lock();
        if (!self)
            return;
        RZErrors errors;
        for (const auto &operation : self->operations_)
            std::ranges::copy(operation->errors(), std::back_inserter(errors));
        self->finish(std::move(errors));
    });
    for (const auto &operation : operations_)
        closing->addDependency(operation);
    queue_->addOperation(closing);
    queue_->setSuspended(false);
}

void RZGroupOperation::cancel()
{
    queue_->cancelAllOperations();
    RZOperation::cancel();
}
