#pragma once

#include "Platform/Foundation/Subscription.h"

#include <memory>

// A named queue on which work runs one piece after the other. Copies stand for the same queue.
class DispatchQueue
{
public:
    explicit DispatchQueue(const char *name);

    // The event loop of the application: screens, models, the stay being reserved.
    static DispatchQueue main();
    // Shared by unrelated pieces of work, which run side by side; only a barrier runs alone.
    static DispatchQueue background();

    void async(std::function<void()> work) const;
    // Runs after all that was handed over before and ahead of all that comes later.
    void barrier(std::function<void()> work) const;
    // Waits until the work has run. A queue doesn't wait for itself: from within it this is refused, the work
    // doesn't run, and the answer is false.
    [[nodiscard]] bool sync(const std::function<void()> &work) const;
    // Ending the subscription before the time is up cancels the work.
    Subscription after(double seconds, std::function<void()> work) const;

    bool isCurrent() const;
    const char *name() const;

    friend bool operator==(const DispatchQueue &, const DispatchQueue &) = default;

private:
    friend class Singletons;
    static void waitForBackgroundWork();
    // Returns whether there was any.
    static bool discardMainQueueWork();

    class Lane;
    explicit DispatchQueue(std::shared_ptr<Lane> lane) : lane_(std::move(lane)) {}

    std::shared_ptr<Lane> lane_;
};
