/*
 * Declares a recogniser for one or more taps with one or more fingers, whose actions activate()
 * can also run without a touch.
 */
#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"

class UITapGestureRecognizer : public UIGestureRecognizer
{
public:
    using UIGestureRecognizer::UIGestureRecognizer;

    void setNumberOfTapsRequired(int taps) { taps_ = taps; }
    void setNumberOfTouchesRequired(size_t fingers) { fingers_ = fingers; }
    QPointF locationIn(const UIView *view) const override;
    bool activate() override;

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    bool recognizesTaps() const override { return true; }
    void reset() override;

private:
    int taps_ = 1;
    size_t fingers_ = 1;
    int tapped_ = 0;
    // The fingers down now, and the most that were down at once in this tap. The second is
    // compared with fingers_ when the last finger lifts.
    size_t down_ = 0, mostDown_ = 0;
    QPointF start_; // in window coordinates
    Subscription timeout_;
};
