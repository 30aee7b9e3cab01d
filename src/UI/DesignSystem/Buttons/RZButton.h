#pragma once

#include "Platform/Controls/UIButton.h"

// A button whose touch area may differ from what can be seen.
class RZButton : public UIButton
{
public:
    using UIButton::UIButton;

    const UIEdgeInsets &hitTestEdgeInsets() const { return hitTestEdgeInsets_; }
    // Less than 0 reaches outside.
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
