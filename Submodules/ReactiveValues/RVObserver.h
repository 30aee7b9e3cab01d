#pragma once

#include <memory>

class RVNode;

// Observes input nodes. A dirty input always becomes clean again or is removed.
class RVObserver : public std::enable_shared_from_this<RVObserver>
{
public:
    virtual ~RVObserver() = default;

    virtual void willBecomeDirty(RVNode &input) = 0;
    virtual void didBecomeClean(RVNode &input) = 0;
    // The input has a new value. Called during evaluation, so implementations should only set a flag.
    virtual void didChange(RVNode &input) = 0;
};
