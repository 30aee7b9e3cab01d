#pragma once

#include "Platform/Views/UIView.h"

// Has texts that wrap at a width which whoever arranges the view decides, before the view has that width.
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
