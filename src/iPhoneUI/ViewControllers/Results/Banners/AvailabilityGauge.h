#pragma once

#include "Platform/Views/UIView.h"

class CAShapeLayer;
class UILabel;

// An arc gauge of the share of a destination that is reserved.
class AvailabilityGauge : public UIView
{
public:
    AvailabilityGauge();

    // In percent.
    void showReserved(int share);

private:
    void addTicks();

    const std::shared_ptr<CAShapeLayer> fill_;
    const std::shared_ptr<UILabel> number_, reserved_;
    int share_ = -1;
};
