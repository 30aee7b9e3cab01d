#pragma once

#include "FoundationExtensions/RZOperation.h"

// An operation that runs a function. Not used yet.
class RZBlockOperation : public RZOperation
{
public:
    using Finish = std::function<void(RZErrors errors)>;

    // The block must call `finish` when done, on any thread.
    explicit RZBlockOperation(std::function<void(Finish finish)> block) : block_(std::move(block)) {}
    // The operation finishes when the work returns.
    static std::shared_ptr<RZBlockOperation> blockOperationWithBlock(std::function<void(RZBlockOperation &)> block,
                                                                     bool executeOnMainQueue = false);

protected:
    void execute() override;

private:
    std::function<void(Finish)> block_;
};
