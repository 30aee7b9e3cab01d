/*
 * Waits with a timer for the required touches to be held nearly still, then follows them until
 * they lift. The timer lives in wait_, starts when the last required touch lands and is ended by
 * beginNow() or reset(). Moving too far, lifting early or adding a finger before it fires makes
 * the press fail.
 */
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIView.h"

#include <QLineF>

void UILongPressGestureRecognizer::touchesBegan(const UITouches &, const UIEvent &)
{
    // An extra finger fails a press that is still waiting, while one that has begun only reports a
    // change.
    if (touches().size() > touchesRequired_) {
        setState(state() == UIGestureState::Possible ? UIGestureState::Failed : UIGestureState::Changed);
        return;
    }
    start_ = locationIn(nullptr);
    if (touches().size() == touchesRequired_)
        wait_ = Clock::after(duration_, [this] { setState(UIGestureState::Began); });
}

bool UILongPressGestureRecognizer::beginNow()
{
    if (!wait_)
        return false;
    // Ended first, or the timer could fire later and set Began again.
    wait_.end();
    setState(UIGestureState::Began);
    return state() == UIGestureState::Began;
}

void UILongPressGestureRecognizer::touchesMoved(const UITouches &, const UIEvent &)
{
    if (state() != UIGestureState::Possible)
        setState(UIGestureState::Changed);
    else if (QLineF(start_, locationIn(nullptr)).length() > farthest_)
        setState(UIGestureState::Failed);
}

void UILongPressGestureRecognizer::touchesEnded(const UITouches &, const UIEvent &)
{
    setState(state() == UIGestureState::Possible ? UIGestureState::Failed : UIGestureState::Ended);
}

std::shared_ptr<UILongPressGestureRecognizer> onLongPress(UIView &view, std::function<void()> began)
{
    const auto recognizer = std::make_shared<UILongPressGestureRecognizer>();
    // A raw pointer, since a shared one held by the recogniser's own action would keep it alive
    // for ever.
    recognizer->addAction([recognizer = recognizer.get(), began = std::move(began)] {
        if (recognizer->state() == UIGestureState::Began)
            began();
    });
    view.addGestureRecognizer(recognizer);
    return recognizer;
}
