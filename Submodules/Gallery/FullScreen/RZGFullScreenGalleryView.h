#pragma once

#include "Gallery/RZGGalleryView.h"

// Told about vertical drags. The relative offset is the distance from the centre, as a fraction of the height.
class RZGFullScreenGalleryViewDelegate
{
public:
    virtual ~RZGFullScreenGalleryViewDelegate() = default;
    virtual void fullScreenGalleryViewWillBeginDragging() = 0;
    virtual void fullScreenGalleryViewDidDrag(double relativeOffset) = 0;
    // False lets the picture leave the screen. The velocity is in points per millisecond.
    virtual bool fullScreenGalleryViewShouldDecelerateBack(double relativeOffset, double velocity) = 0;
    virtual void fullScreenGalleryViewDidEndDecelerating() = 0;
};

// A horizontal pager inside a scroll view with which it can be dragged up or down, off the screen.
class RZGFullScreenGalleryView : public RZGGalleryView, public UIScrollViewDelegate
{
public:
    explicit RZGFullScreenGalleryView(Weak<RZGFullScreenGalleryViewDelegate> delegate);

    // In seconds; the speed is in points per second.
    static double animationDuration(double distance, double speed);

    UIView &backgroundView() const override { return *backgroundView_; }
    QSizeF availableSize() const override { return pagerFrame().size(); }
    void layoutSubviews() override;

    void scrollViewWillBeginDragging(UIScrollView &) override;
    void scrollViewDidScroll(UIScrollView &) override;
    void scrollViewWillEndDragging(UIScrollView &, const QPointF &velocity, QPointF &target) override;

private:
    QRectF pagerFrame() const;
    double relativeOffset() const;
    void decelerateTo(double offset, double velocity);

    const Weak<RZGFullScreenGalleryViewDelegate> delegate_;
    const std::shared_ptr<UIView> backgroundView_ = std::make_shared<UIView>();
    const std::shared_ptr<UIScrollView> scrollView_;
};
