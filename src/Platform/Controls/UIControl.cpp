/*
 * Turns touches into control events and keeps the enabled, selected and highlighted flags. A touch
 * is followed from touchesBegan until it ends, is cancelled or a subclass gives it up, and
 * tracking_ guards each of these steps. Changes of a flag call stateChanged, while listeners added
 * by on are run by sendActions.
 */
#include "Platform/Controls/UIControl.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Gestures/MousePointer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

// Whether a touch at the point of the window would hit the control. Alerts have windows of their own.
static bool isHitAt(const UIControl &control, const UIWindow *window, const QPointF &point)
{
    // Asks the whole application rather than the one window, so a window lying above also blocks
    // the control. The window's origin turns the point into the application's coordinates.
    const UIView *const hit = window ? UIApplication::shared().hitTest(point + window->frame().topLeft()) : nullptr;
    return hit && hit->isDescendantOf(&control);
}

// Another finger may have closed the control's screen meanwhile, or opened one above it. A screen that is leaving can
// still be hit.
static bool isReachable(const UIControl &control, const UITouch &touch)
{
    // The centre is tried as well because a finger that slid off the control must still be able to
    // end its press there.
    return !UIApplication::shared().isIgnoringInteractionEvents()
        && (isHitAt(control, touch.window(), touch.locationIn(nullptr))
            || isHitAt(control, touch.window(), control.convertPointTo(control.bounds().center(), nullptr)));
}

// Whether the touch would still hit the control. A finger may also roll off it a little.
static bool isInside(const UIControl &control, const UITouch &touch)
{
    // The reach is granted without a hit test, and not while a mouse button is pressed, since a
    // pointer is exact.
    constexpr double fingerReach = 20;
    return isHitAt(control, touch.window(), touch.locationIn(nullptr))
        || (!MousePointer::shared().isPressed
            && inset(control.bounds(), -fingerReach, -fingerReach).contains(touch.locationIn(&control)));
}

const Fields &UIControl::fields() const
{
    static const Fields table = UIView::fields().with({
        property("enabled", &UIControl::isEnabled, &UIControl::setEnabled),
        property("selected", &UIControl::isSelected, &UIControl::setSelected),
        property("highlighted", &UIControl::isHighlighted, &UIControl::setHighlighted),
    });
    return table;
}

void UIControl::on(unsigned events, std::function<void()> action)
{
    actions_.push_back({events, std::move(action)});
}

void UIControl::removeActions(unsigned events)
{
    for (Action &action : actions_)
        action.events &= ~events;
    std::erase_if(actions_, [](const Action &action) { return action.events == 0; });
}

void UIControl::sendActions(unsigned events)
{
    // An action may release the control or add and remove actions, so both the control and a copy
    // of the list are held until the loop ends. An action removed meanwhile still runs this time.
    // Each runs at most once per call, even if several of its events match.
    const auto keptAlive = weak_from_this().lock();
    const auto actions = actions_;
    for (const Action &action : actions) {
        if (action.events & events)
            action.run();
    }
}

void UIControl::setEnabled(bool enabled)
{
    if (change("enabled", enabled_, enabled))
        stateChanged();
}

void UIControl::setSelected(bool selected)
{
    if (change("selected", selected_, selected))
        stateChanged();
}

void UIControl::setHighlighted(bool highlighted)
{
    if (change("highlighted", highlighted_, highlighted))
        stateChanged();
}

unsigned UIControl::state() const
{
    return highlighted_ * StateHighlighted | !enabled_ * StateDisabled | selected_ * StateSelected;
}

void UIControl::touchesBegan(const UITouches &touches, const UIEvent &)
{
    // A second finger is ignored while the first is followed.
    if (!enabled_ || tracking_)
        return;
    // A subclass may refuse the touch; its later moves and its end are then ignored as well.
    tracking_ = beginTracking(*touches.front());
    if (!tracking_)
        return;
    touchInside_ = true;
    setHighlighted(true);
    sendActions(touches.front()->tapCount() > 1 ? TouchDown | TouchDownRepeat : TouchDown);
}

void UIControl::touchesMoved(const UITouches &touches, const UIEvent &)
{
    if (!tracking_)
        return;
    const bool wasInside = touchInside_;
    touchInside_ = isInside(*this, *touches.front());
    setHighlighted(touchInside_);
    // Crossing the edge is told before the drag itself, so a listener hears of the exit before the
    // first drag outside.
    if (wasInside != touchInside_)
        sendActions(touchInside_ ? TouchDragEnter : TouchDragExit);
    sendActions(touchInside_ ? TouchDragInside : TouchDragOutside);
    if (!continueTracking(*touches.front())) {
        // Given up by the subclass: the later end of the touch finds tracking_ false and sends no
        // touch-up.
        tracking_ = false;
        setHighlighted(false);
        endTracking(touches.front().get());
    }
}

void UIControl::touchesEnded(const UITouches &touches, const UIEvent &event)
{
    // A control that got covered during the press is cancelled, so it doesn't act from behind
    // another screen.
    if (!isReachable(*this, *touches.front()))
        return touchesCancelled(touches, event);
    // Cleared before anything else is called, so a cancel arriving from there doesn't end the
    // touch twice.
    if (!std::exchange(tracking_, false))
        return;
    endTracking(touches.front().get());
    setHighlighted(false);
    if (!touchInside_)
        HastyTaps::shared().touchDragged(); // the press was taken back
    sendActions(std::exchange(touchInside_, false) ? TouchUpInside : TouchUpOutside);
}

void UIControl::touchesCancelled(const UITouches &, const UIEvent &)
{
    if (!std::exchange(tracking_, false))
        return;
    touchInside_ = false;
    endTracking(nullptr);
    setHighlighted(false);
    sendActions(TouchCancel);
}

bool UIControl::gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer)
{
    // Holds back taps recognised by other views, which would otherwise compete with the press. The
    // control's own recognisers and other gestures, such as pans, may begin, and a disabled
    // control lets outside taps through.
    const bool isTapOutside = recognizer.view() != this && dynamic_cast<UITapGestureRecognizer *>(&recognizer);
    return !(isTapOutside && enabled_);
}

bool UIControl::accessibilityActivate()
{
    if (!enabled_)
        return false;
    if (UIView::accessibilityActivate())
        return true;
    // Imitates a whole press for listeners of either event, without tracking or highlighting.
    sendActions(TouchDown);
    sendActions(TouchUpInside);
    return true;
}

unsigned UIControl::defaultAccessibilityTraits() const
{
    return !enabled_ * TraitNotEnabled | selected_ * TraitSelected;
}
