#pragma once

#include "Platform/Views/UIView.h"

// A navy bar with the button that leads to the rooms.
class RZCTAFooterView : public UIView
{
public:
    static constexpr double barHeight = 44;

    explicit RZCTAFooterView(std::function<void()> action);
    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, barHeight}; }
};
