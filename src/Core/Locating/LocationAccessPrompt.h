#pragma once

#include "Platform/Foundation/PluggedIn.h"

#include <functional>

// The application's own offer of always-on location access, shown before the system's prompt. Main thread only.
class LocationAccessPrompt
{
public:
    virtual ~LocationAccessPrompt() = default;

    virtual void show(std::function<void(bool isAccepted)> /*completion*/) {}

    static void plugIn(std::shared_ptr<LocationAccessPrompt> prompt)
    {
        PluggedIn<LocationAccessPrompt>::set(std::move(prompt));
    }
    static LocationAccessPrompt &current() { return PluggedIn<LocationAccessPrompt>::get(); }
};
