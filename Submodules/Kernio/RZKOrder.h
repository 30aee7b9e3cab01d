#pragma once

#include "Kernio/RZKParcel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <mutex>

// A running request. Completes once, unless cancelled first.
class RZKOrder : public CancellableRequest, public std::enable_shared_from_this<RZKOrder>
{
public:
    // Parses the response off the main thread and returns the callback to run on the order's queue.
    using ResponseParser = std::function<std::function<void()>(const RZKParcel &, const Error &)>;

    RZKOrder(DispatchQueue queue, ResponseParser parser) : queue_(std::move(queue)), parser_(std::move(parser)) {}

    void cancel() override;
    bool inProgress() const override;

    // Used by RZKPostOffice.
    void setTransfer(std::shared_ptr<Cancellable> transfer);
    void deliver(const RZKParcel &parcel, const Error &error);

private:
    bool finish();

    const DispatchQueue queue_;
    mutable std::mutex mutex_;
    ResponseParser parser_;
    std::shared_ptr<Cancellable> transfer_;
    bool isFinished_ = false;
};
