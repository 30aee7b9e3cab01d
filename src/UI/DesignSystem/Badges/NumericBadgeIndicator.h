#pragma once

#include "Platform/Views/UIView.h"

// A count badge that grows with its number around a fixed centre. Subclasses: RedShiningBadgeIndicator and
// MonochromicBadgeIndicator.
class NumericBadgeIndicator : public UIView
{
public:
    void attachBadgeToView(UIView &view, const QPointF &centerPoint);
    void detachBadge() { removeFromSuperview(); }

    int badgeValue() const { return badgeValue_; }
    void setBadgeValue(int value);

protected:
    NumericBadgeIndicator() { setUserInteractionEnabled(false); }

    virtual void showValue() = 0;
    void resizeToFit();

private:
    int badgeValue_ = 0;
};
