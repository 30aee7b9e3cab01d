/*
 * Declares a recogniser that decides during the movement, within the directions it was given.
 */
#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"

// Each direction has its own bit, so several can be combined: SwipeRight | SwipeLeft is 3 and
// accepts both.
enum UISwipeDirection : unsigned { SwipeRight = 1, SwipeLeft = 2, SwipeUp = 4, SwipeDown = 8 };

// Recognises a quick swipe in one of the given directions.
class UISwipeGestureRecognizer : public UIGestureRecognizer
{
public:
    using UIGestureRecognizer::UIGestureRecognizer;

    void setDirection(unsigned directions) { directions_ = directions; }

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    // A touch that lifts while still undecided was too short or too slanted.
    void touchesEnded(const UITouches &, const UIEvent &) override { setState(UIGestureState::Failed); }

private:
    unsigned directions_ = SwipeRight;
    QPointF start_;
    double startTime_ = 0;
};
