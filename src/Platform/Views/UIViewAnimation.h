#pragma once

#include "Platform/Layers/CAMediaTimingFunction.h"

#include <optional>

// How the changes of a block are shown.
struct UIViewAnimation
{
    double duration = 0.25;
    double delay = 0;
    CAMediaTimingFunction curve = CAMediaTimingFunction::easeInEaseOut();
    // 1 settles without swinging, less swings; absent means no spring.
    std::optional<double> springDamping = {};
    double springVelocity = 0;
    bool repeats = false;
    bool autoreverses = false;
};

enum class UIViewTransition { None, CrossDissolve, FlipFromLeft, FlipFromRight };
