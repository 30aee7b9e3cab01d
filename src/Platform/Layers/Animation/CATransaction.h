#pragma once

#include "Platform/Layers/Animation/CAAnimation.h"

#include <optional>

// Groups layer changes, optionally animates them, and calls one completion. Scoped: a nested transaction replaces the
// outer one during its lifetime.
class CATransaction
{
public:
    CATransaction();
    ~CATransaction();
    CATransaction(const CATransaction &) = delete;

    static CATransaction *current();

    // The animation applied to layer changes. Without one, changes are immediate.
    struct Movement
    {
        double duration = 0.25;
        double delay = 0;
        CAMediaTimingFunction timingFunction = CAMediaTimingFunction::standard();
        std::optional<double> springDamping = {};
        double springVelocity = 0;
        double repeatCount = 1;
        bool autoreverses = false;
    };
    std::optional<Movement> movement;

    // Called once, after all animations have ended.
    void setCompletion(std::function<void(bool finished)> completion);

    // For layers: registers a starting animation. Call the result when it ends.
    std::function<void(bool finished)> trackAnimation();

private:
    struct Ending;

    CATransaction *outer_;
    std::shared_ptr<Ending> ending_;
};
