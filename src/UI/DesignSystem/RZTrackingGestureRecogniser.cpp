/*
 * Sets up a recogniser that is its own delegate and doesn't cancel the view's touches.
 */
#include "UI/DesignSystem/RZTrackingGestureRecogniser.h"

RZTrackingGestureRecogniser::RZTrackingGestureRecogniser(std::function<void()> action)
    : UIGestureRecognizer(std::move(action))
{
    setCancelsTouchesInView(false);
    setDelegate(this);
}
