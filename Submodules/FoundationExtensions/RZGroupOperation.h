#pragma once

#include "FoundationExtensions/RZOperationQueue.h"

// Several operations as one: side by side or, when serial, one after the other. It finishes after them, with all their
// errors in the order of the list.
class RZGroupOperation : public RZOperation
{
public:
    RZGroupOperation(RZOperations operations, bool serial);

    // Members too.
    void cancel() override;

protected:
    void execute() override;

private:
    const RZOperations operations_;
    const std::shared_ptr<RZOperationQueue> queue_ = std::make_shared<RZOperationQueue>();
};
