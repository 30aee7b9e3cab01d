#pragma once

#include <functional>
#include <memory>

class ResvanaDetailBase;

// An entry in the chain of fields that the keyboard's previous and next buttons move through.
struct RZResvanaProcessResponder
{
    std::function<void()> handler; // scrolls to the field and starts editing it
    std::shared_ptr<ResvanaDetailBase> detail;

    // False without a handler.
    bool becomeResponder() const
    {
        if (!handler)
            return false;
        // Editing the field replaces its section's current responder, which may be this one.
        const auto focus = handler;
        focus();
        return true;
    }
};
