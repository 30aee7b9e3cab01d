/*
 * Judges a swipe by how far and how fast a single touch has moved since it landed. Success goes
 * straight to Ended in the middle of the movement, without Began or Changed.
 */
#include "Platform/Views/Gestures/UISwipeGestureRecognizer.h"

void UISwipeGestureRecognizer::touchesBegan(const UITouches &newTouches, const UIEvent &event)
{
    if (touches().size() > 1)
        setState(UIGestureState::Failed);
    start_ = newTouches.front()->locationIn(nullptr);
    startTime_ = event.timestamp;
}

void UISwipeGestureRecognizer::touchesMoved(const UITouches &touches, const UIEvent &event)
{
    constexpr double length = 40, longest = 0.5;
    const QPointF delta = touches.front()->locationIn(nullptr) - start_;
    const bool isLevel = std::abs(delta.x()) > std::abs(delta.y());
    const double along = isLevel ? delta.x() : delta.y(), across = isLevel ? delta.y() : delta.x();
    // The smaller component counts as across, so this limit stops a diagonal that exceeds 40 both
    // ways.
    if (event.timestamp - startTime_ > longest || std::abs(across) > length) {
        setState(UIGestureState::Failed);
        return;
    }
    // (50, 20) passes, as 20 is within half of 50, but (50, 30) has to straighten out before time
    // runs out.
    if (std::abs(along) < length || std::abs(across) > std::abs(along) / 2)
        return;
    const unsigned direction = isLevel ? (along > 0 ? SwipeRight : SwipeLeft) : (along > 0 ? SwipeDown : SwipeUp);
    setState(direction & directions_ ? UIGestureState::Ended : UIGestureState::Failed);
}
