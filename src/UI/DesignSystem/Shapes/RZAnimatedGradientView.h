#pragma once

#include "Platform/Views/UIView.h"

// A loading placeholder: a light band sweeps across it while it is on screen.
class RZAnimatedGradientView : public UIView
{
public:
    RZAnimatedGradientView(const QColor &firstColor, const QColor &secondColor);

    // The background colour and the colour at the centre of the band.
    void setFirstColor(const QColor &color) { firstColor_ = color; }
    void setSecondColor(const QColor &color) { secondColor_ = color; }
    // The band moves at twice this value, in points per second.
    void setSpeed(int speed) { speed_ = speed; }
    void setGradientSizePixels(int width) { gradientSizePixels_ = width; }

    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    void didMoveToWindow() override;

private:
    QColor firstColor_, secondColor_;
    int speed_ = 100;
    int gradientSizePixels_ = 120;
    double time_ = 0; // of the position shown
    Subscription redrawing_;
};
