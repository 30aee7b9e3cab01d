/*
 * Draws up to two bars as layers of the scroll view, made when first needed. show() makes them
 * opaque and cancels a waiting fade, scheduleFadeOut() starts the wait, and place() must follow
 * each change of the bounds because the bars lie in the view's scrolled coordinates.
 */
#include "Platform/Scrolling/ScrollIndicators.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Views/UIView.h"

void ScrollIndicators::show(bool vertical, bool horizontal)
{
    leaving_.end();
    show(vertical_, vertical);
    show(horizontal_, horizontal);
}

void ScrollIndicators::show(std::shared_ptr<CALayer> &bar, bool isShown)
{
    if (!isShown) {
        if (bar)
            bar->setOpacity(0);
        return;
    }
    if (!bar) {
        bar = std::make_shared<CALayer>();
        bar->setBackgroundColor(QColor(0, 0, 0, 90));
        bar->setCornerRadius(1.25);
        bar->setZPosition(1e6);
        view_.layer()->addSublayer(bar);
    }
    // Stops a fade that is still running, which would otherwise go on hiding the bar.
    bar->removeAllAnimations();
    bar->setOpacity(1);
}

void ScrollIndicators::scheduleFadeOut()
{
    const auto isSeen = [](const std::shared_ptr<CALayer> &bar) { return bar && bar->opacity() > 0; };
    // A wait that has begun isn't prolonged by further calls; only show() ends it early.
    if (leaving_ || !(isSeen(vertical_) || isSeen(horizontal_)))
        return;
    leaving_ = Clock::after(0.5, [this] {
        // Unless this is ended, the check above would turn away the next fade.
        leaving_.end();
        UIView::animate(0.25, [this] {
            for (const auto &bar : {vertical_, horizontal_}) {
                if (bar)
                    bar->setOpacity(0);
            }
        });
    });
}

void ScrollIndicators::place(const QRectF &reachable)
{
    constexpr double thickness = 2.5, margin = 3;
    const CATransaction still;
    const QRectF &seen = view_.bounds();
    // The indicator's position and length. It shrinks during overscroll.
    const auto alongEdge = [](double offset, double least, double most, double size) {
        const double track = size - 2 * margin, total = most - least + size;
        const double beyond = std::max({0.0, least - offset, offset - most});
        // At least 36 long, or 8 during overscroll. With size 500 and offsets from 0 to 500, the
        // track is 494 and the length 494 * 500 / 1000 = 247. At offset 540 it loses 40 and is
        // 207, starting at 540 + 3 + 287 = 830, so it still ends 3 before the visible edge at
        // 1040.
        const double length = std::max(8.0, std::max(36.0, track * size / total) - beyond);
        const double part = most > least ? std::clamp((offset - least) / (most - least), 0.0, 1.0) : 0;
        return std::pair(offset + margin + part * (track - length), length);
    };
    if (vertical_) {
        const auto [start, length] = alongEdge(seen.top(), reachable.top(), reachable.bottom(), seen.height());
        const double x = view_.isRightToLeft() ? seen.left() + margin : seen.right() - margin - thickness;
        vertical_->setFrame({x, start, thickness, length});
    }
    if (horizontal_) {
        const auto [start, length] = alongEdge(seen.left(), reachable.left(), reachable.right(), seen.width());
        horizontal_->setFrame({start, seen.bottom() - margin - thickness, length, thickness});
    }
}
