/*
 * Runs the registered destroy callbacks as a stack, last in, first out.
 */
#include "Platform/Foundation/SessionSingletons.h"

#include <vector>

static std::vector<std::function<void()>> &registered()
{
    return singleton<std::vector<std::function<void()>>>();
}

void SessionSingletons::add(std::function<void()> destroy)
{
    registered().push_back(std::move(destroy));
}

void SessionSingletons::reset()
{
    while (!registered().empty()) {
        // Removed before the call, because a destructor may add another entry.
        const auto destroy = std::move(registered().back());
        registered().pop_back();
        destroy();
    }
}
