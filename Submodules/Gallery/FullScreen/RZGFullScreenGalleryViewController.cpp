/*
 * Runs the full-screen gallery: paging, the overlay, zooming and the transitions in and out.
 * Paging ends in didSettleOnPage(), which selects the page, tells the delegate and brings the
 * guest info back. The overlay follows both taps and zoom notifications, and all changes to its
 * hidden state go through setAuxiliaryViewHidden(). Vertical drags go to the swipe dismissal,
 * whose transition takes precedence when the gallery closes.
 */
#include "Gallery/FullScreen/RZGFullScreenGalleryViewController.h"

#include "Gallery/Cells/RZGFullScreenImageCell.h"
#include "Gallery/Transitions/RZGFadeTransition.h"
#include "Gallery/Transitions/RZGFullScreenGalleryDismissalTransition.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"

RZGFullScreenGalleryViewController::RZGFullScreenGalleryViewController(RZGImages images,
                                                                       std::shared_ptr<RZGImage> selectedImage)
    : RZGGalleryViewController(std::move(images), std::move(selectedImage))
{
    setAutomaticallyAdjustsScrollViewInsets(false);
    setBackgroundColor(Qt::white);
}

const Fields &RZGFullScreenGalleryViewController::fields() const
{
    // Adds to the inherited table. The name must match the one given to change() in
    // setAuxiliaryViewHidden().
    static const Fields table = RZGGalleryViewController::fields().with({observable("auxiliaryViewHidden")});
    return table;
}

std::shared_ptr<RZGGalleryView> RZGFullScreenGalleryViewController::makeGalleryView()
{
    // The swipe dismissal is the view's delegate, so vertical drags bypass this controller.
    return std::make_shared<RZGFullScreenGalleryView>(&swipeDismissal_);
}

std::shared_ptr<RZGImageCell> RZGFullScreenGalleryViewController::makeCell() const
{
    return std::make_shared<RZGFullScreenImageCell>(resources());
}

// Appearance

void RZGFullScreenGalleryViewController::viewDidLoad()
{
    RZGGalleryViewController::viewDidLoad();
    tap_ = std::make_shared<UITapGestureRecognizer>(guarded(this, [this] { handleTap(); }));
    tap_->setDelegate(this);
    view()->addGestureRecognizer(tap_);
}

void RZGFullScreenGalleryViewController::viewWillAppear(bool animated)
{
    RZGGalleryViewController::viewWillAppear(animated);
    setNavigationBarAlpha(0);
}

void RZGFullScreenGalleryViewController::viewDidAppear(bool animated)
{
    RZGGalleryViewController::viewDidAppear(animated);
    zoomObservations_.on(HPFullScreenImageShouldHideHUD, [this] { setHiddenByZoom(true); });
    zoomObservations_.on(HPFullScreenImageShouldShowHUD, [this] { setHiddenByZoom(false); });
    // Fades to 0 when guest photos are off or the author is unknown, so no outdated text stays
    // visible.
    fadeGuestInfoView(isGuestPhotosShown() && updateGuestInfo() ? 1 : 0);
    // A swipe from the edge turns the page here.
    if (auto *navigation = navigationController(*this))
        navigation->interactivePopGestureRecognizer()->setEnabled(false);
}

void RZGFullScreenGalleryViewController::viewWillDisappear(bool animated)
{
    RZGGalleryViewController::viewWillDisappear(animated);
    zoomObservations_.clear();
    setNavigationBarAlpha(1);
    // The recognizer belongs to the navigation controller and serves its other screens too, so it
    // must be enabled again on leaving. The same goes for the bar's alpha above.
    if (auto *navigation = navigationController(*this))
        navigation->interactivePopGestureRecognizer()->setEnabled(true);
}

void RZGFullScreenGalleryViewController::setNavigationBarAlpha(double alpha)
{
    const auto *navigation = navigationController(*this);
    if (!navigation)
        return;
    const auto bar = navigation->navigationBar();
    // During a transition the bar fades along with it; otherwise the alpha takes effect at once.
    if (const auto coordinator = transitionCoordinator())
        coordinator->animateAlongsideTransition([bar, alpha](auto &) { bar->setAlpha(alpha); });
    else
        bar->setAlpha(alpha);
}

void RZGFullScreenGalleryViewController::viewWillTransitionToSize(const QSizeF &size,
                                                                  UIViewControllerTransitionCoordinator &coordinator)
{
    RZGGalleryViewController::viewWillTransitionToSize(size, coordinator);
    // Without a loaded large picture there is nothing to cover the pager with.
    if (!isVisible() || !selectedImage() || selectedImage()->loadedFullScreen().isNull())
        return;
    // Covers the pager while its pages are resized.
    const auto cover = std::make_shared<RZGFullScreenGalleryImageView>();
    cover->setFrame(view()->bounds());
    cover->setAutoresizingMask(FlexibleSize);
    cover->setBackgroundColor(galleryView().backgroundView().backgroundColor());
    cover->setImage(selectedImage()->loadedFullScreen());
    view()->addSubview(cover);
    // The cover was added last and would otherwise hide the overlay.
    if (auxiliaryView_)
        view()->bringSubviewToFront(auxiliaryView_.get());
    // There is nothing to animate alongside; the second callback removes the cover when the
    // transition is over.
    coordinator.animateAlongsideTransition({}, [cover](auto &) { cover->removeFromSuperview(); });
}

// Overlay

void RZGFullScreenGalleryViewController::setAuxiliaryView(std::shared_ptr<RZGAuxiliaryView> overlay)
{
    if (const auto previous = std::exchange(auxiliaryView_, std::move(overlay)))
        previous->removeFromSuperview();
    if (!auxiliaryView_)
        return;
    // A new overlay takes on the present hidden state, since setAuxiliaryViewHidden() does nothing
    // when the state is unchanged.
    auxiliaryView_->setAlpha(auxiliaryViewHidden_ ? 0 : 1);
    addFillingSubview(*view(), auxiliaryView_);
}

void RZGFullScreenGalleryViewController::setAuxiliaryViewHidden(bool hidden, bool animated)
{
    if (!change("auxiliaryViewHidden", auxiliaryViewHidden_, hidden))
        return;
    UIView::animate(animated ? 0.3 : 0, [&] {
        if (auxiliaryView_)
            auxiliaryView_->setAlpha(hidden ? 0 : 1);
        galleryView().backgroundView().setBackgroundColor(hidden ? fullscreenBackgroundColor_ : backgroundColor());
    });
}

void RZGFullScreenGalleryViewController::handleTap()
{
    // An image that still has to be requested uses up the tap, and the overlay stays as it is. A
    // tap beside the images toggles the overlay.
    const auto image = imageAtIndexPath(collectionView().indexPathForItemAtPoint(tap_->locationIn(&collectionView())));
    if (!image || !requestImageIfNecessary(image))
        setAuxiliaryViewHidden(!auxiliaryViewHidden_, true);
}

bool RZGFullScreenGalleryViewController::gestureRecognizerShouldRequireFailureOf(UIGestureRecognizer &,
                                                                                 UIGestureRecognizer &other)
{
    // The single tap waits for the double tap alone, so other recognizers do not delay it.
    return dynamic_cast<RZGExclusiveTapGestureRecognizer *>(&other);
}

void RZGFullScreenGalleryViewController::setHiddenByZoom(bool hidden)
{
    // The hide notification comes at each zoom step, and one is enough. The check also matters for
    // a pinch that ends at the fitted size without exceeding it: it must not bring back an overlay
    // that a tap has hidden.
    if (std::exchange(hiddenByZoom_, hidden) == hidden)
        return;
    tap_->setEnabled(!hidden);
    // Hides at once, but fades back in.
    setAuxiliaryViewHidden(hidden, !hidden);
}

void RZGFullScreenGalleryViewController::setGuestInfoView(std::shared_ptr<UIView> view)
{
    // The view is placed inside the overlay, so setAuxiliaryView() has to come first. It starts
    // transparent and is shown by fadeGuestInfoView(); touches go through it to the overlay.
    Q_ASSERT(auxiliaryView_);
    guestInfoView_ = std::move(view);
    guestInfoView_->setAlpha(0);
    guestInfoView_->setUserInteractionEnabled(false);
    addConstrainedSubviews(*auxiliaryView_, {guestInfoView_});
    activate({
        guestInfoView_->leading() == auxiliaryView_->leading(),
        guestInfoView_->trailing() == auxiliaryView_->trailing(),
        guestInfoView_->top() == auxiliaryView_->top() + 64,
    });
}

void RZGFullScreenGalleryViewController::fadeGuestInfoView(double alpha)
{
    if (guestInfoView_)
        UIView::animate(0.15, [&] { guestInfoView_->setAlpha(alpha); });
}

// Paging

double RZGFullScreenGalleryViewController::pagePosition()
{
    // With pages 440 wide, offset 880 is position 2 and offset 1100 is 2.5, which currentPage()
    // rounds to 3. Before the first layout the width is 0, and so is the position.
    const double width = collectionView().bounds().width();
    return width > 0 ? collectionView().contentOffset().x() / width : 0;
}

int RZGFullScreenGalleryViewController::currentPage()
{
    // The limits hold while the pager is pulled past either end. Without images the upper limit is
    // -1, so max() comes last to give 0.
    return std::max(0, std::min(qRound(pagePosition()), int(images().size()) - 1));
}

void RZGFullScreenGalleryViewController::goToPage(int page)
{
    if (!imageAtIndexPath({0, page}))
        return;
    // Selected before scrolling, so when the animation ends didSettleOnPage() finds the same
    // image, does not tell the delegate twice, and just fades the guest info in.
    selectPage(page);
    fadeGuestInfoView(0);
    scrollToSelectedImage(true);
}

void RZGFullScreenGalleryViewController::selectPage(int page)
{
    const auto image = imageAtIndexPath({0, page});
    // Settling on the page where the drag began is not a new selection.
    if (!image || image == selectedImage())
        return;
    setSelectedImage(image);
    // Leaving a zoomed page brings the overlay back and enables the single tap again.
    setHiddenByZoom(false);
    if (delegate())
        delegate()->galleryViewControllerDidSelectImage(*this, image);
}

void RZGFullScreenGalleryViewController::scrollViewDidEndDragging(UIScrollView &, bool willDecelerate)
{
    // If the pager still coasts, scrollViewDidEndDecelerating() does this later.
    if (!willDecelerate)
        didSettleOnPage();
}

void RZGFullScreenGalleryViewController::didSettleOnPage()
{
    selectPage(currentPage());
    if (isGuestPhotosShown() && updateGuestInfo())
        fadeGuestInfoView(1);
}

QSizeF RZGFullScreenGalleryViewController::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &,
                                                                                      UICollectionViewFlowLayout &,
                                                                                      const IndexPath &)
{
    // Pages are as wide as the pager and have no spacing, so each paging stop lands on one cell.
    return galleryView().availableSize();
}

// The current page keeps its large picture even if its cell is taken down.
void RZGFullScreenGalleryViewController::collectionViewDidEndDisplayingCell(UICollectionView &, UICollectionViewCell &,
                                                                            const IndexPath &path)
{
    // Each large picture takes megabytes, and the image cache still has the recent ones.
    if (const auto image = imageAtIndexPath(path); image && path.item() != currentPage())
        image->clearFullScreenImage();
}

// Transitions

RZGGalleryViewController::Animator RZGFullScreenGalleryViewController::dismissalTransition()
{
    // A swipe in progress has its own transition. Otherwise the picture is animated if there is a
    // thumbnail for it, and the whole view fades if not.
    if (const auto &swipe = swipeDismissal_.transition())
        return swipe;
    const UIImage picture = selectedImage() ? selectedImage()->animationThumbnail() : UIImage();
    if (picture.isNull())
        return std::make_shared<RZGFadeTransition>(RZGFadeTransition::Direction::Dismissal);
    return std::make_shared<RZGFullScreenGalleryDismissalTransition>(picture);
}

std::shared_ptr<UIViewControllerInteractiveTransitioning> RZGFullScreenGalleryViewController::dismissalInteraction()
{
    return swipeDismissal_.interaction();
}

QRectF RZGFullScreenGalleryViewController::transitioningRectForTransition(const RZGAnimatedTransition &transition)
{
    // The cast relies on makeCell() creating no other type. The cell is null if the selected page
    // is not on display, and the view's bounds then stand in for the picture's rectangle.
    const auto cell = std::static_pointer_cast<RZGFullScreenImageCell>(
        collectionView().cellForItemAtIndexPath(indexPathForSelectedImage()));
    return cell && transition.fromViewController() == this ? cell->imageView().pictureRectIn(*view())
                                                           : view()->bounds();
}

void RZGFullScreenGalleryViewController::beginTransition(const RZGAnimatedTransition &transition)
{
    collectionView().setHidden(transition.shouldHideImage());
    // When the gallery appears, the backdrop starts transparent and animateTransition() raises it
    // to 1. When it goes, the backdrop fades from its present alpha to 0.
    if (transition.toViewController() == this)
        setBackdropAlpha(0);
}

void RZGFullScreenGalleryViewController::animateTransition(const RZGAnimatedTransition &transition)
{
    setBackdropAlpha(transition.toViewController() == this ? 1 : 0);
}

void RZGFullScreenGalleryViewController::endTransition(const RZGAnimatedTransition &transition)
{
    collectionView().setHidden(false);
    // After a cancelled dismissal the gallery stays on screen, so the backdrop that
    // animateTransition() faded out has to return.
    if (transition.isCancelled())
        setBackdropAlpha(1);
}

void RZGFullScreenGalleryViewController::setBackdropAlpha(double alpha)
{
    galleryView().backgroundView().setAlpha(alpha);
    // A hidden overlay stays at alpha 0; raising it with the backdrop would show it while
    // auxiliaryViewHidden_ is still true.
    if (auxiliaryView_ && !auxiliaryViewHidden_)
        auxiliaryView_->setAlpha(alpha);
}
