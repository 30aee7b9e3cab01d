/*
 * Shows a picture fitted and centred in a scroll view, and enlarges it by pinch or double tap.
 * Both a new picture and a new size go through fitPicture(), which returns to scale 1, sizes the
 * document view and derives the zoom limit. centerPicture() then places the picture, and does so
 * again at each zoom step. Listeners learn of zooming through notifications that carry this view.
 */
#include "Gallery/Cells/RZGFullScreenGalleryImageView.h"

#include "Gallery/Navigation/RZGExtensions.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <cmath>

namespace {

// Leaves a sideways drag to the pager once the picture's edge is reached.
class ZoomingScrollView : public UIScrollView
{
public:
    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override
    {
        if (&recognizer == panGestureRecognizer().get() && isDraggedPastSide())
            return false;
        return UIScrollView::gestureRecognizerShouldBegin(recognizer);
    }

private:
    bool isDraggedPastSide() const
    {
        // With the offset at 0, a drag of 30 to the right asks for -30 and is clamped back to 0.
        // The travel is then 0, so the pan is refused.
        const QPointF drag = panGestureRecognizer()->translationIn(this);
        const double travel = clamped(contentOffset() - drag).x() - contentOffset().x();
        return std::abs(drag.x()) > std::abs(drag.y()) && std::abs(travel) < 1;
    }
};

// Enough to fill the screen and to show every pixel.
double maximumZoomScale(const QSizeF &picture, const QSizeF &fitted, const QSizeF &screen)
{
    // A 4000 x 3000 picture fitted as 400 x 300 on a 400 x 800 screen gives 4, 1, 2.67, 10 and
    // 3.75, so the limit is 10. The fitted size must not be empty, as it is a divisor.
    return std::round(std::max({4.0, screen.width() / fitted.width(), screen.height() / fitted.height(),
                                picture.width() / screen.width(), picture.height() / screen.height()}));
}

} // namespace

RZGFullScreenGalleryImageView::RZGFullScreenGalleryImageView()
    : scrollView_(std::make_shared<ZoomingScrollView>()),
      doubleTap_(std::make_shared<RZGExclusiveTapGestureRecognizer>([this] { handleDoubleTap(); }))
{
    scrollView_->setShowsHorizontalScrollIndicator(false);
    scrollView_->setShowsVerticalScrollIndicator(false);
    scrollView_->setDelegate(this);
    scrollView_->addSubview(documentView_);
    addSubview(scrollView_);
    doubleTap_->setNumberOfTapsRequired(2);
    addGestureRecognizer(doubleTap_);
}

QRectF RZGFullScreenGalleryImageView::fittedRect(const QSizeF &picture, const QRectF &bounds)
{
    // Without this, scaled() would return the whole bounds for a picture of no size.
    if (picture.isEmpty())
        return {};
    const QSizeF size = picture.scaled(bounds.size(), Qt::KeepAspectRatio);
    QRectF rect(0, 0, std::floor(size.width()), std::floor(size.height()));
    rect.moveCenter(bounds.center());
    return rect;
}

void RZGFullScreenGalleryImageView::setImage(const UIImage &image)
{
    // Setting the same bitmap again must not reset the user's zoom.
    if (image.bitmap().cacheKey() == this->image().bitmap().cacheKey())
        return;
    documentView_->setImage(image);
    fitPicture();
}

void RZGFullScreenGalleryImageView::layoutSubviews()
{
    // A layout pass at an unchanged size keeps zoom and scroll position.
    if (scrollView_->frame() == bounds())
        return;
    scrollView_->setFrame(bounds());
    fitPicture();
}

void RZGFullScreenGalleryImageView::fitPicture()
{
    // The frame and content size below are meant for scale 1. The end of zooming is reported by
    // hand, so that a reset from code also posts the show notification.
    if (scrollView_->zoomScale() != 1) {
        scrollView_->setZoomScale(1);
        scrollViewDidEndZooming(*scrollView_, 1);
    }
    const QSizeF screen = scrollView_->bounds().size();
    const QSizeF fitted = fittedRect(image().size(), {QPointF(), screen}).size();
    documentView_->setFrame({QPointF(), fitted});
    scrollView_->setContentSize(fitted);
    scrollView_->setContentOffset({});
    scrollView_->setMaximumZoomScale(fitted.isEmpty() ? 1 : maximumZoomScale(image().size(), fitted, screen));
    centerPicture();
}

void RZGFullScreenGalleryImageView::centerPicture()
{
    const QSizeF size = documentView_->frame().size();
    // A 400 x 300 picture on a 400 x 800 screen leaves 0 x 500 and starts at (0, 250). Once it
    // outgrows the screen, the spare room is 0, never negative.
    const QSizeF spare = (scrollView_->bounds().size() - size).expandedTo({0, 0});
    documentView_->setFrame({QPointF(spare.width(), spare.height()) / 2, size});
}

void RZGFullScreenGalleryImageView::handleDoubleTap()
{
    if (scrollView_->zoomScale() > 1)
        scrollView_->setZoomScale(1, true);
    else
        rzg_zoomToPoint(*scrollView_, doubleTap_->locationIn(documentView_.get()), true);
}

void RZGFullScreenGalleryImageView::scrollViewDidZoom(UIScrollView &)
{
    if (scrollView_->zoomScale() > 1)
        NotificationCenter::post(HPFullScreenImageShouldHideHUD, this);
    centerPicture();
}

void RZGFullScreenGalleryImageView::scrollViewDidEndZooming(UIScrollView &, double scale)
{
    if (scale == 1)
        NotificationCenter::post(HPFullScreenImageShouldShowHUD, this);
}
