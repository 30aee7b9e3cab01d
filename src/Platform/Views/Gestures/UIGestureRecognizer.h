#pragma once

#include "Platform/Views/Gestures/UITouch.h"

#include <limits>

enum class UIGestureState { Possible, Began, Changed, Ended, Cancelled, Failed };

class UIGestureRecognizerDelegate
{
public:
    virtual ~UIGestureRecognizerDelegate() = default;
    virtual bool gestureRecognizerShouldBegin(UIGestureRecognizer &) { return true; }
    virtual bool gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &) { return true; }
    virtual bool gestureRecognizerShouldRecognizeWith(UIGestureRecognizer &, UIGestureRecognizer &) { return false; }
    virtual bool gestureRecognizerShouldRequireFailureOf(UIGestureRecognizer &, UIGestureRecognizer &) { return false; }
};

// Recognises one gesture in the touches of a view and its subviews. Of several recognisers with the same touches only
// one succeeds, unless a delegate allows simultaneous recognition.
class UIGestureRecognizer : public Object
{
public:
    explicit UIGestureRecognizer(std::function<void()> action = {});

    // Called on each state change from Began onwards. A discrete gesture goes straight to Ended.
    void addAction(std::function<void()> action) { actions_.push_back(std::move(action)); }

    UIView *view() const { return view_; }
    UIGestureState state() const { return state_; }
    bool isEnabled() const { return enabled_; }
    void setEnabled(bool enabled);
    const Weak<UIGestureRecognizerDelegate> &delegate() const { return delegate_; }
    void setDelegate(Weak<UIGestureRecognizerDelegate> delegate) { delegate_ = std::move(delegate); }
    // This recogniser waits until the other has failed.
    void requireToFail(const std::shared_ptr<UIGestureRecognizer> &other) { required_.push_back(other); }
    void setCancelsTouchesInView(bool cancels) { cancelsTouchesInView_ = cancels; }
    // Delays touch delivery to the view until this recogniser fails or this many seconds have passed.
    void setTouchDelay(double seconds) { touchDelay_ = seconds; }
    void setDelaysTouchesBegan(bool delays) { touchDelay_ = delays ? std::numeric_limits<double>::infinity() : 0; }

    size_t numberOfTouches() const { return touches_.size(); }
    virtual QPointF locationIn(const UIView *view) const;
    QPointF locationOfTouch(size_t index, const UIView *view) const { return touches_[index]->locationIn(view); }

    // Called when assistive technology activates the view. Returns true if this recogniser handled it.
    virtual bool activate() { return false; }

protected:
    virtual void touchesBegan(const UITouches &, const UIEvent &) {}
    virtual void touchesMoved(const UITouches &, const UIEvent &) {}
    virtual void touchesEnded(const UITouches &, const UIEvent &) {}
    virtual void touchesCancelled(const UITouches &, const UIEvent &) { setState(UIGestureState::Cancelled); }
    // Whether a tap is enough for it. Such a recogniser doesn't get hasty taps; see HastyTaps.
    virtual bool recognizesTaps() const { return false; }
    // Called after the last touch or the gesture has ended.
    virtual void reset() {}
    // Whether the other recogniser waits until this one has failed.
    virtual bool isAwaitedBy(const UIGestureRecognizer &) const { return false; }

    void setState(UIGestureState state);
    const UITouches &touches() const { return touches_; }
    void runActions();

private:
    friend class TouchDispatcher;
    friend class UIView;

    bool sharesTouchesWith(const UIGestureRecognizer &other) const;
    bool goesWith(UIGestureRecognizer &other);
    bool waitsFor(UIGestureRecognizer &other);
    bool hasToWait();
    bool mayBegin();
    void enter(UIGestureState state);
    bool isRecognized() const;
    void cancel();
    void viewDestroyed();
    void resetIfOver();

    UIView *view_ = nullptr;
    Weak<UIGestureRecognizerDelegate> delegate_;
    std::vector<std::function<void()>> actions_;
    std::vector<Weak<UIGestureRecognizer>> required_;
    UITouches touches_;
    UIGestureState state_ = UIGestureState::Possible;
    UIGestureState wanted_ = UIGestureState::Possible; // recognised, but still waiting for others to fail
    bool enabled_ = true;
    bool cancelsTouchesInView_ = true;
    double touchDelay_ = 0;
};
