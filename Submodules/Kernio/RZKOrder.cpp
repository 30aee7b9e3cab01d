/*
 * Lets a response and a cancellation race for one order. Whichever sets isFinished_ first wins,
 * and the mutex is released before foreign code is called, since that code may come back to the
 * order.
 */
#include "Kernio/RZKOrder.h"

void RZKOrder::cancel()
{
    std::unique_lock lock(mutex_);
    isFinished_ = true;
    const auto transfer = std::exchange(transfer_, nullptr);
    const auto parser = std::exchange(parser_, nullptr); // its captures may own this order
    lock.unlock();
    if (transfer)
        transfer->cancel();
}

bool RZKOrder::inProgress() const
{
    std::lock_guard guard(mutex_);
    return !isFinished_;
}

void RZKOrder::setTransfer(std::shared_ptr<Cancellable> transfer)
{
    std::unique_lock lock(mutex_);
    if (!isFinished_) {
        transfer_ = std::move(transfer);
        return;
    }
    // The order ended before its transfer was known, so the transfer is cancelled here instead of
    // in cancel().
    lock.unlock();
    transfer->cancel();
}

void RZKOrder::deliver(const RZKParcel &parcel, const Error &error)
{
    std::unique_lock lock(mutex_);
    ResponseParser parser = std::exchange(parser_, nullptr);
    lock.unlock();
    if (!parser)
        return;
    auto work = parser(parcel, error);
    // The queue also destroys the parser, which may own a screen.
    queue_.async([order = shared_from_this(), work = std::move(work), parser = std::move(parser)] {
        // A cancellation may arrive between parsing and this point; finish() then returns false
        // and the callback is dropped.
        if (order->finish())
            work();
    });
}

bool RZKOrder::finish()
{
    std::lock_guard guard(mutex_);
    transfer_ = nullptr;
    return !std::exchange(isFinished_, true);
}
