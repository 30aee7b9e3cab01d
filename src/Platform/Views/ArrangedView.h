#pragma once

#include "Platform/Views/UIView.h"

// Fills its superview and delegates the layout of its subviews to a callback.
class ArrangedView : public UIView
{
public:
    ArrangedView(Object &arranger, const QRectF &frame, std::function<void()> arrange)
        : UIView(frame), arranger_(&arranger), arrange_(std::move(arrange))
    {
        setAutoresizingMask(FlexibleSize);
    }

    void layoutSubviews() override
    {
        if (arranger_)
            arrange_();
    }

private:
    Weak<Object> arranger_;
    std::function<void()> arrange_;
};
