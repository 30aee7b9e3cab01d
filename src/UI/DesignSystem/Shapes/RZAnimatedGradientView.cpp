/*
 * Paints a gradient whose position is worked out from the clock, so a late or missed redraw never
 * slows the band down. Entering a window starts the repeating redraw, and leaving it replaces that
 * subscription with an empty one.
 */
#include "UI/DesignSystem/Shapes/RZAnimatedGradientView.h"

#include "Platform/Foundation/Clock.h"

#include <QPainter>

#include <cmath>

RZAnimatedGradientView::RZAnimatedGradientView(const QColor &firstColor, const QColor &secondColor)
    : firstColor_(firstColor), secondColor_(secondColor)
{
}

void RZAnimatedGradientView::didMoveToWindow()
{
    constexpr double pause = 0.25;
    const auto move = [this] {
        time_ = Clock::now();
        setNeedsDisplay();
    };
    move();
    redrawing_ = window() ? Clock::every(pause, move) : Subscription();
}

void RZAnimatedGradientView::drawRect(QPainter &painter, const QRectF &rect)
{
    const double way = 2 * rect.width();
    // With a width of 200 and a speed of 100, the start runs from -100 to 300 and then wraps; at
    // one second it is 200 - 100 = 100.
    const double start = std::fmod(time_ * speed_ * 2, way) - rect.width() / 2;
    QLinearGradient gradient(start, 0, start + gradientSizePixels_, 0);
    gradient.setColorAt(0, firstColor_);
    gradient.setColorAt(0.5, secondColor_);
    gradient.setColorAt(1, firstColor_);
    painter.fillRect(rect, gradient);
}
