#pragma once

#include "Platform/Foundation/Weak.h"

#include <QPointF>

#include <vector>

class UIGestureRecognizer;
class UIView;
class UIWindow;

enum class UITouchPhase { Began, Moved, Stationary, Ended, Cancelled };

// One finger (or the mouse) from touch down to touch up.
class UITouch : public Object
{
public:
    UITouchPhase phase() const { return phase_; }
    // The number of quick consecutive taps at this location, including this one.
    int tapCount() const { return tapCount_; }
    double timestamp() const { return timestamp_; }
    // The view that was hit. It receives all later events of this touch, wherever the touch moves.
    std::shared_ptr<UIView> view() const { return view_; }
    UIWindow *window() const { return window_.get(); }
    const std::vector<std::shared_ptr<UIGestureRecognizer>> &gestureRecognizers() const { return recognizers_; }

    // A null view means window coordinates.
    QPointF locationIn(const UIView *view) const;

private:
    friend class TouchDispatcher;

    UITouchPhase phase_ = UITouchPhase::Began;
    int tapCount_ = 1;
    double timestamp_ = 0;
    QPointF location_; // in window coordinates
    std::shared_ptr<UIView> view_;
    Weak<UIWindow> window_;
    std::vector<std::shared_ptr<UIGestureRecognizer>> recognizers_;
    bool isTakenFromView_ = false; // by a recogniser that cancels touches
    bool reachedView_ = false;     // touchesBegan has been delivered
    double landed_ = 0;
    Subscription delay_; // delays delivery to the view
};

using UITouches = std::vector<std::shared_ptr<UITouch>>;

struct UIEvent
{
    UITouches allTouches;
    double timestamp = 0;
};
