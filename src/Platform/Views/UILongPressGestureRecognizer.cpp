/*
 * Tells a held touch from a short or straying one. The first touch starts a timer, which begins
 * the gesture unless movement or lifting makes it fail before.
 */
#include "Platform/Views/UILongPressGestureRecognizer.h"

#include "Platform/Foundation/Clock.h"

#include <QLineF>

void UILongPressGestureRecognizer::touchesBegan(const UITouches &newTouches, const UIEvent &)
{
    if (touches().size() > 1) {
        setState(state() == UIGestureState::Possible ? UIGestureState::Failed : UIGestureState::Changed);
        return;
    }
    start_ = newTouches.front()->locationIn(nullptr);
    wait_ = Clock::after(duration_, [this] { setState(UIGestureState::Began); });
}

void UILongPressGestureRecognizer::touchesMoved(const UITouches &touches, const UIEvent &)
{
    // Distance counts from the start, not from the last move: 6 right and 8 down is exactly 10,
    // which the default still allows.
    if (state() != UIGestureState::Possible)
        setState(UIGestureState::Changed);
    else if (QLineF(start_, touches.front()->locationIn(nullptr)).length() > farthest_)
        setState(UIGestureState::Failed);
}

void UILongPressGestureRecognizer::touchesEnded(const UITouches &, const UIEvent &)
{
    setState(state() == UIGestureState::Possible ? UIGestureState::Failed : UIGestureState::Ended);
}
