/*
 * The first cancel() to get the lock takes the function out, so later or concurrent calls find
 * nothing to run.
 */
#pragma once

#include "Platform/Foundation/Cancellable.h"

#include <functional>
#include <memory>
#include <mutex>

// A Cancellable that runs a function once when cancelled. Not used yet.
class CancelBlock : public Cancellable
{
public:
    static std::shared_ptr<Cancellable> onCancel(std::function<void()> block)
    {
        return std::make_shared<CancelBlock>(std::move(block));
    }
    explicit CancelBlock(std::function<void()> block) : block_(std::move(block)) {}

    void cancel() override
    {
        std::unique_lock lock(mutex_);
        const auto block = std::exchange(block_, nullptr);
        // Unlocked before the call, so that the block may itself call cancel() without a deadlock.
        lock.unlock();
        if (block)
            block();
    }

private:
    std::mutex mutex_;
    std::function<void()> block_;
};
