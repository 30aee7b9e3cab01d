/*
 * Makes the recognizer its own delegate and lets the view keep its touches.
 */
#include "UI/DesignSystem/Controls/RZTrackingGestureRecogniser.h"

RZTrackingGestureRecogniser::RZTrackingGestureRecogniser(std::function<void()> action)
    : UIGestureRecognizer(std::move(action))
{
    setCancelsTouchesInView(false);
    setDelegate(this);
}
