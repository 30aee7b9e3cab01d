#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"

// Begins after its touches have been held long enough, and then tracks them.
class UILongPressGestureRecognizer : public UIGestureRecognizer
{
public:
    using UIGestureRecognizer::UIGestureRecognizer;

    void setMinimumPressDuration(double seconds) { duration_ = seconds; }
    void setNumberOfTouchesRequired(size_t count) { touchesRequired_ = count; }
    void setAllowableMovement(double distance) { farthest_ = distance; }

    // For a touch that needn't be held, such as a right click. Returns whether the press has begun.
    bool beginNow();

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void reset() override { wait_.end(); }

private:
    double duration_ = 0.5;
    double farthest_ = 10;
    size_t touchesRequired_ = 1;
    QPointF start_; // the middle of the touches
    Subscription wait_;
};

// Calls back once for each long press on the view, as soon as it begins.
std::shared_ptr<UILongPressGestureRecognizer> onLongPress(UIView &view, std::function<void()> began);
