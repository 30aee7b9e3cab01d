#include "Platform/Foundation/Singletons.h"

#include <vector>

namespace {

struct SingletonRegistry
{
    using Destroy = void (*)();

    static SingletonRegistry &of(Singletons::Lifetime lifetime)
    {
        static auto *registries = new SingletonRegistry[2];
        return registries[int(lifetime)];
    }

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
    // One at a time, because a destructor may use another singleton and so create it again.
    while (const auto destroy = SingletonRegistry::of(lifetime).takeNewest())
        destroy();
}
