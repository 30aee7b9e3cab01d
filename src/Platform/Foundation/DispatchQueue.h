#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QtGlobal>

#include <memory>

// A named serial queue. Copies refer to the same queue.
class DispatchQueue
{
public:
    explicit DispatchQueue(const char *name);

    // The application's event loop, which owns screens and models.
    static DispatchQueue main();
    // A shared concurrent queue. Only barriers run exclusively.
    static DispatchQueue background();

    void async(std::function<void()> work) const;
    // Runs after all earlier tasks have finished and before any later one starts.
    void barrier(std::function<void()> work) const;
    // Blocks until the task has run. If called from the queue itself, returns false without running the task.
    [[nodiscard]] bool sync(const std::function<void()> &work) const;
    // Destroying the subscription before the delay has passed cancels the task.
    Subscription after(double seconds, std::function<void()> work) const;

    bool isCurrent() const;
    const char *name() const;

    friend bool operator==(const DispatchQueue &, const DispatchQueue &) = default;

private:
    friend class Singletons;
    static void waitForBackgroundWork();
    // Returns whether there was any.
    static bool discardMainQueueWork();

    class Queue;
    explicit DispatchQueue(std::shared_ptr<Queue> queue) : queue_(std::move(queue)) {}

    std::shared_ptr<Queue> queue_;
};

// For functions of classes that belong to the main thread. Checks nothing in release builds.
inline void assertMainThread()
{
    Q_ASSERT_X(DispatchQueue::main().isCurrent(), "assertMainThread", "called from a background queue");
}
