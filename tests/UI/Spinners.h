#pragma once

#include "Platform/Controls/UIActivityIndicatorView.h"

// Also finds spinners inside accessibility elements, such as photo tiles.
inline bool showsSpinner(const UIView &view)
{
    if (view.isHidden())
        return false;
    if (const auto *spinner = dynamic_cast<const UIActivityIndicatorView *>(&view))
        return spinner->isAnimating();
    return std::ranges::any_of(view.subviews(), [](const auto &subview) { return showsSpinner(*subview); });
}
