/*
 * Adapts functions to operations, ending each through a callback that owns the operation while it
 * runs.
 */
#include "FoundationExtensions/RZBlockOperation.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/SharedPointerTo.h"

std::shared_ptr<RZBlockOperation>
RZBlockOperation::blockOperationWithBlock(std::function<void(RZBlockOperation &)> block, bool executeOnMainQueue)
{
    // The block is set afterwards because it needs the operation's address. It holds a raw
    // pointer, as a shared one inside block_ would make the operation own itself.
    auto operation = std::make_shared<RZBlockOperation>(nullptr);
    // `finish` keeps the operation alive.
    operation->block_ = [=, running = operation.get()](const Finish &finish) {
        const auto run = [=] {
            block(*running);
            finish({});
        };
        if (executeOnMainQueue)
            DispatchQueue::main().async(run);
        else
            run();
    };
    return operation;
}

void RZBlockOperation::execute()
{
    const auto self = sharedPointerTo(*this);
    block_([self](RZErrors errors) { self->finish(std::move(errors)); });
}
