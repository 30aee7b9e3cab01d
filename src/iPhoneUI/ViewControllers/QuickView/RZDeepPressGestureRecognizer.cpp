/*
 * Turns the growing pressure of one touch into depths, using either the reported force or the
 * growth of the contact radius. Each reading can deepen the press by one step, and finish()
 * settles the outcome. The factory at the end picks this recogniser or a plain long press.
 */
#include "iPhoneUI/ViewControllers/QuickView/RZDeepPressGestureRecognizer.h"

#include "Platform/Views/Gestures/TouchPressure.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"

RZDeepPressGestureRecognizer::RZDeepPressGestureRecognizer(std::function<void()> action, bool threeDTouchAvailable)
    : UIGestureRecognizer(std::move(action)), touchApi_(threeDTouchAvailable)
{
    setDelaysTouchesBegan(!touchApi_);
}

void RZDeepPressGestureRecognizer::touchesBegan(const UITouches &touches, const UIEvent &)
{
    // The radius has meaning only relative to this first value, so it must be stored before the
    // touch is handled.
    initialMajorRadius_ = TouchPressure::of(*touches.front()).majorRadius;
    handleTouch(*touches.front());
}

void RZDeepPressGestureRecognizer::handleTouch(const UITouch &touch)
{
    // The values at which the press passes from each depth to the next.
    constexpr std::array forceLimits{0.25, 0.7, 1.2}, radiusLimits{1.06, 2.0, 3.0};
    const TouchPressure pressure = TouchPressure::of(touch);
    if (touchApi_ ? pressure.force == 0 : pressure.majorRadius == 0 || initialMajorRadius_ == 0)
        return;
    const double value = touchApi_ ? pressure.force : pressure.majorRadius / initialMajorRadius_;
    // An unchanged radius gives a level of 0.25, and a doubled one 0.5.
    touchLevel_ = touchApi_ ? value : value * 0.25;
    const Depth before = depth_;
    // The deepest level has no further limit, so it is excluded before the lookup. A sudden force
    // of 1.3 still needs three readings to get there, and easing off never lowers the depth.
    if (depth_ != Depth::ReallyDeep && value >= (touchApi_ ? forceLimits : radiusLimits)[size_t(depth_)])
        depth_ = Depth(int(depth_) + 1);
    if (depth_ != Depth::None)
        setState(before == Depth::None ? UIGestureState::Began : UIGestureState::Changed);
}

void RZDeepPressGestureRecognizer::finish()
{
    // A touch that never reached the first limit fails, leaving it to other recognisers.
    setState(depth_ == Depth::None ? UIGestureState::Failed : UIGestureState::Ended);
}

std::shared_ptr<UIGestureRecognizer> makeDeepOrLongPress(std::function<void()> action)
{
    if (TouchPressure::isForceAvailable())
        return std::make_shared<RZDeepPressGestureRecognizer>(std::move(action), true);
    return std::make_shared<UILongPressGestureRecognizer>(std::move(action));
}
