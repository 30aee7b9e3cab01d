/*
 * Declares a strip of fixed height that displays one distance, given in kilometres.
 */
#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A distance label shown over a photo.
class RZDistanceOverlayView : public UIView
{
public:
    RZDistanceOverlayView();

    void setDistance(double kilometres);

    // Both sizing methods report the height 25 and leave the width to the caller.
    QSizeF sizeThatFits(const QSizeF &size) const override { return {size.width(), 25}; }
    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, 25}; }

private:
    std::shared_ptr<UILabel> distanceLabel_;
};
