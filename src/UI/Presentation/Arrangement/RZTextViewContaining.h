#pragma once

#include "Platform/Views/UIView.h"

// For views with wrapping text whose width the parent sets before layout. Not used yet.
class RZTextViewContaining
{
public:
    virtual ~RZTextViewContaining() = default;
    virtual double preferredMaxLayoutWidth() const = 0;
    virtual void setPreferredMaxLayoutWidth(double width) = 0;
};

inline void setPreferredMaxLayoutWidthOfSubviews(const UIView &view, double width)
{
    for (const auto &subview : view.subviews()) {
        if (auto *texts = dynamic_cast<RZTextViewContaining *>(subview.get()))
            texts->setPreferredMaxLayoutWidth(width);
    }
}
