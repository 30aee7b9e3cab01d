#pragma once

#include "Platform/Foundation/Singletons.h"

#include <functional>
#include <memory>

// Singletons that belong to the signed-in user.
class SessionSingletons
{
public:
    // Destroys them, newest first. AccountSession calls this before its onEnd() hooks.
    static void reset();

    static void add(std::function<void()> destroy);
};

// Like singleton(), but for the signed-in user. For data that nothing else holds or observes: a reference is invalid
// after the session. A store that is observed clears itself instead. Main thread only.
template <class Make>
auto &sessionSingleton(Make make)
{
    using T = std::invoke_result_t<Make>;
    auto &instance = singleton([] { return std::unique_ptr<T>(); });
    if (!instance) {
        instance = std::make_unique<T>(make());
        SessionSingletons::add([&instance] { instance.reset(); });
    }
    return *instance;
}

template <class T>
T &sessionSingleton()
{
    return sessionSingleton([] { return T(); });
}
