/*
 * Keeps one mutex-guarded stack of destroy functions for each lifetime. Singletons::get() pushes
 * an entry when it creates an instance. reset() pops them one at a time and, after each, stops
 * background work and empties the queues again until a round finds nothing.
 */
#include "Platform/Foundation/Singletons.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <vector>

namespace {

struct SingletonRegistry
{
    using Destroy = void (*)();

    static SingletonRegistry &of(Singletons::Lifetime lifetime)
    {
        // Never freed, so it stays usable during static destruction at exit.
        static auto *registries = new SingletonRegistry[int(Singletons::Lifetime::Device) + 1];
        return registries[int(lifetime)];
    }

    // Returns the function instead of calling it, so the lock is released first: a destructor that
    // creates a singleton gets to add(), which locks the same mutex.
    Destroy takeNewest()
    {
        std::lock_guard guard(mutex);
        if (entries.empty())
            return nullptr;
        const Destroy newest = entries.back();
        entries.pop_back();
        return newest;
    }

    std::mutex mutex;
    std::vector<Destroy> entries;
};

} // namespace

void Singletons::add(Lifetime lifetime, void (*destroy)())
{
    SingletonRegistry &registry = SingletonRegistry::of(lifetime);
    std::lock_guard guard(registry.mutex);
    registry.entries.push_back(destroy);
}

void Singletons::reset(Lifetime lifetime)
{
    const auto stopPendingWork = [] {
        // Queued work may start a transfer, and the destructor of a discarded callback may queue more work.
        for (bool foundWork = true; foundWork;) {
            DispatchQueue::waitForBackgroundWork();
            foundWork = false;
            while (const auto stop = SingletonRegistry::of(Lifetime::Activity).takeNewest()) {
                stop();
                foundWork = true;
            }
            // Unlike ||, this makes the call even if work has already been found.
            foundWork |= DispatchQueue::discardMainQueueWork();
            foundWork |= Clock::cancelAll();
        }
    };

    stopPendingWork();
    if (lifetime == Lifetime::Activity)
        return;
    NotificationCenter::removeAllObservers();
    // One at a time, because a destructor may queue work, or use another singleton and so create it again.
    for (;;) {
        SingletonRegistry::Destroy destroy = nullptr;
        // Starts from Application each time, so one that a Device destructor has created again
        // goes before the next Device entry.
        for (int shorter = int(Lifetime::Application); shorter <= int(lifetime) && !destroy; ++shorter)
            destroy = SingletonRegistry::of(Lifetime(shorter)).takeNewest();
        if (!destroy)
            return;
        destroy();
        stopPendingWork();
    }
}
