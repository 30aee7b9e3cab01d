/*
 * Turns touch callbacks directly into gesture states and, as its own delegate, agrees to recognise
 * together with whichever recognizer it is asked about.
 */
#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"

// Reports every phase of a touch without blocking other recognizers. Not used yet.
class RZTrackingGestureRecogniser : public UIGestureRecognizer, public UIGestureRecognizerDelegate
{
public:
    explicit RZTrackingGestureRecogniser(std::function<void()> action = {});

protected:
    // The gesture begins on contact, with no minimum distance or delay.
    void touchesBegan(const UITouches &, const UIEvent &) override { setState(UIGestureState::Began); }
    void touchesMoved(const UITouches &, const UIEvent &) override { setState(UIGestureState::Changed); }
    void touchesEnded(const UITouches &, const UIEvent &) override { setState(UIGestureState::Ended); }

private:
    bool gestureRecognizerShouldRecognizeWith(UIGestureRecognizer &, UIGestureRecognizer &) override { return true; }
};
