#pragma once

#include "Platform/Scrolling/ScrollIndicators.h"
#include "Platform/Views/UIPanGestureRecognizer.h"
#include "Platform/Views/UIView.h"

class UIPinchGestureRecognizer;
class UIScrollView;

class UIScrollViewDelegate
{
public:
    virtual ~UIScrollViewDelegate() = default;
    virtual void scrollViewDidScroll(UIScrollView &) {}
    virtual void scrollViewWillBeginDragging(UIScrollView &) {}
    // The delegate may choose another place for the movement to end at.
    virtual void scrollViewWillEndDragging(UIScrollView &, const QPointF & /*velocity*/, QPointF & /*target*/) {}
    virtual void scrollViewDidEndDragging(UIScrollView &, bool /*willDecelerate*/) {}
    virtual void scrollViewWillBeginDecelerating(UIScrollView &) {}
    virtual void scrollViewDidEndDecelerating(UIScrollView &) {}
    virtual void scrollViewDidEndScrollingAnimation(UIScrollView &) {}
    virtual bool scrollViewShouldScrollToTop(UIScrollView &) { return true; }
    virtual void scrollViewDidScrollToTop(UIScrollView &) {}
    virtual std::shared_ptr<UIView> viewForZooming(UIScrollView &) { return nullptr; }
    virtual void scrollViewDidZoom(UIScrollView &) {}
    virtual void scrollViewDidEndZooming(UIScrollView &, double /*scale*/) {}
};

enum class UIKeyboardDismissMode { None, OnDrag, Interactive };

// Shows a part of something larger, which the finger moves: with inertia, a bounce at the ends, and pages if wanted.
// Offsets are kept as the origin of the bounds.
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
    // The nearest offset at which the content fills the view.
    QPointF clamped(const QPointF &offset) const;

    virtual bool isScrollEnabled() const { return pan_->isEnabled(); }
    virtual void setScrollEnabled(bool enabled) { pan_->setEnabled(enabled); }
    bool isPagingEnabled() const { return pages_; }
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
    // What the velocity keeps of itself each thousandth of a second.
    void setDecelerationRate(double rate) { decelerationRate_ = rate; }
    static constexpr double normalRate = 0.998, fastRate = 0.99;
    void setDelaysContentTouches(bool delays) { pan_->setTouchDelay(delays ? 0.15 : 0); }
    void setKeyboardDismissMode(UIKeyboardDismissMode mode) { keyboardDismissMode_ = mode; }

    bool isDragging() const { return dragging_; }
    bool isTracking() const { return pan_->numberOfTouches() > 0; }
    bool isDecelerating() const { return bool(movement_) && !animated_; }

    double zoomScale() const { return zoomScale_; }
    void setZoomScale(double scale, bool animated = false);
    void setMinimumZoomScale(double scale) { minimumZoomScale_ = scale; }
    void setMaximumZoomScale(double scale) { maximumZoomScale_ = scale; }
    void zoomToRect(const QRectF &rect, bool animated);

    void setDelegate(Weak<UIScrollViewDelegate> delegate) { delegate_ = std::move(delegate); }
    UIScrollViewDelegate *delegate() const { return delegate_.get(); }
    const std::shared_ptr<UIPanGestureRecognizer> &panGestureRecognizer() const { return pan_; }

    void setBounds(const QRectF &bounds) override;
    void layoutSubviews() override;
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;
    // Touches on a scroll view don't reach what it stands in.
    void touchesBegan(const UITouches &, const UIEvent &) override {}
    void touchesMoved(const UITouches &, const UIEvent &) override {}
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void touchesCancelled(const UITouches &, const UIEvent &) override {}
    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override;
    bool scrollBy(const QPointF &delta, bool animated) override;
    void scrollIntoView(const QRectF &rect) override;

protected:
    virtual void didScroll() {}
    // Where the content may come to rest near the place that a finger has sent it to.
    virtual QPointF restingOffset(const QPointF &proposed, const QPointF & /*velocity*/) { return proposed; }
    // Asks the delegate.
    virtual void willEndDragging(const QPointF &velocity, QPointF &target);
    // For content that turns out longer or shorter than it was thought to be: what is seen stays where it is, and so
    // does every movement.
    void shiftContentOffset(const QPointF &shift);
    // The bounds have changed at once; they are seen to move there.
    void animateBoundsFrom(const QRectF &bounds, double duration);
    // Where a movement that the program asked for ends.
    std::optional<QPointF> glideTarget() const { return animated_ ? std::optional(glideTarget_) : std::nullopt; }
    void setGlideTarget(const QPointF &target) { glideTarget_ = target; }

private:
    bool scrollsContent() const override { return true; }
    void setScrolledSize(const QSizeF &size) override;
    QRectF reachable() const; // of the offset
    bool scrolls(Qt::Orientation direction) const;
    void hold();
    void followFinger();
    void beginDragging();
    void drag();
    void panEnded();
    // What a movement does in a frame.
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
    void pinch();
    void showIndicators();

    QSizeF contentSize_;
    UIEdgeInsets contentInset_;
    Weak<UIScrollViewDelegate> delegate_;
    std::shared_ptr<UIPanGestureRecognizer> pan_;
    std::shared_ptr<UIPinchGestureRecognizer> pinch_;
    ScrollIndicators indicators_{*this};
    Subscription movement_;
    int movements_ = 0; // begun so far

    QPointF dragStart_; // the offset, without the resistance at the ends
    QPointF glideStart_, glideTarget_;
    std::optional<Qt::Orientation> lockedTo_;
    double zoomScale_ = 1, minimumZoomScale_ = 1, maximumZoomScale_ = 1;
    double decelerationRate_ = normalRate;
    UIKeyboardDismissMode keyboardDismissMode_ = UIKeyboardDismissMode::None;
    bool dragging_ = false;
    bool isHeld_ = false;   // a finger has stopped the movement and not moved since
    bool animated_ = false; // the movement was asked for by the program
    bool pages_ = false;
    bool bounces_ = true;
    bool alwaysBouncesVertically_ = false, alwaysBouncesHorizontally_ = false;
    bool locksDirection_ = false;
    bool showsVerticalIndicator_ = true, showsHorizontalIndicator_ = true;
    bool scrollsToTop_ = true;
};
