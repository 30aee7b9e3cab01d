/*
 * Pages through a list of photos with just three image views, for the current page and its two
 * neighbours. currentIndex_ decides where these views lie and what they load. New photos,
 * setCurrentIndex() and a new size go through showPages(), which also sets the outer scroll view's
 * offset, while a swipe goes from scrollViewDidScroll() straight to showPhotos(). When a photo
 * arrives, positionImages() runs again, since its size may change its frame.
 */
#include "UI/PhotoStrips/PhotoPagingView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

#include <QScopedValueRollback>

PhotoPagingView::PhotoPagingView(const QRectF &frame, std::vector<PhotoURL> photoURLs)
    : UIView(frame), theScrollView_(std::make_shared<UIScrollView>()),
      currentScrollView_(std::make_shared<UIScrollView>()), previousImageView_(std::make_shared<URLImageView>()),
      currentImageView_(std::make_shared<URLImageView>()), nextImageView_(std::make_shared<URLImageView>()),
      photoURLs_(std::move(photoURLs))
{
    for (const auto &scrollView : {theScrollView_, currentScrollView_}) {
        scrollView->setShowsHorizontalScrollIndicator(false);
        scrollView->setShowsVerticalScrollIndicator(false);
        scrollView->setScrollsToTop(false);
        scrollView->setDelegate(this);
    }
    for (const auto &view : {previousImageView_, currentImageView_, nextImageView_}) {
        view->setCornerRadius(0);
        view->setDelegate(this);
    }
    theScrollView_->setPagingEnabled(true);
    setAllowsZooming(true);
    zoomedPage_->setIsAccessibilityElement(true);
    zoomedPage_->setAccessibilityTraits(TraitImage);
    zoomedPage_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (delegate_)
            delegate_->didTapPhotoAtIndex(currentIndex_);
    }));

    // The outer scroll view pages, and the inner one lies on the current page and zooms
    // zoomedPage_ with the photo inside. As zoomedPage_ covers the page, taps beside a small photo
    // count too.
    zoomedPage_->addSubview(currentImageView_);
    currentScrollView_->addSubview(zoomedPage_);
    theScrollView_->addSubview(previousImageView_);
    theScrollView_->addSubview(nextImageView_);
    theScrollView_->addSubview(currentScrollView_);
    addSubview(theScrollView_);
}

void PhotoPagingView::setPhotoURLs(std::vector<PhotoURL> photos)
{
    photoURLs_ = std::move(photos);
    // With index 5, a list of 6 photos keeps the page and one of 5 goes back to the first. The
    // delegate isn't told.
    if (currentIndex_ >= std::ssize(photoURLs_))
        currentIndex_ = 0;
    showPages();
}

void PhotoPagingView::setScalePhotosToFill(bool fills)
{
    scalePhotosToFill_ = fills;
    for (const auto &view : {previousImageView_, currentImageView_, nextImageView_})
        view->setFill(fills);
    // This moves the views but reloads nothing: photos already requested keep the size that
    // loadImage() chose for them.
    positionImages();
}

void PhotoPagingView::setAllowsZooming(bool allows)
{
    constexpr double maximumZoom = 4;
    currentScrollView_->setMaximumZoomScale(allows ? maximumZoom : 1);
}

void PhotoPagingView::setCurrentIndex(int index, bool animated)
{
    if (index == currentIndex_ || index < 0 || index >= std::ssize(photoURLs_))
        return;
    // A jump of any length slides by one page: from 2 to 7 the animation starts at page 6, from 7
    // to 2 at page 3. showPages() has already put the neighbour's photo there.
    const int neighbour = index > currentIndex_ ? index - 1 : index + 1;
    currentIndex_ = index;
    showPages();
    if (animated) {
        // showPages() has restored the flag on its return, so it is raised again for the two
        // offsets set here.
        const QScopedValueRollback moving(isMovingPages_, true);
        theScrollView_->setContentOffset(pageAt(neighbour).topLeft());
        UIView::animate(0.2, [&] { theScrollView_->setContentOffset(pageAt(index).topLeft()); });
    }
    if (delegate_)
        delegate_->didSwipeToPhotoAtIndex(index);
}

void PhotoPagingView::layoutSubviews()
{
    UIView::layoutSubviews();
    // Only a new size rebuilds the pages, since showPages() resets the zoom and loads the photos
    // again.
    if (theScrollView_->frame() != bounds())
        showPages();
}

QRectF PhotoPagingView::pageAt(int index) const
{
    // With a width of 320, page 2 starts at x 640. Page -1 starts at -320, where the hidden
    // previous view lies on the first page.
    return bounds().translated(index * bounds().width(), 0);
}

QRectF PhotoPagingView::photoFrame(const URLImageView &view, const QRectF &page) const
{
    if (scalePhotosToFill_ || !view.isLoaded())
        return page;
    // Takes the smaller size in each direction: on a page of 320 x 180, a photo of 200 x 100 keeps
    // its size and is centred at 60, 40.
    QRectF frame({}, view.image().size().boundedTo(page.size()));
    frame.moveCenter(page.center());
    return frame;
}

void PhotoPagingView::showPages()
{
    // Without a size there are no pages yet. The first layout with one calls this again.
    if (bounds().isEmpty())
        return;
    const QScopedValueRollback moving(isMovingPages_, true);
    theScrollView_->setFrame(bounds());
    theScrollView_->setContentSize({bounds().width() * double(photoURLs_.size()), bounds().height()});
    theScrollView_->setContentOffset(pageAt(currentIndex_).topLeft());
    showPhotos();
}

void PhotoPagingView::showPhotos()
{
    const int count = int(photoURLs_.size());
    // The zoom is undone before the frames are set, so that the new page doesn't take over the
    // scale of the last one.
    currentScrollView_->setZoomScale(1);
    currentScrollView_->setFrame(pageAt(currentIndex_));
    currentScrollView_->setContentSize(bounds().size());
    zoomedPage_->setFrame(bounds());
    zoomedPage_->setAccessibilityLabel(translatedStringForTag("hotel_photo_position", currentIndex_ + 1, count));

    loadImage(*currentImageView_, currentIndex_);
    loadImage(*nextImageView_, currentIndex_ + 1);
    loadImage(*previousImageView_, currentIndex_ - 1);
    positionImages();
}

void PhotoPagingView::positionImages()
{
    previousImageView_->setFrame(photoFrame(*previousImageView_, pageAt(currentIndex_ - 1)));
    // The current photo lies inside zoomedPage_, so its page starts at 0, while the neighbours use
    // the outer scroll view's coordinates.
    currentImageView_->setFrame(photoFrame(*currentImageView_, bounds()));
    nextImageView_->setFrame(photoFrame(*nextImageView_, pageAt(currentIndex_ + 1)));
}

void PhotoPagingView::loadImage(URLImageView &view, int index)
{
    view.stopLoading();
    view.setHidden(index < 0 || index >= std::ssize(photoURLs_));
    if (view.isHidden())
        return view.unsetImage();
    const auto photo = std::make_shared<URLImage>(photoURLs_[index].URL);
    // Page size is enough only for a photo that fills the page and can't be zoomed. Otherwise no
    // size is set, as zooming needs the detail and photoFrame() the photo's own size.
    if (scalePhotosToFill_ && currentScrollView_->maximumZoomScale() == 1)
        photo->setFilledSize(bounds().size());
    view.setPhoto(photo);
    view.loadImage();
}

void PhotoPagingView::scrollViewDidScroll(UIScrollView &scrollView)
{
    if (isMovingPages_ || bounds().isEmpty())
        return;
    if (!std::exchange(userScrolled_, true) && !trackingCategory_.isEmpty())
        GoogleAnalyticsHelper::trackEvent("user_scrolled", trackingCategory_);
    // Both scroll views report here. Panning a zoomed photo counts as the first scroll but can't
    // change the page.
    if (&scrollView != theScrollView_.get())
        return;
    // The page changes once a neighbour fills the view, which a quick second swipe can pass without resting there.
    const double position = scrollView.contentOffset().x() / bounds().width();
    const int page = qRound(position);
    // From page 2, position 2.6 rounds to 3 but is only 0.6 away, so nothing changes yet, while
    // 3.0 or 3.4 makes page 3 current. Bouncing past either end gives no valid page.
    if (std::abs(position - currentIndex_) < 0.999 || page < 0 || page >= std::ssize(photoURLs_))
        return;
    currentIndex_ = page;
    // showPages() would set the offset while the swipe is still under way.
    showPhotos();
    if (delegate_)
        delegate_->didSwipeToPhotoAtIndex(page);
}

std::shared_ptr<UIView> PhotoPagingView::viewForZooming(UIScrollView &scrollView)
{
    return &scrollView == currentScrollView_.get() ? zoomedPage_ : nullptr;
}
