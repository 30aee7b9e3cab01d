/*
 * Compares the distance between the first two touches with a baseline taken when the second one
 * lands, and reports the ratio as the scale. Moves update scale and velocity, and the gesture
 * begins once the distance has changed enough.
 */
#include "Platform/Views/Gestures/UIPinchGestureRecognizer.h"

#include <QLineF>

double UIPinchGestureRecognizer::distance() const
{
    return touches().size() < 2 ? 0 : QLineF(locationOfTouch(0, nullptr), locationOfTouch(1, nullptr)).length();
}

void UIPinchGestureRecognizer::setScale(double scale)
{
    // Moves the baseline so that the present distance gives the new scale: 300 apart at scale 1.5
    // makes it 200.
    start_ = scale > 0 ? distance() / scale : start_;
    scale_ = scale;
}

void UIPinchGestureRecognizer::touchesBegan(const UITouches &, const UIEvent &event)
{
    if (touches().size() == 2) {
        // At least 1, since touchesMoved() divides by it.
        start_ = std::max(1.0, distance());
        lastTime_ = event.timestamp;
    }
}

void UIPinchGestureRecognizer::touchesMoved(const UITouches &, const UIEvent &event)
{
    constexpr double dragThreshold = 8;
    if (touches().size() < 2)
        return;
    const double scale = distance() / start_;
    const double time = event.timestamp - lastTime_;
    velocity_ = time > 0 ? (scale - scale_) / time : velocity_;
    lastTime_ = event.timestamp;
    // From a start of 100, a distance of 106 is still ignored, while 108 begins with a scale of
    // 1.08.
    if (state() == UIGestureState::Possible && std::abs(distance() - start_) < dragThreshold)
        return;
    scale_ = scale;
    setState(state() == UIGestureState::Possible ? UIGestureState::Began : UIGestureState::Changed);
}

void UIPinchGestureRecognizer::touchesEnded(const UITouches &, const UIEvent &)
{
    setState(state() == UIGestureState::Possible ? UIGestureState::Failed : UIGestureState::Ended);
}

void UIPinchGestureRecognizer::reset()
{
    scale_ = 1;
    velocity_ = 0;
}
