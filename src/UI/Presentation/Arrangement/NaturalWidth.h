#pragma once

#include "Platform/Views/UIView.h"

// In a row, the other views stretch or shrink instead of this one.
inline void keepNaturalWidth(UIView &view)
{
    view.setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    view.setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
}
