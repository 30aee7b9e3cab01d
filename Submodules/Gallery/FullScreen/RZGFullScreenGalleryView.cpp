/*
 * Nests a horizontal pager in a scroll view that moves vertically, so that a picture can be
 * dragged off the screen. While a finger drags, the delegate hears the relative offset; on release
 * it decides whether the picture returns or leaves. decelerateTo() then animates to the centre or
 * one full height away and reports the end. The background lies outside the scroll view and stays
 * in place.
 */
#include "Gallery/FullScreen/RZGFullScreenGalleryView.h"

#include "Gallery/Cells/RZGFullScreenImageCell.h"
#include "Platform/Foundation/DispatchQueue.h"

#include <cmath>

namespace {

class RZGFullScreenEnclosingScrollView : public UIScrollView
{
public:
    // The wheel has no release, so it would push the picture away without dismissing it.
    bool scrollBy(const QPointF &, bool) override { return false; }
};

} // namespace

RZGFullScreenGalleryView::RZGFullScreenGalleryView(Weak<RZGFullScreenGalleryViewDelegate> delegate)
    : delegate_(std::move(delegate)), scrollView_(std::make_shared<RZGFullScreenEnclosingScrollView>())
{
    layout_->setScrollDirection(UICollectionViewScrollDirection::Horizontal);
    layout_->setMinimumLineSpacing(0);
    layout_->setMinimumInteritemSpacing(0);
    collectionView_->setBackgroundView(nullptr);
    collectionView_->setPagingEnabled(true);
    collectionView_->setAllowsSelection(false);
    collectionView_->setShowsHorizontalScrollIndicator(false);

    scrollView_->setDirectionalLockEnabled(true);
    scrollView_->setShowsVerticalScrollIndicator(false);
    scrollView_->setScrollsToTop(false);
    scrollView_->setDelegate(this);
    scrollView_->addSubview(collectionView_);
    addSubview(backgroundView_);
    addSubview(scrollView_);
}

double RZGFullScreenGalleryView::animationDuration(double distance, double speed)
{
    // A distance of 400 at speed 2000 takes 0.2 seconds; 100 at that speed would take 0.05 and is
    // raised to 0.15. Speed 0 gets a fixed time, which also avoids a division by zero.
    return speed > 0 ? std::clamp(distance / speed, 0.15, 0.3) : 0.25;
}

QRectF RZGFullScreenGalleryView::pagerFrame() const
{
    // A view 400 wide gets a pager 440 wide from x = -20. Each cell insets its picture by the same
    // margin, so the picture is 400 wide again and the gap shows only between pages.
    return bounds().adjusted(-RZGFullScreenImageCell::margin, 0, RZGFullScreenImageCell::margin, 0);
}

void RZGFullScreenGalleryView::layoutSubviews()
{
    // Setting the offset below would undo a drag in progress, so only a new size gets through.
    if (scrollView_->frame() == bounds())
        return;
    backgroundView_->setFrame(bounds());
    collectionView_->setFrame(pagerFrame());
    scrollView_->setFrame(bounds());
    scrollView_->setContentSize(bounds().size());
    // The content is as large as the view and could not scroll by itself. The insets let the
    // offset run from minus one height to plus one height, with 0 at rest.
    scrollView_->setContentInset({.top = bounds().height(), .bottom = bounds().height()});
    scrollView_->setContentOffset({});
}

double RZGFullScreenGalleryView::relativeOffset() const
{
    const double height = bounds().height();
    return height > 0 ? std::min(std::abs(scrollView_->contentOffset().y()) / height, 1.0) : 0;
}

void RZGFullScreenGalleryView::scrollViewWillBeginDragging(UIScrollView &)
{
    if (delegate_)
        delegate_->fullScreenGalleryViewWillBeginDragging();
}

void RZGFullScreenGalleryView::scrollViewDidScroll(UIScrollView &)
{
    // The offset also changes during the animation in decelerateTo(), which is not a drag.
    if (delegate_ && scrollView_->isDragging())
        delegate_->fullScreenGalleryViewDidDrag(relativeOffset());
}

void RZGFullScreenGalleryView::scrollViewWillEndDragging(UIScrollView &, const QPointF &velocity, QPointF &target)
{
    // Aims at the present position, so the scroll view does not coast on by itself before
    // decelerateTo() takes over.
    target = scrollView_->contentOffset();
    const bool returns =
        !delegate_ || delegate_->fullScreenGalleryViewShouldDecelerateBack(relativeOffset(), velocity.y());
    // The flick decides the side, and a release at rest falls back on the position: at offset -120
    // with no velocity and a height of 800, the picture leaves towards -800.
    const double direction = std::abs(velocity.y()) > 0.001 ? velocity.y() : target.y();
    const double offset = returns ? 0 : std::copysign(bounds().height(), direction);
    // The scroll view is still ending its drag.
    DispatchQueue::main().async(guarded(this, [this, offset, velocity] { decelerateTo(offset, velocity.y()); }));
}

void RZGFullScreenGalleryView::decelerateTo(double offset, double velocity)
{
    const double distance = std::abs(offset - scrollView_->contentOffset().y());
    const auto ended = [this](bool) {
        setUserInteractionEnabled(true);
        if (delegate_)
            delegate_->fullScreenGalleryViewDidEndDecelerating();
    };
    // Keeps a new drag from starting until the animation has ended.
    setUserInteractionEnabled(false);
    UIView::animate(
        animationDuration(distance, std::abs(velocity) * bounds().height()),
        [&] { scrollView_->setContentOffset({0, offset}); }, guarded(this, ended));
}
