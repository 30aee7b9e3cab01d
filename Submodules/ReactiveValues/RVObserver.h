#pragma once

#include <memory>

class RVNode;

// Hears of the inputs that it observes. An input that became dirty always becomes clean again, or is let go of.
class RVObserver : public std::enable_shared_from_this<RVObserver>
{
public:
    virtual ~RVObserver() = default;

    virtual void willBecomeDirty(RVNode &input) = 0;
    virtual void didBecomeClean(RVNode &input) = 0;
    // The input has a new value. This is told in the middle of somebody's reading, so it is only to be remembered.
    virtual void didChange(RVNode &input) = 0;
};
