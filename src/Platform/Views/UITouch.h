#pragma once

#include "Platform/Foundation/Weak.h"

#include <QPointF>

#include <vector>

class UIGestureRecognizer;
class UIView;
class UIWindow;

enum class UITouchPhase { Began, Moved, Stationary, Ended, Cancelled };

// One finger (or the mouse) from its landing to its lifting.
class UITouch : public Object
{
public:
    UITouchPhase phase() const { return phase_; }
    // How many taps on this spot, this one included, came in quick succession.
    int tapCount() const { return tapCount_; }
    double timestamp() const { return timestamp_; }
    // Where the finger landed; it gets all that follows, wherever the finger goes.
    std::shared_ptr<UIView> view() const { return view_; }
    UIWindow *window() const { return window_.get(); }
    const std::vector<std::shared_ptr<UIGestureRecognizer>> &gestureRecognizers() const { return recognizers_; }

    // Null asks for the window's coordinates.
    QPointF locationIn(const UIView *view) const;
    QPointF previousLocationIn(const UIView *view) const;

private:
    friend class TouchDispatcher;

    UITouchPhase phase_ = UITouchPhase::Began;
    int tapCount_ = 1;
    double timestamp_ = 0;
    QPointF location_, previousLocation_; // in the window
    std::shared_ptr<UIView> view_;
    Weak<UIWindow> window_;
    std::vector<std::shared_ptr<UIGestureRecognizer>> recognizers_;
    bool isTakenFromView_ = false; // by a recogniser that cancels touches
    bool reachedView_ = false;     // the view has been told of its beginning
    double landed_ = 0;
    Subscription delay_; // until the view is told
};

using UITouches = std::vector<std::shared_ptr<UITouch>>;

struct UIEvent
{
    UITouches allTouches;
    double timestamp = 0;
};
