#pragma once

#include "FoundationExtensions/RZOperationQueue.h"

// Runs several operations concurrently or serially. Finishes after all of them, with their errors in list order.
// Not used yet.
class RZGroupOperation : public RZOperation
{
public:
    RZGroupOperation(RZOperations operations, bool serial);

    // Also cancels the child operations.
    void cancel() override;

protected:
    void execute() override;

private:
    const RZOperations operations_;
    const std::shared_ptr<RZOperationQueue> queue_ = std::make_shared<RZOperationQueue>();
};
