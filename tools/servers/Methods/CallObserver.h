#pragma once

#include <functional>

class ServerCall;

// Receives each call of a method, for tests that check what the application sends: world.state<CallObserver>().
struct CallObserver
{
    std::function<void(const ServerCall &call)> receive = [](const ServerCall &) {};
};
