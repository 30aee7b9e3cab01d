/*
 * Ties a method name to its order and forwards progress checks and cancelling to it. The order
 * must not be null; the call shares its ownership.
 */
#pragma once

#include "Kernio/RZKOrder.h"

// A call of the legacy client.
class RPCCall : public Cancellable
{
public:
    RPCCall(QString methodName, std::shared_ptr<RZKOrder> order)
        : methodName_(std::move(methodName)), order_(std::move(order))
    {
    }

    const QString &methodName() const { return methodName_; }
    bool inProgress() const { return order_->inProgress(); }
    void cancel() override { order_->cancel(); }

private:
    const QString methodName_;
    const std::shared_ptr<RZKOrder> order_;
};
