/*
 * Turns a touch that stays put into a gesture; the wait is kept as a member so that reset() can
 * end it.
 */
#pragma once

#include "Platform/Views/UIGestureRecognizer.h"

// Begins after a touch has been held long enough, and then tracks it.
class UILongPressGestureRecognizer : public UIGestureRecognizer
{
public:
    using UIGestureRecognizer::UIGestureRecognizer;

    // Read when a touch begins, so set it before.
    void setMinimumPressDuration(double seconds) { duration_ = seconds; }
    void setAllowableMovement(double distance) { farthest_ = distance; }

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void reset() override { wait_.end(); }

private:
    double duration_ = 0.5;
    // Limits movement during the wait only.
    double farthest_ = 10;
    QPointF start_;
    Subscription wait_;
};
