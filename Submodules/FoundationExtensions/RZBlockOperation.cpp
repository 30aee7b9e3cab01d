#include "FoundationExtensions/RZBlockOperation.h"

#include "Platform/Foundation/DispatchQueue.h"

std::shared_ptr<RZBlockOperation>
RZBlockOperation::blockOperationWithBlock(std::function<void(RZBlockOperation &)> block, bool executeOnMainQueue)
{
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
    const auto self = std::static_pointer_cast<RZBlockOperation>(shared_from_this());
    block_([self](RZErrors errors) { self->finish(std::move(errors)); });
}
