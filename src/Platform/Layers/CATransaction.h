#pragma once

#include "Platform/Layers/CAAnimation.h"

#include <optional>

// What is changed while a transaction is open belongs together: it may be animated, and ends with one completion.
// Opened and closed by scope; an inner one takes the place of the outer for as long as it lives.
class CATransaction
{
public:
    CATransaction();
    ~CATransaction();
    CATransaction(const CATransaction &) = delete;

    static CATransaction *current();

    // The animation that a change of a layer's value gets; without it changes show at once.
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

    // Runs once, when all that was animated has ended.
    void setCompletion(std::function<void(bool finished)> completion);

    // For layers: an animation that begins now is waited for.
    std::function<void(bool finished)> trackAnimation();

private:
    struct Ending;

    CATransaction *outer_;
    std::shared_ptr<Ending> ending_;
};
