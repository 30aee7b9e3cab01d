/*
 * Draws a ring of fading spokes and turns it by moving the brightest one on with a timer.
 * Starting, stopping and changing windows all lead to advanceFrame, which alone creates or ends
 * that timer. The style decides the size and the first colour.
 */
#include "Platform/Controls/UIActivityIndicatorView.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIApplication.h"

#include <QPainter>

static constexpr int spokes = 12;

UIActivityIndicatorView::UIActivityIndicatorView(UIActivityIndicatorViewStyle style)
{
    setActivityIndicatorViewStyle(style);
    setFrame(QRectF(QPointF(), intrinsicContentSize()));
    setHidden(true);
}

void UIActivityIndicatorView::setActivityIndicatorViewStyle(UIActivityIndicatorViewStyle style)
{
    style_ = style;
    // Overwrites a colour chosen earlier, so a colour of one's own has to be set after the style.
    setColor(style == UIActivityIndicatorViewStyle::Gray ? QColor(130, 130, 130) : QColor(Qt::white));
    invalidateIntrinsicContentSize();
}

void UIActivityIndicatorView::setColor(const QColor &color)
{
    color_ = color;
    setNeedsDisplay();
}

void UIActivityIndicatorView::setHidesWhenStopped(bool hides)
{
    hidesWhenStopped_ = hides;
    // A running spinner stays visible; stopAnimating applies the new choice later.
    if (!isAnimating_)
        setHidden(hides);
}

void UIActivityIndicatorView::startAnimating()
{
    isAnimating_ = true;
    setHidden(false);
    advanceFrame();
}

void UIActivityIndicatorView::stopAnimating()
{
    isAnimating_ = false;
    advanceFrame();
    if (hidesWhenStopped_)
        setHidden(true);
}

void UIActivityIndicatorView::didMoveToWindow()
{
    advanceFrame();
}

// Repaints once per spoke, not once per frame.
void UIActivityIndicatorView::advanceFrame()
{
    if (!isAnimating_ || !window()) {
        timer_.end();
    } else if (!timer_) {
        // A timer that already runs is kept, so starting twice doesn't restart it. Twelve steps of
        // 1/12 second make one turn a second.
        timer_ = Clock::every(1.0 / spokes, [this] {
            step_ = (step_ + 1) % spokes;
            setNeedsDisplay();
        });
    }
}

QSizeF UIActivityIndicatorView::intrinsicContentSize() const
{
    return style_ == UIActivityIndicatorViewStyle::WhiteLarge ? QSizeF(37, 37) : QSizeF(20, 20);
}

QSizeF UIActivityIndicatorView::sizeThatFits(const QSizeF &) const
{
    return intrinsicContentSize();
}

void UIActivityIndicatorView::drawRect(QPainter &painter, const QRectF &rect)
{
    const double radius = intrinsicContentSize().width() / 2;
    const double width = radius / 5;
    painter.translate(rect.center());
    painter.setPen(Qt::NoPen);
    for (int spoke = 0; spoke < spokes; ++spoke) {
        // How many steps ago this spoke was the brightest. Adding spokes avoids a negative
        // remainder: step 2 and spoke 5 give 9, whose factor 0.235 is raised to 0.25.
        const int age = (step_ - spoke + spokes) % spokes;
        QColor color = color_;
        color.setAlphaF(float(color.alphaF() * std::max(0.25, 1 - age * 0.085)));
        painter.setBrush(color);
        painter.drawRoundedRect(QRectF(-width / 2, -radius, width, radius / 2), width / 2, width / 2);
        painter.rotate(360.0 / spokes);
    }
}

QString UIActivityIndicatorView::defaultAccessibilityLabel() const
{
    return UIApplication::shared().systemText("In progress");
}
