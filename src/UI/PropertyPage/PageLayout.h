#pragma once

#include "Platform/Views/Arrangement.h"

// The space between a row's content and its edges.
inline constexpr double pageMargin = 16;
inline constexpr UIEdgeInsets pageRowInsets{14, pageMargin, 14, pageMargin};

// In a row, the other views stretch or shrink instead of this one.
inline void keepNaturalWidth(UIView &view)
{
    view.setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    view.setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
}
