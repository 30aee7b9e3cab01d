#pragma once

#include "Platform/Layers/Animation/CAMediaTimingFunction.h"

#include <optional>

// The options of a block animation.
struct UIViewAnimation
{
    double duration = 0.25;
    double delay = 0;
    CAMediaTimingFunction curve = CAMediaTimingFunction::easeInEaseOut();
    // The damping ratio: 1 doesn't oscillate, lower values do. If unset, there is no spring.
    std::optional<double> springDamping = {};
    double springVelocity = 0;
    bool repeats = false;
    bool autoreverses = false;
};

enum class UIViewTransition { None, CrossDissolve, FlipFromLeft, FlipFromRight };
