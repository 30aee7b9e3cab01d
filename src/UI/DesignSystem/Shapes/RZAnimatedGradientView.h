#pragma once

#include "Platform/Views/UIView.h"

// Stands where something is still loading: a light band sweeps over it for as long as it is on the screen.
class RZAnimatedGradientView : public UIView
{
public:
    RZAnimatedGradientView(const QColor &firstColor, const QColor &secondColor);

    // The surface, and the middle of the band.
    void setFirstColor(const QColor &color) { firstColor_ = color; }
    void setSecondColor(const QColor &color) { secondColor_ = color; }
    // The band moves twice as many points a second.
    void setSpeed(int speed) { speed_ = speed; }
    void setGradientSizePixels(int width) { gradientSizePixels_ = width; }

    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    void didMoveToWindow() override;

private:
    QColor firstColor_, secondColor_;
    int speed_ = 100;
    int gradientSizePixels_ = 120;
    Subscription redrawing_;
};
