#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// Says on a photo how far away the place is.
class RZDistanceOverlayView : public UIView
{
public:
    RZDistanceOverlayView();

    void setDistance(double kilometres);

    QSizeF sizeThatFits(const QSizeF &size) const override { return {size.width(), 25}; }
    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, 25}; }

private:
    std::shared_ptr<UILabel> distanceLabel_;
};
