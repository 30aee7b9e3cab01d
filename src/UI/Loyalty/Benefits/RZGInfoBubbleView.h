#pragma once

#include "Platform/Views/UIView.h"

// A speech bubble with a pin on top and a folded corner.
class RZGInfoBubbleView : public UIView
{
public:
    static constexpr double pinHeight = 6;

    explicit RZGInfoBubbleView(const QColor &color) : color_(color) { setContentMode(UIViewContentMode::Redraw); }

    // The pin's centre, from the leading edge. Without a position there is no pin.
    void setPinPositionX(std::optional<double> x);

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    const QColor color_;
    std::optional<double> pinPositionX_ = 20;
};
