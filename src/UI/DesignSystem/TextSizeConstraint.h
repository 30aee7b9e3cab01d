#pragma once

#include "Platform/Layout/NSLayoutConstraint.h"

// Sets the constant of a constraint, and again whenever the text size changes. For lengths that depend on a font.
std::shared_ptr<NSLayoutConstraint> withTextSize(std::shared_ptr<NSLayoutConstraint> constraint,
                                                 std::function<double()> constant);
