#pragma once

#include "Platform/Scrolling/ScrollIndicators.h"
#include "Platform/Scrolling/ScrollZoom.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/UIView.h"

class UIScrollView;

class UIScrollViewDelegate
{
public:
    virtual ~UIScrollViewDelegate() = default;
    virtual void scrollViewDidScroll(UIScrollView &) {}
    virtual void scrollViewWillBeginDragging(UIScrollView &) {}
    // The delegate may change the target offset.
    virtual void scrollViewWillEndDragging(UIScrollView &, const QPointF & /*velocity*/, QPointF & /*target*/) {}
    virtual void scrollViewDidEndDragging(UIScrollView &, bool /*willDecelerate*/) {}
    virtual void scrollViewWillBeginDecelerating(UIScrollView &) {}
    // Also ends movements by wheel, trackpad, keys and screen readers.
    virtual void scrollViewDidEndDecelerating(UIScrollView &) {}
    // Ends only animations that the program has started.
    virtual void scrollViewDidEndScrollingAnimation(UIScrollView &) {}
    virtual bool scrollViewShouldScrollToTop(UIScrollView &) { return true; }
    virtual void scrollViewDidScrollToTop(UIScrollView &) {}
    virtual std::shared_ptr<UIView> viewForZooming(UIScrollView &) { return nullptr; }
    virtual void scrollViewDidZoom(UIScrollView &) {}
    virtual void scrollViewDidEndZooming(UIScrollView &, double /*scale*/) {}
};

// A drag closes the keyboard at once, or pushes it down with the finger.
enum class UIKeyboardDismissMode { None, OnDrag, Interactive };

// A scrollable view with inertia, bouncing and optional paging. The content offset is the origin of the bounds.
class UIScrollView : public UIView
{
public:
    explicit UIScrollView(const QRectF &frame = {});
    const Fields &fields() const override;

    QPointF contentOffset() const { return bounds().topLeft(); }
    void setContentOffset(const QPointF &offset) { setContentOffset(offset, false); }
    virtual void setContentOffset(const QPointF &offset, bool animated);
    const QSizeF &contentSize() const { return contentSize_; }
    virtual void setContentSize(const QSizeF &size);
    virtual UIEdgeInsets contentInset() const { return contentInset_; }
    virtual void setContentInset(const UIEdgeInsets &insets);
    virtual void scrollRectToVisible(const QRectF &rect, bool animated);
    void scrollToTop();
    // The nearest offset without overscroll.
    QPointF clamped(const QPointF &offset) const;

    virtual bool isScrollEnabled() const { return pan_->isEnabled(); }
    virtual void setScrollEnabled(bool enabled) { pan_->setEnabled(enabled); }
    void setPagingEnabled(bool pages) { pages_ = pages; }
    bool bounces() const { return bounces_; }
    void setBounces(bool bounces) { bounces_ = bounces; }
    void setAlwaysBounceVertical(bool bounces) { alwaysBouncesVertically_ = bounces; }
    void setAlwaysBounceHorizontal(bool bounces) { alwaysBouncesHorizontally_ = bounces; }
    void setDirectionalLockEnabled(bool locks) { locksDirection_ = locks; }
    void setShowsVerticalScrollIndicator(bool shows) { showsVerticalIndicator_ = shows; }
    void setShowsHorizontalScrollIndicator(bool shows) { showsHorizontalIndicator_ = shows; }
    void flashScrollIndicators();
    void setScrollsToTop(bool scrolls) { scrollsToTop_ = scrolls; }
    bool scrollsToTop() const { return scrollsToTop_; }
    // The fraction of the velocity that remains after each millisecond.
    void setDecelerationRate(double rate) { decelerationRate_ = rate; }
    static constexpr double normalRate = 0.998, fastRate = 0.99;
    void setDelaysContentTouches(bool delays) { pan_->setTouchDelay(delays ? 0.15 : 0); }
    void setKeyboardDismissMode(UIKeyboardDismissMode mode) { keyboardDismissMode_ = mode; }

    bool isDragging() const { return dragging_; }
    bool isTracking() const { return pan_->numberOfTouches() > 0; }
    bool isDecelerating() const { return bool(movement_) && !animated_; }

    double zoomScale() const { return zoom_.scale(); }
    void setZoomScale(double scale, bool animated = false) { zoom_.setScale(scale, animated); }
    double maximumZoomScale() const { return zoom_.maximum(); }
    void setMaximumZoomScale(double scale) { zoom_.setMaximum(scale); }
    void zoomToRect(const QRectF &rect, bool animated) { zoom_.zoomToRect(rect, animated); }

    void setDelegate(Weak<UIScrollViewDelegate> delegate) { delegate_ = std::move(delegate); }
    UIScrollViewDelegate *delegate() const { return delegate_.get(); }
    const std::shared_ptr<UIPanGestureRecognizer> &panGestureRecognizer() const { return pan_; }

    void setBounds(const QRectF &bounds) override;
    void layoutSubviews() override;
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;
    // Touches on a scroll view aren't forwarded to its superview.
    void touchesBegan(const UITouches &, const UIEvent &) override {}
    void touchesMoved(const UITouches &, const UIEvent &) override {}
    void touchesEnded(const UITouches &, const UIEvent &) override {}
    void touchesCancelled(const UITouches &, const UIEvent &) override {}
    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override;
    bool scrollBy(const QPointF &delta, bool animated) override;
    bool zoomBy(double factor, const QPointF &point) override { return zoom_.zoomBy(factor, point); }
    void scrollIntoView(const QRectF &rect) override;

protected:
    virtual void didScroll() {}
    // Calls the delegate.
    virtual void willEndDragging(const QPointF &velocity, QPointF &target);
    // Shifts the offset and any running drag or animation, so that the visible content stays put when estimated sizes
    // are corrected.
    void shiftContentOffset(const QPointF &shift);
    // Animates from the given old bounds to the current ones.
    void animateBoundsFrom(const QRectF &bounds, double duration);
    // The target of a running programmatic scroll animation.
    std::optional<QPointF> glideTarget() const { return animated_ ? std::optional(glideTarget_) : std::nullopt; }
    void setGlideTarget(const QPointF &target) { glideTarget_ = target; }

private:
    friend class ScrollZoom;

    bool scrollsContent() const override { return true; }
    void setScrolledSize(const QSizeF &size) override;
    QRectF reachable() const; // the range of valid offsets
    bool scrolls(Qt::Orientation direction) const;
    void hold();
    void letGo();
    void followFinger();
    void beginDragging();
    void drag();
    void dragKeyboard(const char *what, double value) const;
    void panEnded();
    // The result of one animation frame.
    struct Step
    {
        QPointF offset;
        bool isLast;
    };
    void move(std::function<Step()> next);
    void decelerate(const QPointF &velocity);
    void glideTo(const QPointF &target, const QPointF &velocity);
    void coastTo(const QPointF &target, const QPointF &velocity);
    void stop();
    void endMovement();
    void endAfterPause();
    void showIndicators();

    QSizeF contentSize_;
    QSizeF laidOutSize_; // its own
    UIEdgeInsets contentInset_;
    Weak<UIScrollViewDelegate> delegate_;
    std::shared_ptr<UIPanGestureRecognizer> pan_;
    ScrollZoom zoom_{*this};
    ScrollIndicators indicators_{*this};
    Subscription movement_;
    Subscription pause_; // after a movement without animation
    int movements_ = 0;  // number of animations started

    QPointF dragStart_; // the offset without rubber-banding
    QPointF glideStart_, glideTarget_;
    std::optional<Qt::Orientation> lockedTo_;
    double decelerationRate_ = normalRate;
    UIKeyboardDismissMode keyboardDismissMode_ = UIKeyboardDismissMode::None;
    bool dragging_ = false;
    bool isHeld_ = false;   // a touch stopped the scrolling and hasn't moved since
    bool animated_ = false; // the running animation is programmatic or that of a wheel
    bool isTurned_ = false; // the running animation is that of a wheel
    bool pages_ = false;
    bool bounces_ = true;
    bool alwaysBouncesVertically_ = false, alwaysBouncesHorizontally_ = false;
    bool locksDirection_ = false;
    bool showsVerticalIndicator_ = true, showsHorizontalIndicator_ = true;
    bool scrollsToTop_ = true;
};
