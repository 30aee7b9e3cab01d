/*
 * Scales the view named by the delegate and moves the content offset so that a chosen point stays
 * in place. Pinches, steps and programmatic changes of scale go through zoomAround() and
 * zoomToRect() through a rectangle's centre, but all end in zoom(), the one place that changes
 * scale_.
 */
#include "Platform/Scrolling/ScrollZoom.h"

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Gestures/UIPinchGestureRecognizer.h"

#include <cmath>

ScrollZoom::ScrollZoom(UIScrollView &scrollView)
    : scrollView_(scrollView), pinch_(std::make_shared<UIPinchGestureRecognizer>())
{
    pinch_->addAction([this] { followFingers(); });
}

std::shared_ptr<UIView> ScrollZoom::view() const
{
    UIScrollViewDelegate *const delegate = scrollView_.delegate();
    return delegate ? delegate->viewForZooming(scrollView_) : nullptr;
}

void ScrollZoom::zoom(double scale, const QPointF &anchor, const QPointF &place, bool animated)
{
    const auto zoomed = view();
    if (!zoomed)
        return;
    scrollView_.stop();
    // The bounds don't include the transform, so the scale is absolute and doesn't build up over
    // calls.
    const QSizeF size = zoomed->bounds().size() * scale;
    UIView::animate(animated ? 0.3 : 0, [&] {
        scale_ = scale;
        zoomed->setTransform(QTransform::fromScale(scale, scale));
        zoomed->setFrame(QRectF(QPointF(), size));
        scrollView_.setContentSize(size);
        // Anchor (100, 50) at scale 2 and place (30, 20) give offset (170, 80), before clamping to
        // the valid range.
        scrollView_.setBounds(QRectF(scrollView_.clamped(anchor * scale - place), scrollView_.bounds().size()));
        // Inside the block, so that a delegate that centres the view is animated too.
        scrollView_.delegate()->scrollViewDidZoom(scrollView_);
    });
    // Unanimated calls don't report an end here, as a pinch makes many of them; followFingers()
    // and zoomBy() report it themselves.
    if (animated)
        end();
}

void ScrollZoom::zoomAround(double scale, const QPointF &point, bool animated)
{
    // The point is in scrolled coordinates; subtracting the offset makes it relative to the
    // visible area.
    if (const auto zoomed = view(); zoomed && scale != scale_)
        zoom(scale, scrollView_.convertPointTo(point, zoomed.get()), point - scrollView_.contentOffset(), animated);
}

void ScrollZoom::end()
{
    if (UIScrollViewDelegate *const delegate = scrollView_.delegate())
        delegate->scrollViewDidEndZooming(scrollView_, scale_);
}

void ScrollZoom::setScale(double scale, bool animated)
{
    zoomAround(scale, scrollView_.bounds().center(), animated);
}

bool ScrollZoom::zoomBy(double factor, const QPointF &point)
{
    if (!isPossible())
        return false;
    zoomAround(std::clamp(scale_ * factor, minimum, maximum_), point, false);
    end();
    return true;
}

void ScrollZoom::followFingers()
{
    // Starts the recognizer at the current scale, so that its later values are absolute scales.
    if (pinch_->state() == UIGestureState::Began)
        pinch_->setScale(scale_);
    const bool isPinching = pinch_->state() == UIGestureState::Began || pinch_->state() == UIGestureState::Changed;
    const double wanted = isPinching ? pinch_->scale() : scale_;
    const double allowed = std::clamp(wanted, minimum, maximum_);
    // With a maximum of 2, a wanted scale of 4 shows as 2 * sqrt(4 / 2), about 2.83. Once the
    // fingers lift, the branch below animates back to 2.
    if (isPinching) // resists past the limits
        zoomAround(allowed * std::sqrt(wanted / allowed), pinch_->locationIn(&scrollView_), false);
    else if (wanted != allowed)
        setScale(allowed, true);
    else
        end();
}

void ScrollZoom::zoomToRect(const QRectF &rect, bool animated)
{
    if (rect.isEmpty())
        return;
    const QRectF seen = scrollView_.bounds();
    // The smaller ratio lets the whole rectangle fit: 100 x 200 in 300 x 400 gives min(3, 2) = 2.
    const double scale =
        std::clamp(std::min(seen.width() / rect.width(), seen.height() / rect.height()), minimum, maximum_);
    zoom(scale, rect.center(), seen.center() - seen.topLeft(), animated);
}
