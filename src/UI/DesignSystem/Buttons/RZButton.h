#pragma once

#include "Platform/Controls/UIButton.h"

// A button whose touch area may differ from its bounds.
class RZButton : public UIButton
{
public:
    using UIButton::UIButton;

    const UIEdgeInsets &hitTestEdgeInsets() const { return hitTestEdgeInsets_; }
    // Negative insets extend the touch area.
    void setHitTestEdgeInsets(const UIEdgeInsets &insets) { hitTestEdgeInsets_ = insets; }

    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override
    {
        if (hitTestEdgeInsets_ == UIEdgeInsets())
            return UIButton::pointInside(point, event);
        return inset(bounds(), hitTestEdgeInsets_).contains(point);
    }

private:
    UIEdgeInsets hitTestEdgeInsets_;
};
