#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"

class UIPinchGestureRecognizer : public UIGestureRecognizer
{
public:
    using UIGestureRecognizer::UIGestureRecognizer;

    // The distance between the two touches, relative to their initial distance.
    double scale() const { return scale_; }
    void setScale(double scale);
    double velocity() const { return velocity_; } // scale change per second

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void reset() override;

private:
    double distance() const;

    double start_ = 0;
    double scale_ = 1, velocity_ = 0, lastTime_ = 0;
};
